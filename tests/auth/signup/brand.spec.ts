/*
 * Takes brands through sign-up: step by step with a phone in China, on one form elsewhere, with a
 * detour to Google, and after breaking off. The helpers from `./support` find fields by their
 * exact label and read codes from the newest letter. Codes are typed at the keyboard, so the tests
 * mostly wait for the first digit to have the focus before typing.
 */
import { expectAccessible } from '../../support/axe'
import { signInByForm } from '../../support/signIn'
import { expect, test } from '../../support/world'
import { accept, choose, field, lastLetter, next } from './support'

test('a brand in China signs up by phone, and finds what it typed on the way back', async ({
  page,
  world,
}) => {
  await page.goto('/brand/signup')
  await page.getByRole('button', { name: 'Mainland China' }).click()
  await field(page, 'Phone number').fill('13911112222')
  await next(page).click()
  await expect(page.getByLabel('Digit 1')).toBeFocused()
  await page.keyboard.type((await lastLetter(world)).code!)
  await next(page).click()

  await field(page, 'E-mail address').fill('ash@tidegoods.example')
  await field(page, 'Username').fill('ash_tide')
  await field(page, 'Password').fill('walnut42')
  // Two steps back lead past the code to the phone number. Coming forward again asks for a code
  // once more, while the details typed here must survive.
  await page.getByRole('button', { name: 'Previous' }).click()
  await page.getByRole('button', { name: 'Previous' }).click()
  await expect(field(page, 'Phone number')).toHaveValue('13911112222')
  await next(page).click()
  await expect(page.getByLabel('Digit 1')).toBeFocused()
  await page.keyboard.type((await lastLetter(world)).code!)
  await next(page).click()
  await expect(field(page, 'Username')).toHaveValue('ash_tide')
  await next(page).click()

  await field(page, 'Brand name').fill('Tide Goods')
  await field(page, 'Company name').fill('Tide Goods Ltd')
  // The spaces around the address must not keep the form from going on.
  await field(page, 'Website').fill(' tidegoods.example ')
  await choose(page, 'Annual revenue', '$10M+')
  // Everything but the terms is filled in, so this first attempt has to stop at them.
  await next(page).click()
  await expect(page.getByText('to go on')).toBeVisible()
  await accept(page)
  await next(page).click()

  await expect(page.getByText('We sent a code to ash@tidegoods.example')).toBeVisible()
  await page.keyboard.type('000000')
  await page.keyboard.press('Enter')
  await expect(page.getByText('This code is wrong')).toBeVisible()
  // The wrong code isn't deleted here: the page must take the next six digits as a fresh start.
  await page.keyboard.type((await lastLetter(world)).code!)
  await page.keyboard.press('Enter')
  await expect(page).toHaveURL('/brand/dashboard')
  const welcome = page.getByRole('button', { name: 'Look around first' })
  await expect(welcome).toBeVisible()
  await page.reload()
  // Waits for the dashboard to be drawn first. On a page still loading, the check for the hidden
  // welcome would pass without proving anything.
  await expect(page.getByRole('heading', { name: 'Dashboard' })).toBeVisible()
  await expect(welcome).toBeHidden()
})

test('who returns from Google goes on at the step that was left', async ({ page, world }) => {
  // The step in the address opens the form for brands elsewhere directly, without asking for the
  // region, and fills in the name.
  await page.goto('/brand/signup?third_type=google&third_token=t&step=Overseas&first_name=Sam')
  await expect(field(page, 'Your name')).toHaveValue('Sam')

  await page.goto('/brand/signup')
  await page.getByRole('button', { name: 'Mainland China' }).click()
  await field(page, 'Phone number').fill('13911112222')
  await next(page).click()
  await expect(page.getByLabel('Digit 1')).toBeFocused()
  await page.keyboard.type((await lastLetter(world)).code!)
  await next(page).click()
  await page.getByRole('button', { name: 'Google' }).click()
  await page.getByRole('button', { name: 'sam@mail.example' }).click()

  // Back from Google, the sign-up stands at the details that follow the phone code, not at the
  // region or the number, with the address of the identity filled in.
  await expect(field(page, 'E-mail address')).toHaveValue('sam@mail.example')
  await field(page, 'Username').fill('sam_tide')
  await field(page, 'Password').fill('walnut42')
  await next(page).click()
  await field(page, 'Brand name').fill('Tide Goods')
  await field(page, 'Company name').fill('Tide Goods Ltd')
  await field(page, 'Website').fill('tidegoods.example')
  await choose(page, 'Annual revenue', '$10M+')
  await accept(page)
  await next(page).click()
  await expect(page.getByText('We sent a code to sam@mail.example')).toBeVisible()
})

