/** The network's mark, which also greets its brands at their sign-in. */
export { default as zeltoLogo } from './networks/logos/zelto.svg'
