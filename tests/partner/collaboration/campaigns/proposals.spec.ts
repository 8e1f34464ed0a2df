/*
 * Takes proposals for campaigns through their life: written, edited, approved, declined,
 * cancelled, reminded of and paid. Partner and brand are both signed in, and what one enters is
 * read again on the other's pages. Several tests put a refusal or a stale page in the way and
 * check that nothing typed is lost and nothing outdated is shown or accepted. The steps of the
 * form come in a fixed order, tasks, pay, coupon and message, and `goOn` leaves the step it names.
 */
import { choose } from '../../../brand/creatives/support'
import { confirm, find } from '../../../brand/billing/support'
import { expect, test } from '../../../support/world'
import { ask, box, card, dialog, figure, goOn, press, row, step, takeTask, tick } from './support'

/**
 * Sent as the message to the brand, whose page has to show it letter for letter. If it were taken
 * as markup, the tags would be missing from the text.
 */
const SCRIPT = 'Hello <script>alert(1)</script>'

test('a partner finds a campaign and proposes; the brand reads the same and approves', async ({
  page,
  world,
}) => {
  await world.signIn('marta')
  await page.goto('/partner/campaign/list')
  await press(page, 'Compensation')
  await page.getByText('Gift Card', { exact: true }).click()
  await page.keyboard.press('Escape')
  await expect(page.getByRole('article')).toHaveCount(1)
  await press(card(page, /^Twelve tables/), 'Apply now')
  await expect(step(page, 'Your tasks')).toBeVisible()
  // Coming back from the form has to keep the gift card filter, so there is still one campaign and
  // not the full list.
  await page.goBack()
  await expect(page.getByRole('article')).toHaveCount(1)
  await press(card(page, /^Twelve tables/), 'Apply now')

  // Nothing is chosen yet, so the form must stay on this step and say why.
  await goOn(page, 'Your tasks')
  await expect(page.getByText('Choose at least one task')).toBeVisible()
  await takeTask(page, 31030)
  await takeTask(page, 31031)
  await goOn(page, 'Your tasks')
  // The third decimal is cut off and not rounded: 249.509 is shown as $249.50 later on, where
  // rounding would give $249.51.
  await ask(page, 'Proposal Price', '249.509')
  await ask(page, 'CPS', '2.5')
  await tick(step(page, 'Your pay'), 'Free product')
  await press(page, 'Add products')
  await dialog(page, 'Choose products').locator('.el-checkbox').first().click()
  await press(dialog(page, 'Choose products'), 'Confirm')
  await press(page, 'Choose an address')
  await press(page, 'New address')
  const address = dialog(page, 'New address')
  await choose(address, 'Country', 'Germany')
  // The keys are the labels of the fields, by which the loop below finds each box.
  const fields = {
    'Full name': 'M. O.',
    'Phone number': '1',
    Address: 'Kai 4',
    City: 'Kiel',
    State: 'SH',
    'Postal code': '24103',
  }
  for (const [name, value] of Object.entries(fields)) await box(address, name).fill(value)
  await press(address, 'Add an address')
  await dialog(page, 'Choose an address').getByText('Kai 4').click()
  await press(page, 'Use this Address')
  await goOn(page, 'Your pay')
  await box(page, 'Coupon code').fill('MARTA')
  await box(page, 'Discount').fill('12.5')
  await goOn(page, 'Your coupon')
  await box(page, 'Message to the brand (optional)').fill(SCRIPT)
  await press(page, 'Send')
  await expect(card(page, /^Proposal ID/)).toContainText(/Pending.*\$249\.50.*2\.5%/)
  // Opening the proposal again shows whether the address and the coupon were really saved, and not
  // just kept in the form.
  await press(card(page, /^Proposal ID/), 'Edit')
  await expect(step(page, 'Your pay')).toContainText('Kai 4')
  await expect(box(page, 'Coupon code')).toHaveValue('MARTA')
  // It is no longer new, and was the only one with a gift card.
  await page.goBack()
  await expect(page.getByRole('button', { name: 'Clear filters' })).toBeVisible()

  await world.signIn('nora')
  await page.goto('/brand/dashboard')
  await page.getByText(/1 proposal waits for your answer: Twelve/).click()
  // The number of the new proposal is not known beforehand, so the button is found by its form:
  // six digits that begin with 5.
  await row(page, 'Marta')
    .getByRole('button', { name: /^5\d{5}$/ })
    .click()
  const drawer = dialog(page, 'Proposal Details')
  // These are the partner's entries as the brand reads them: the cut price, the two tasks taken,
  // the address in one line, and the coupon with its discount of 12.5.
  for (const told of ['$249.50', '2.5%', 'Tasks (2)', 'Kiel SH Kai 4', 'MARTA (12.5%)', SCRIPT])
    await expect(drawer).toContainText(told)
  await press(drawer, 'Approve')
  await expect(figure(page, 'Proposals · Approved')).toHaveText('1')
  await page.goto('/brand/campaign/index/influencers/3103')
  await expect(row(page, 'Marta')).toContainText('Working with you')

  await page.goto('/partner/campaign/proposal/list?type=2')
  // The two stands for the tasks taken above; approval alone completes neither.
  await expect(card(page, /^Twelve tables/)).toContainText('0/2 Completed')
})