test('a brand elsewhere fills one form, and corrects its e-mail address @phone', async ({ page, world }) => {
  await page.goto('/brand/signup?gclid=c1&first_name=Ash')
  await page.getByRole('button', { name: 'Europe' }).click()
  const create = page.getByRole('button', { name: 'Create account' })
  await create.click()
  await expect(field(page, 'Your name')).toHaveValue('Ash')
  await expect(page.getByText('Enter an e-mail address')).toBeVisible()
  // The name came with the address of the page, so the e-mail address is the first field in error
  // and gets the focus.
  await expect(field(page, 'E-mail address')).toBeFocused()
  await expect(page.getByText('Enter the address of your shop')).toBeVisible()
  await expectAccessible(page)

  // The letters are swapped on purpose, `ahs` for `ash`, to give the next step something to
  // correct.
  await field(page, 'E-mail address').fill('ahs@tidegoods.example')
  await field(page, 'Username').fill('ash_tide')
  await field(page, 'Password').fill('walnut42')
  await choose(page, 'Annual revenue', '$10M+')
  await field(page, 'Shop name').fill('Tide Goods')
  await field(page, 'Shop address').fill('https://tidegoods.example')
  await accept(page)
  await create.click()

  await page.getByRole('button', { name: 'Change it' }).click()
  await field(page, 'New e-mail address').fill('ash@tidegoods.example')
  await page.getByRole('button', { name: 'Change the address' }).click()
  await expect(page.getByText('We sent a code to ash@tidegoods.example')).toBeVisible()
  const { to, code } = await lastLetter(world)
  // Checks the recipient before using the code, since a letter to the mistyped address may lie in
  // the same mailbox.
  expect(to).toBe('ash@tidegoods.example')
  // The focus is set by hand because the form for the new address had it last.
  await page.getByLabel('Digit 1').focus()
  await page.keyboard.type(code!)
  await page.keyboard.press('Enter')
  await expect(page).toHaveURL('/brand/dashboard')
  const { channel, landing_url } = (await world.log('common/lead_track'))[0]!.input
  // `gclid` makes the channel `google`. The recorded address ends right after it, so `first_name`
  // must have been dropped.
  expect([channel, landing_url]).toEqual(['google', expect.stringMatching(/signup\?gclid=c1$/)])
})

test('who broke off the sign-up goes on after logging in, also when the page loads anew', async ({
  page,
  world,
}) => {
  await page.goto('/brand/login')
  await signInByForm(page, 'olga')
  await expect(page.getByText('We sent a code to olga@hollinrye.example')).toBeVisible()
  // The sign-up goes on with the login just made, but no token may show in the address.
  expect(page.url()).not.toContain('token')
  await page.setViewportSize({ width: 320, height: 640 })
  await page.reload()
  await expect(page.getByLabel('Digit 1')).toBeFocused()
  // On a screen 320 pixels wide the sixth box must be visible in full, which `ratio: 1` demands.
  await expect(page.getByLabel('Digit 6')).toBeInViewport({ ratio: 1 })
  await page.keyboard.type((await lastLetter(world)).code!)
  await page.keyboard.press('Enter')
  await expect(page).toHaveURL('/brand/dashboard')
})
