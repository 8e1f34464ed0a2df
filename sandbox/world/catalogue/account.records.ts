/*
 * Keeps each partner's private settings in one record under its uid, with one partner filled in
 * from the start. `settingsOf` is the way to them: it makes an empty set for a partner who has
 * none yet and gives out the stored object itself, so what callers change in it is kept.
 */
import type { ShippingAddress } from '@/partner/account/addresses/addresses.api'
import type { Company } from '@/partner/account/company/company.api'
import type { MailKind } from '@/partner/account/mails/mails.api'
import type { Profile } from '@/partner/account/profile/profile.api'
import { records, type PartnerCall } from '~sandbox/core'

/** What a partner keeps in its settings, beside the record that brands see. */
interface Settings {
  /**
   * Without the uid, which is already the key of the record.
   */
  profile: Omit<Profile, 'uid'>
  company: Partial<Company>
  mails: Record<MailKind, number>
  addresses: ShippingAddress[]
}

/**
 * A function, so that each partner gets objects of its own. With one shared constant, an address
 * added for one partner would turn up with all the others.
 */
const blank = (): Settings => ({
  profile: { auto_reply: 0 },
  company: {},
  mails: { receive_merchant_status_update: 1, receive_merchant_invitation: 1, receive_marketing: 0 },
  addresses: [],
})

/**
 * Spread first into an address, so fields named after it win, as the studio's `full_name` does.
 */
const home = {
  country_id: 1,
  full_name: 'Ida Brandt',
  phone: '+1 503 555 0142',
  city: 'Portland',
  state: 'Oregon',
}

/**
 * The type promises settings for every number, but only uids seen before have them; read it
 * through `settingsOf`.
 */
const settings = records('partnerSettings', (): Record<number, Settings> => ({
  18224: {
    ...blank(),
    profile: {
      language: ['English', 'German'],
      customer_reach: ['US', 'CA'],
      gender: 'Female',
      birthday: '1988-05-09',
      city: 'Portland',
      addr: '41 Alder Street',
      zip: '97205',
      auto_reply: 1,
      auto_reply_template: 'Thank you for writing. I answer within two days.',
    },
    company: {
      title: 'Slow Kitchen LLC',
      legal_entity_type: 2,
      country: 1,
      city: 'Portland',
      province: 'Oregon',
      zipcode: '97205',
      address: '41 Alder Street',
    },
    addresses: [
      {
        ...home,
        id: 9101,
        address1: '41 Alder Street',
        address2: 'Flat 3',
        zip_code: '97205',
        is_default: 1,
      },
      {
        ...home,
        id: 9102,
        full_name: 'Slow Kitchen Studio',
        address1: '8 Mill Lane',
        zip_code: '97214',
        is_default: 0,
      },
      {
        id: 9103,
        country_id: 6,
        full_name: 'Greta Brandt',
        phone: '+49 40 555 0199',
        address1: 'Lindenweg 12',
        address2: 'Hinterhaus',
        city: 'Hamburg',
        state: 'Hamburg',
        zip_code: '20095',
        is_default: 0,
      },
    ],
  },
}))

/**
 * `??=` also stores the blank set. With `??` alone, a first change would go into an object that
 * nobody keeps.
 */
export const settingsOf = ({ world, partner }: Pick<PartnerCall, 'world' | 'partner'>) =>
  (world.get(settings)[partner.uid] ??= blank())
