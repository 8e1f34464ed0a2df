import { randomUUID } from 'node:crypto'
import { records, type World } from '~sandbox/core'

/** The first step of a partner's sign-up as it was sent, kept until the mailed link is followed to its end. */
export interface Begun {
  reg_track: string
  reg_type: 'publisher' | 'influencer' | 'agency'
  email: string
  username: string
  first_name: string
  last_name: string
  password: string
  fromuid?: string
  invite_brand_id?: string
  invite_campaign_id?: string
  brand_invite_group_id?: string
}

export const begun = records('begunSignUps', (): Begun[] => [])

export function mailLink(world: World, { email, reg_track }: Begun) {
  world.mail(email, {
    subject: 'Confirm your e-mail address',
    body: 'Open this link to go on with your sign-up.',
    link: `/partner/signupsuccess?track=${reg_track}`,
  })
}

export const newTrack = () => randomUUID().replaceAll('-', '')
