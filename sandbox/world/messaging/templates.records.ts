/*
 * Keeps partners' quick replies and the letter templates of brands with their folders, and guards
 * the calls that work on templates. Folders and templates are separate records, tied by the folder
 * ids in each template. `keeper` wraps a brand's handler: a main member passes at once, another
 * needs the newsletter scope for the brand of the call, and anybody else is refused before the
 * handler runs.
 */
import { type BrandCall, brand, daysAgo, popular, records, refuse, scopesOf } from '~sandbox/core'

/** Partners' quick replies. */
export const quickReplies = records('quickReplies', () => [
  {
    id: 501,
    uid: 18224,
    title: 'Ask for samples',
    content: '<p>Thank you! Could you send <b>two samples</b>?</p>',
  },
  {
    id: 502,
    uid: 18224,
    title: 'Not this season',
    content: '<p>Our calendar is full for now. Do write again in spring.</p>',
  },
])

/** Brands keep the templates of their letters in folders; one template may lie in several. */
export const templateFolders = records('templateFolders', () => [
  { id: 61, brand: popular, name: 'Invitations' },
  { id: 62, brand: popular, name: 'Newsletters' },
  { id: 63, brand: popular, name: 'Holidays' },
])

/**
 * Ids in `folders` must exist in `templateFolders`: "Welcome" lies in 61 and 62, while 63 starts
 * empty. Templates get the ids 601 to 603 and were updated 9, 18 and 27 days ago.
 */
export const mailTemplates = records('mailTemplates', () =>
  [
    {
      name: 'Welcome',
      subject: 'Welcome to Hollin & Rye',
      folders: [61, 62],
      content: '<p>Welcome! Your links are ready, and <b>samples</b> are on us.</p>',
    },
    {
      name: 'Join us',
      subject: 'Would you join our programme?',
      folders: [61],
      content: '<p>Your readers would like what we make. Would you join us?</p>',
    },
    {
      name: 'New this month',
      subject: 'New on our tables',
      folders: [62],
      content: '<p>New this month:</p><ul><li>ash boards</li><li>linen</li></ul>',
    },
  ].map((template, nth) => ({
    id: 601 + nth,
    brand: popular,
    updated_time: daysAgo(9 * (nth + 1)).unix(),
    ...template,
  })),
)

/**
 * Narrowed to the brand of the call, so that an id looked up in the result cannot reach another
 * brand's folder.
 */
export const foldersOf = (call: BrandCall) =>
  call.world.get(templateFolders).filter((one) => one.brand === call.brand.id)
/**
 * The same limit for templates.
 */
export const templatesOf = (call: BrandCall) =>
  call.world.get(mailTemplates).filter((one) => one.brand === call.brand.id)

/** For who may keep templates. The mail dialogs know the refusal by its words. */
export const keeper: typeof brand = (run) =>
  brand<never>(((call: BrandCall) =>
    call.me.is_main || scopesOf(call.me, call.brand.id).includes('view_news_letters_menu')
      ? run(call)
      : refuse(1003, 'Permission Not Found')) as never)
