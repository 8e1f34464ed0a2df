/*
 * Reads and saves what a partner tells about itself: public profile, company, mail settings, and
 * the people it invited. The data lies in two places: name, avatar and country are on the partner
 * record, the rest is in the account's settings. The reading actions join the two, and the saving
 * ones take the form apart again. The forms name a country by id while the partner record keeps
 * its code, so it is translated both ways.
 */
import type { getCompanyInfo } from '@/partner/account/company/company.api'
import type { MailKind, getMailSettings } from '@/partner/account/mails/mails.api'
import type { MediaFile, getBasicInfo } from '@/partner/account/profile/profile.api'
import type { getReferFriends } from '@/partner/account/refer/refer.api'
import { actions, checkRight, partner, partners, partnerUsers, refuse } from '~sandbox/core'
import { countries } from '~sandbox/core/lists'
import { settingsOf } from '~sandbox/world/catalogue/account.records'

/** The stored name of each field that the company's form sends. */
const companyFields = {
  companyName: 'title',
  legalEntityType: 'legal_entity_type',
  country: 'country',
  city: 'city',
  province: 'province',
  zip: 'zipcode',
  address: 'address',
  address2: 'address2',
} as const

export default actions({
  'user/basic_info': partner<typeof getBasicInfo>((call) => {
    const { uid, name, first_name, last_name, avatar, bio, country } = call.partner
    // The stored profile is spread first, so that the partner record's values win where both have
    // a field.
    return {
      res_user: {
        ...settingsOf(call).profile,
        uid,
        nickname: name,
        first_name,
        last_name,
        avatar,
        bio,
        country: countries.find(({ code }) => code === country)?.id,
      },
      list: {
        country: Object.fromEntries(countries.map((one) => [one.id, one])),
        language: ['English', 'Chinese', 'French', 'German', 'Italian', 'Japanese', 'Spanish', 'Thai'],
        genders: ['Female', 'Male', 'Other'],
      },
    }
  }),

  'user/save_account_detail': partner((call) => {
    const { input, partner } = call
    const { profile } = settingsOf(call)
    if (!input.has('displayName')) refuse(1, 'Enter a public name')
    // Read before the first write, so a missing part refuses and leaves partner and profile as
    // they were. Short parts are padded: 1990, 3 and 7 are stored as 1990-03-07.
    const birthday = ['birthYear', 'birthMonth', 'birthDay'].map((part) =>
      (input.text(part) || refuse(1, 'Enter your birthday')).padStart(2, '0'),
    )
    // An unknown country id keeps the present code. Other fields missing from the form are written
    // as they are read, so the form has to send all of them.
    Object.assign(partner, {
      name: input.text('displayName'),
      first_name: input.text('firstName'),
      last_name: input.text('lastName'),
      avatar: input.text('avatar'),
      bio: input.text('bio'),
      country: countries.find(({ id }) => id === input.number('country'))?.code ?? partner.country,
    })
    // auto_reply_template is the exception: it falls back to the stored text when the form leaves
    // it out.
    Object.assign(profile, {
      language: input.list('language'),
      customer_reach: input.list('customer_reach'),
      gender: input.text('gender'),
      birthday: birthday.join('-'),
      city: input.text('city'),
      addr: input.text('address1'),
      addr2: input.text('address2'),
      zip: input.text('zip'),
      auto_reply: input.number('auto_reply'),
      auto_reply_template: input.text('auto_reply_template', profile.auto_reply_template ?? ''),
    })
    // An empty or missing list alone changes nothing. Removing the last file needs file_list_null,
    // which also wins if files are sent with it.
    const files = input.raw<MediaFile[]>('file_list') ?? []
    if (input.flag('file_list_null')) profile.media_file_list = []
    else if (files.length) profile.media_file_list = files
  }),

  'user/company_info': partner<typeof getCompanyInfo>((call) => ({
    country: Object.fromEntries(countries.map(({ id, name_en }) => [id, name_en])),
    legal_entry_type: {
      1: 'Individual',
      2: 'Limited company',
      3: 'Partnership',
      4: 'Corporation',
      5: 'Non-profit',
    },
    company: settingsOf(call).company,
  })),

  'user/save_company_detail': partner((call) => {
    const { input, partner } = call
    // The picture belongs to the partner record and not to the company, and changing it needs the
    // main right. This is checked before any company field is written.
    if (input.has('avatar')) {
      checkRight(call, 'main')
      partner.avatar = input.text('avatar')
    }
    // Only fields that were sent are written, so a partial form leaves the rest alone, while a
    // field sent empty clears the stored value.
    for (const [sent, stored] of Object.entries(companyFields))
      if (sent in input.fields) settingsOf(call).company[stored] = input.text(sent)
  }),

  'user/notification_settings': partner<typeof getMailSettings>((call) => settingsOf(call).mails),

  'user/update_notification_settings': partner((call) => {
    const { mails } = settingsOf(call)
    // The loop runs over the stored kinds, so unknown names in the request are ignored, and a kind
    // that was not sent keeps its value.
    for (const kind of Object.keys(mails) as MailKind[]) mails[kind] = call.input.number(kind, mails[kind])
  }),

  'user/refer_friends': partner<typeof getReferFriends>(({ world, partner, request }) => ({
    inviteUrl: new URL(`/partner/signup?fromuid=${partner.uid}`, request.url).href,
    inviteList: world
      .get(partners)
      .filter(({ invitedBy }) => invitedBy === partner.uid)
      .toSorted((a, b) => b.joined - a.joined)
      .map(({ uid, joined, name }) => ({
        createtime: joined,
        uname: world.get(partnerUsers).find((user) => user.uid === uid)?.uname ?? name,
      })),
  })),
})
