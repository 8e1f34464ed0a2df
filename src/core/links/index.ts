export * from './address'
export * from './appRoute'
export * from './open'
