/*
 * Takes publishers from the first form over the mailed link to the channel, the public name and
 * the dashboard. `signUp` covers the part up to the mail; the tests then open the link and vary
 * what follows: a wrong kind of channel, an invitation, a session of somebody else, or failing
 * answers. The outcome is checked in the request log and, through `onRecord`, in what the server
 * has stored.
 */
import type { Page } from '@playwright/test'
import { expectAccessible } from '../../support/axe'
import { signInByForm } from '../../support/signIn'
import { expect, test } from '../../support/world'
import { accept, choose, field, fillAccount, fillChannel, lastLetter, next, signUp } from './support'

const finish = (page: Page) => page.getByRole('button', { name: 'Create my account' }).click()

/** What the back end has on record for whoever is signed in. */
async function onRecord(page: Page, action: string) {
  // `page.request` shares cookies with the page, so the answer is for whoever is signed in there.
  // The action is pasted in unescaped, which lets a caller add parameters, as in
  // `brand/detail&id=11842`.
  const answer = await page.request.get(`/api_admin.php?a=${action}&HTTP_RUNNING_MODE=partner`)
  return (await answer.json()).data
}

test('a new publisher signs up with a social network that was taken for a website', async ({
  page,
  world,
}) => {
  await page.goto('/partner/signup')
  // `ida` is taken already, while the apostrophe in the address is valid. The error must therefore
  // fall on the user name and leave the e-mail field alone.
  await fillAccount(page, 'ida', "o'brien@mail.example")
  await next(page).click()
  await expect(page.getByText('Accept the terms first')).toBeVisible()
  await accept(page)
  await next(page).click()
  await expect(page.getByText('Somebody has this username already')).toBeVisible()
  await expect(field(page, 'E-mail address')).toHaveAttribute('aria-invalid', 'false')
  await field(page, 'Username').fill('ash')
  await next(page).click()
  await expect(page.getByRole('link', { name: "o'brien@mail.example" })).toBeVisible()

  await page.goto((await lastLetter(world)).link!)
  await next(page).click()
  await expect(page.getByText('Choose one of the three')).toBeVisible()
  await page.getByRole('button', { name: 'Website' }).click()
  await next(page).click()
  await field(page, 'Address, such as https://www.example.com').fill('https://www.instagram.com/ash.tide')
  // A social network's address under Website blocks the way on. `Change it` then switches the kind
  // of channel and carries the address over, so it needn't be typed twice.
  await expect(next(page)).toBeDisabled()
  await expectAccessible(page)
  await page.getByRole('button', { name: 'Change it' }).click()
  await expect(page.getByRole('button', { name: 'Instagram', pressed: true })).toBeVisible()
  await expect(page.getByRole('textbox', { name: /^Address/ })).toHaveValue(
    'https://www.instagram.com/ash.tide',
  )
  await fillChannel(page, 'Picture')
  await next(page).click()

  await expect(field(page, 'Public name')).toHaveValue('ash.tide')
  await field(page, 'Public name').fill('Ash and Tide')
  // A country that is typed whole is chosen, half of one isn't.
  for (const typed of ['Can', 'Canada']) {
    await page.getByRole('combobox', { name: 'Your country' }).click({ force: true })
    await page.keyboard.type(typed)
    // Clicking the heading takes the focus off the list, which is when the typed text either
    // becomes a choice or is dropped.
    await page.getByRole('heading', { name: 'What shall brands call you?' }).click()
    await finish(page)
    if (typed === 'Can') await expect(page.getByText('Complete this field')).toBeVisible()
  }
  await expect(page).toHaveURL('/partner/dashboard')
  // A single entry shows that the round with `Can` was stopped on the page and sent nothing.
  expect((await world.log('reg/reg_verified')).map(({ input }) => input.country)).toEqual([4])
  expect(await onRecord(page, 'user/userInfo')).toMatchObject({ nickname: 'Ash and Tide', uname: 'ash' })
  expect((await onRecord(page, 'channel/list')).list).toMatchObject([
    { c_name: 'Instagram', host: 'https://www.instagram.com/ash.tide', customer_reach: [1] },
  ])
})