test('a declined proposal is edited, sent again and cancelled; a late approval is refused', async ({
  page,
  context,
  world,
}) => {
  await world.signIn('nora')
  await world.signIn('marta')
  // The brand gets a tab of its own that stays open while the partner acts, so that it can fall
  // behind at the end.
  const brand = await context.newPage()
  await brand.goto('/brand/campaign/index/proposals/3102')
  await box(brand, 'Name or proposal ID').fill('Marta')
  await box(brand, 'Name or proposal ID').press('Enter')
  // The count shows that the search has been applied before a row is pressed.
  await expect(brand.getByRole('heading', { name: 'Proposals (3)' })).toBeVisible()

  await press(brand, '500001')
  await expect(dialog(brand, 'Proposal Details')).toContainText('$420.00')
  await brand.keyboard.press('Escape')
  // The proposal for $420.00 was open just before. When the next one fails to load, the drawer
  // must show neither the old price nor a button that would approve something unseen.
  await world.fault('campaign/proposal_detail', { mode: 'refuse', message: 'Not now', times: 1 })
  await press(brand, '500003')
  await expect(dialog(brand, 'Proposal Details')).toContainText('Not now')
  await expect(dialog(brand, 'Proposal Details')).not.toContainText(/\$420|Approve/)
  await brand.keyboard.press('Escape')
  await press(row(brand, '500003'), 'Decline')
  await expect(row(brand, '500003')).toContainText('Declined')

  await page.goto('/partner/campaign/list/detail?campaign_id=3102')
  const proposal = card(page, 'Proposal ID - 500003')
  await press(proposal, 'Apply again')
  // The form starts from the declined proposal, so only what should change has to be typed again.
  await expect(box(page, 'Proposal Price')).toHaveValue('49.50')
  await expect(box(page, 'Message to the brand (optional)')).toHaveValue(/every Sunday/)
  await box(page, 'Proposal Price').fill('45')
  await press(page, 'Send')
  await expect(proposal).toContainText(/Pending.*\$45\.00.*2\.5%.*0\/2/)

  // Searching again refreshes the brand's list, which still had the proposal as declined.
  await box(brand, 'Name or proposal ID').fill('500003')
  await box(brand, 'Name or proposal ID').press('Enter')
  await expect(row(brand, '500003')).toContainText('Applied')
  await press(proposal, 'Cancel')
  await press(dialog(page, 'Cancel this proposal?'), 'Confirm')
  await expect(proposal).toContainText('Canceled')
  // The brand's tab has not been refreshed since the partner cancelled and so still offers
  // "Approve". The approval must be refused because of the proposal's present state, not accepted
  // on what the tab shows.
  await press(row(brand, '500003'), 'Approve')
  await expect(brand.getByText('This proposal has changed meanwhile')).toBeVisible()
})

test('a proposal that is being written outlives what is done with another', async ({ page, world }) => {
  await world.signIn('marta')
  await page.goto('/partner/campaign/list/detail?campaign_id=3102')
  await press(page, 'Add a proposal')
  await step(page, 'Your message').getByRole('button').first().click()
  const message = box(page, 'Message to the brand (optional)')
  await message.fill('Half a page')
  const cancel = async () => {
    await press(card(page, 'Proposal ID - 500003'), 'Cancel')
    await press(dialog(page, 'Cancel this proposal?'), 'Confirm')
  }
  // Set after the page has loaded, so it hits the request that follows the cancellation. Even when
  // that fails, the half-written message has to stay.
  await world.fault('campaign/campaign_detail', { mode: 'refuse', message: 'Not now', times: 1 })
  await cancel()
  await expect(page.getByText('Not now')).toBeVisible()
  await expect(message).toHaveValue('Half a page')
})

test('who has no approved channel is told so instead of writing a proposal', async ({ page, world }) => {
  await world.signIn('ben')
  await page.goto('/partner/campaign/list/detail?campaign_id=3103')
  await expect(page.getByText('You need an approved channel')).toBeVisible()
  // Checked after the notice is visible, because a count of 0 would also hold on a page that is
  // still empty.
  await expect(page.getByRole('heading', { name: 'Send a proposal' })).toHaveCount(0)
})

test('she reminds; the brand pays the price and a bonus', async ({ page, world }) => {
  await world.signIn('marta')
  await page.goto('/partner/campaign/proposal/list?type=2')
  await page.getByText('To be Paid').click()
  await press(page, 'Remind to pay')
  await press(dialog(page, 'Remind to pay'), 'ok')
  // The button changes its name once the reminder is sent; pressing it under the new name leads on
  // to writing to the brand.
  await press(page, 'Reminded')
  await press(page, 'Contact Brand')
  await box(page, 'Message').fill('Any news?')
  await press(page, 'Send')
  // The log is read once, without waiting, so the dialog has to close first as a sign that the
  // message went out.
  await expect(dialog(page, 'Write to the brand')).toBeHidden()
  expect(await world.log('campaign/campaign_send')).toMatchObject([
    { input: { title: '', userid: 51176, m_id: 61842 } },
  ])

  await world.signIn('nora')
  await page.goto('/brand/campaign/index/proposals/3101')
  await press(row(page, '500002'), 'Pay')
  await press(dialog(page, 'Pay this proposal?'), 'Pay')
  await confirm(page).click()
  await expect(page.getByText('3.12 %')).toBeVisible()
  await press(row(page, '500002'), 'Give a bonus')
  // A bonus of 0 has to be stopped before the payment opens.
  await box(page, 'Amount').fill('0')
  await press(page, 'Continue to payment')
  await expect(page.getByText('Enter an amount above 0')).toBeVisible()
  await box(page, 'Amount').fill('20')
  await press(page, 'Continue to payment')
  await confirm(page).click()
  // The share grows with the sum paid: 249.50 and 20.00 make 269.50, and 3.12 × 269.50 / 249.50 is
  // about 3.37.
  await expect(page.getByText('3.37 %')).toBeVisible()

  await page.goto('/brand/billing')
  await expect(await find(page, 'Winter tables: Marta')).toContainText('249.50')
  // The bonus is an entry of its own in the bills and is not added to the price.
  await expect(await find(page, 'Winter tables: bonus')).toContainText('20.00')
  await page.goto('/partner/campaign/proposal/list?type=3')
  await expect(card(page, 'Winter tables')).toContainText('Paid at')
})

test('the list begins at page 1 after a decline, and a refused proposal keeps its entries @phone', async ({
  page,
  world,
}) => {
  await world.signIn('marta')
  await page.goto('/partner/campaign/list?tab=all')
  const cards = page.locator('article')
  await expect(cards).toHaveCount(9)
  // Set when the first nine cards are there, so it is the request for the second page that fails.
  await world.fault('campaign/campaign_list', { mode: 'refuse', times: 1 })
  // Brings the mark at the end of the list into view, which is what makes the next nine cards
  // load. After a failure, "Try again" takes its place.
  const toEnd = () => page.locator('.end').evaluate((end) => end.scrollIntoView())
  await toEnd()
  await press(page, 'Try again')
  await expect(cards).toHaveCount(18)
  await toEnd()
  await expect(cards).toHaveCount(27)
  await press(card(page, 'Linen for spring'), 'Decline')
  await press(dialog(page, 'Decline this campaign?'), 'Confirm')
  // Three pages were loaded, 27 cards in all. After the decline the list starts over with the
  // first nine instead of keeping its length.
  await expect(cards).toHaveCount(9)
  await expect(cards.first()).toContainText('Winter tables')

  // A declined campaign can still be applied for from the same list.
  await press(card(page, 'Linen for spring'), 'Apply now')
  await takeTask(page, 31050)
  await goOn(page, 'Your tasks')
  await ask(page, 'CPS', '4')
  await goOn(page, 'Your pay')
  await box(page, 'Message to the brand (optional)').fill('Second thoughts')
  await world.fault('campaign/save_proposal', { mode: 'refuse', message: 'Not now', times: 1 })
  await press(page, 'Send')
  // Waits until the refusal has arrived, so that the second "Send" is a new attempt and not a
  // double click.
  await expect(page.getByText('Not now')).toBeVisible()
  await press(page, 'Send')
  await expect(card(page, /^Proposal ID/)).toContainText('CPS 4%')
  // Refused requests are logged too, in the order in which they came. Equal input in both shows
  // that the refusal cost none of the entries.
  const [refused, taken] = await world.log('campaign/save_proposal')
  expect(taken!.input).toEqual(refused!.input)
})