test('whom a brand invited is its partner from the beginning, and the mailed link is good once @phone', async ({
  page,
  world,
}) => {
  await page.goto('/partner/affiliate/11842?group_id=2')
  await expect(page.getByRole('heading', { name: 'Join Hollin & Rye' })).toBeVisible()
  await page.getByRole('button', { name: 'View details' }).click()
  await page.getByRole('button', { name: 'Creatives' }).click()
  await page.getByRole('button', { name: 'Get code' }).first().click()
  await expect(page.getByText('Sign up and apply to use this')).toBeVisible()
  await page.getByRole('dialog', { name: 'Hollin & Rye' }).getByRole('button', { name: 'Close' }).click()
  // `signUp` doesn't open a page itself: it fills the form on the invitation page, and that is how
  // the brand gets attached.
  const link = await signUp(page, world)
  await page.goto(link)
  await page.getByRole('button', { name: 'Website' }).click()
  await next(page).click()
  await field(page, 'Address, such as https://www.example.com').fill('https://www.ashtide.example')
  await fillChannel(page, 'Logo')
  await choose(page, 'How you promote', 'Content')
  await next(page).click()
  await expect(field(page, 'Public name')).toHaveValue('ashtide')
  await finish(page)
  await expect(page).toHaveURL('/partner/dashboard')
  // Brand and group come from the address of the invitation, and must still be known after the
  // detour through the mail.
  expect((await world.log('reg/reg_verified'))[0]!.input).toMatchObject({
    invite_brand_id: '11842',
    brand_invite_group_id: '2',
  })
  // Read from the server after sign-up: the brand counts as approved at once, with no application
  // in between.
  expect(await onRecord(page, 'brand/detail&id=11842')).toMatchObject({ site_is_approved: '1' })

  // The same link a second time leads back to the first step with an explanation.
  await page.goto(link)
  await expect(page.getByText('This link was used already')).toBeVisible()
  await expect(page.getByRole('heading', { name: 'Sign up' })).toBeVisible()
})

test('who has an account already comes from the invitation to the brand', async ({ page }) => {
  await page.goto('/partner/affiliate/11842?group_id=2')
  await page.getByRole('main').getByRole('link', { name: 'Log in' }).click()
  await page.getByRole('heading', { name: 'Log in' }).waitFor()
  await signInByForm(page, 'ben')
  await expect(page).toHaveURL('/partner/brands/detail?id=11842')
})

test('the mailed link ends the session of whoever was signed in', async ({ page, world }) => {
  await page.goto('/partner/signup')
  const link = await signUp(page, world)
  // `ida` signs in after the mail was sent, so opening the link meets a session that isn't the new
  // publisher's.
  await world.signIn('ida')
  await page.goto(link)
  await expect(page.getByRole('heading', { name: 'Where do you reach people?' })).toBeVisible()
  await page.reload()
  await expect(page.getByRole('heading', { name: 'Where do you reach people?' })).toBeVisible()
  const asked = (await world.log()).filter(({ action }) => action.startsWith('reg/'))
  // No registration request may carry the authorization of a signed-in account. The reload above
  // puts the requests of a second page load under the same rule.
  expect(asked.filter(({ headers }) => headers.authorization)).toEqual([])
  // The old session is really gone, not just left out of the registration: the dashboard asks for
  // a login.
  await page.goto('/partner/dashboard')
  await expect(page).toHaveURL('/partner/login')
})

test('an app keeps the capitals of its id, and lists that failed come with the next step', async ({
  page,
  world,
}) => {
  await page.goto('/partner/signup')
  const link = await signUp(page, world)
  // Set after `signUp` and before the link is opened, so that the one refusal hits the page behind
  // the link.
  await world.fault('reg/config', { mode: 'refuse', times: 1 })
  await page.goto(link)
  await expect(page.getByText('Some lists did not load')).toBeVisible()
  await page.getByRole('button', { name: 'App' }).click()
  await next(page).click()
  // Choosing from a list works here only if the lists were fetched again on the way to this step.
  await choose(page, 'System', 'Android')
  const address = 'https://play.google.com/store/apps/details?id=com.AshTide.Notes'
  await page.getByRole('textbox', { name: /^Address/ }).fill(address)
  await fillChannel(page, 'Logo')
  await choose(page, 'How you promote', 'Content')
  await next(page).click()
  await expect(field(page, 'Public name')).toHaveValue('com.AshTide.Notes')

  // This answer reports success but lacks the account's data, and the page must treat it as a
  // failure. It never reaches the server, so nothing is registered yet.
  await page.route('**/*a=reg/reg_verified', (route) =>
    route.fulfill({ json: { code: 0, message: 'ok', data: { data: {} } } }),
  )
  await finish(page)
  await expect(page.getByText('This did not work')).toBeVisible()
  await expect(page.getByText('Your account is ready')).toBeHidden()
  // With the route removed, the same button sends the request to the server, and what was filled
  // in before is still there.
  await page.unrouteAll()
  await finish(page)
  await expect(page).toHaveURL('/partner/dashboard')
  expect((await onRecord(page, 'channel/list')).list).toMatchObject([{ c_name: 'android', host: address }])
})
