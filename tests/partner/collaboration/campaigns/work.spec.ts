/*
 * Follows campaign work from both sides: drafts, posts, pay, parcels, coupons, misconduct reports
 * and earnings. The tests start from fixed proposal and campaign ids, so what they expect depends
 * on the seeded state of `world`. Where both sides need a page open at once, the brand gets a
 * second page in the same browser context, next to the partner's. An action on one side is then
 * looked for on the other, which makes the order of steps matter. `world.fault` makes a named call
 * refuse a set number of times, and `world.log` tells what was sent.
 */
import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { confirm } from '../../../brand/billing/support'
import { choose, pictures } from '../../../brand/creatives/support'
import { expect, test } from '../../../support/world'
import { box, card, dialog, figure, press, row } from './support'

const proposal = (id: number) => `/partner/campaign/proposal/detail?proposal_id=${id}`
const tab = (name: string, id: number) => `/brand/campaign/index/${name}/${id}`
const task = (page: Page, id: number) => dialog(page, `Task ${id}`)

/**
 * The drawer of the task must be open already, because the button is looked for inside it. The
 * menu item is looked for on the whole page.
 */
async function draftBy(page: Page, id: number, way: string) {
  await press(task(page, id), 'Upload Draft')
  await page.getByRole('menuitem', { name: way }).click()
}

/**
 * Waiting for the link in the drawer shows that the draft was taken, so callers can close the
 * drawer or change sides straight after. The link is named by the address as typed, without a
 * scheme.
 */
async function handInUrl(page: Page, id: number) {
  await box(page, 'Enter your draft URL').fill(`drafts.example/${id}`)
  await press(task(page, id), 'Submit')
  await expect(task(page, id).getByRole('link', { name: `drafts.example/${id}` })).toBeVisible()
}

// Task 550009 takes the long way: a file, feedback, then an address in its place. Task 550010 is
// handed in by address at once. Both are then approved and posted. The last part pays another
// proposal, 500002, and compares its amount across the brand's payments and reporting and the
// partner's earnings.
test('a draft is handed in, sent back, approved and posted; its payment is the same everywhere', async ({
  page,
  context,
  world,
}) => {
  await world.signIn('nora')
  await world.signIn('marta')
  await page.goto(proposal(500005))
  await press(card(page, 'Task 550009'), 'Upload Draft')
  // The wait begins before the click, since an event fired earlier would be missed. It is awaited
  // only once the menu item has been chosen.
  const chooser = page.waitForEvent('filechooser')
  await draftBy(page, 550009, 'Upload a file')
  await (await chooser).setFiles(pictures('home'))
  await press(task(page, 550009), 'Submit')
  await expect(task(page, 550009)).toContainText('Awaiting review')

  const brand = await context.newPage()
  await brand.goto('/brand/dashboard')
  await brand.getByText(/waits for your review: Winter/).click()
  const draft = row(brand, '550009')
  // The request goes through the brand's page and so carries the cookies of the context. Comparing
  // the bytes shows that the brand gets the very picture that was handed in.
  const file = await brand.request.get((await draft.getByRole('link').getAttribute('href'))!)
  expect(await file.body()).toEqual(readFileSync(pictures('home')[0]!))
  await press(draft, 'Give feedback')
  await brand.locator('[contenteditable=true]').fill('Brighter, please')
  await brand.locator('[contenteditable=true]').press('Enter')
  await expect(brand.locator('tr', { hasText: '550009' })).toHaveCount(0)

  await page.reload()
  await expect(task(page, 550009)).toContainText(/To be Revised.*Brighter, please/)
  // This address opens the drawer of task 550010 by itself, so no card is pressed before
  // `draftBy`.
  await page.goto(`${proposal(500005)}&open=1&proposal_type=detail&task_id=550010`)
  await draftBy(page, 550010, 'Enter URL')
  await handInUrl(page, 550010)
  // Closes the drawer of task 550010, so that the card of the other task can be reached.
  await page.keyboard.press('Escape')
  await press(card(page, 'Task 550009'), 'Update Draft')
  const again = page.waitForEvent('filechooser')
  await press(task(page, 550009), 'Update Draft')
  await (await again).setFiles(pictures('coffee'))
  // The new picture is chosen but taken out again before it is submitted, so the revision can be
  // handed in as an address instead.
  await press(task(page, 550009), 'Remove')
  await draftBy(page, 550009, 'Enter URL')
  await handInUrl(page, 550009)

  await brand.goto(tab('contents', 3101))
  for (const id of ['550009', '550010']) {
    await press(row(brand, id), 'Approve')
    await expect(row(brand, id)).toContainText('Approved')
  }
  await page.goto(proposal(500005))
  for (const id of [550009, 550010]) {
    await press(card(page, `Task ${id}`), 'Submit Post')
    await press(task(page, id), 'Add a link')
    await box(page, 'Link 1').fill(`https://posts.example/${id}`)
    await box(page, 'Link 2').fill(`https://clips.example/${id}`)
    await press(task(page, id), 'Submit Post')
    await expect(card(page, `Task ${id}`)).toContainText('Completed')
  }
  await press(page, 'View all')
  for (const told of [
    'Content posted for task550010',
    'asked for changes to task550009',
    'Draft updated for task550009',
  ])
    await expect(page.getByText(told)).toBeVisible()

  // The Bonus figure serves as a marker: it is waited for on the first tab, then must vanish after
  // Estimated is pressed. Without this the price could be read from the tab being left. The text
  // loses its dollar sign and commas, so `$1,249.50` would become 1249.5.
  const estimated = async () => {
    await page.goto('/partner/campaign/earnings')
    await expect(figure(page, 'Bonus')).toHaveText('$80.00')
    await press(page, 'Estimated')
    await expect(figure(page, 'Bonus')).toHaveCount(0)
    return Number((await figure(page, 'Proposal Price').innerText()).replace(/[$,]/g, ''))
  }
  // Must be read before the brand pays, since the payment is proved by how far this sum falls.
  const before = await estimated()
  await brand.goto(tab('proposals', 3101))
  await expect(row(brand, '500005')).toContainText('Posted')
  await press(row(brand, '500002'), 'Pay')
  await press(dialog(brand, 'Pay this proposal?'), 'Pay')
  await confirm(brand).click()
  await expect(row(brand, '500002')).toContainText('Paid')
  await brand.goto(tab('payments', 3101))
  await expect(row(brand, '500002')).toContainText('$249.50')
  await brand.goto(tab('reporting', 3101))
  await expect(figure(brand, 'Spend')).toHaveText('$249.50')
  // The second reading is taken after the payment, and the difference must be 249.5. `toBeCloseTo`
  // allows for the rounding of floating point subtraction.
  expect(before - (await estimated())).toBeCloseTo(249.5)
  await expect(row(page, '500002')).toContainText('$249.50')
})

test('a sample goes to another address and is tracked; the brand adds one by hand', async ({
  page,
  context,
  world,
}) => {
  await world.signIn('nora')
  await world.signIn('ida')
  await page.goto(proposal(500013))
  await press(page, 'Change address')
  await dialog(page, 'Choose an address').getByText('8 Mill Lane').click()
  await press(page, 'Use this Address')
  await expect(row(page, 'Awaiting Shipment')).toContainText('8 Mill Lane')

  const brand = await context.newPage()
  await brand.goto(`${tab('fulfillment', 3102)}?proposal_id=500013`)
  await press(row(brand, '8 Mill Lane'), 'Add Tracking code +')
  await box(brand, 'Tracking code *').fill('PX1-D')
  await box(brand, 'Tracking URL').fill('parcels.example/PX1')
  // Only the first save is refused. The form must stay open with the typed code, so that the
  // second press of Save succeeds without filling it in again.
  await world.fault('campaign/update_fulfillment', { mode: 'refuse', message: 'Unknown code', times: 1 })
  await press(brand, 'Save')
  await expect(brand.getByText('Unknown code')).toBeVisible()
  await expect(box(brand, 'Tracking code *')).toHaveValue('PX1-D')
  await press(brand, 'Save')
  await press(row(brand, '8 Mill Lane'), 'Delivered')
  await expect(dialog(brand, 'Shipment Details')).toContainText('Label created')
  await brand.keyboard.press('Escape')

  // The partner's page has not been reloaded since the brand saved the code, so its button still
  // bears the old state. The dialog must show the new code all the same.
  await press(page, 'Awaiting Shipment')
  await expect(dialog(page, 'Shipment details')).toContainText(/8 Mill Lane, .*PX1-D.*Label created/)
  await expect(page.getByText('Change address')).toHaveCount(0)

  await press(brand, 'Add a shipment')
  const drawer = dialog(brand, 'Add a shipment')
  await choose(drawer, 'Proposal ID', /^500013/)
  // Choosing the proposal fills in its address. Waiting for the city makes sure this has happened
  // before the form is changed further.
  await expect(box(drawer, 'City')).toHaveValue('Bristol')
  // Product 1 is left unchosen and only Product 2 gets a value. The joined list logged below
  // therefore starts with an empty entry: `,HOL-1001`.
  await press(drawer, 'Add a product')
  await choose(drawer, 'Product 2', /^HOL-1001/)
  await press(drawer, 'Add')
  await expect(row(brand, '7 Orchard Row')).toContainText(/HOL-1001.*Awaiting Shipment/)
  expect(await world.log('campaign/create_fulfillment')).toMatchObject([{ input: { skus: ',HOL-1001' } }])
})

// The partner's new coupon is approved while the one already there, HAMBURG10, is declined, so
// both outcomes can be compared in one list. Terminating the proposal at the end must also take
// the buttons from the approved coupon.
test('a coupon is asked for, edited and approved; another is declined and deleted', async ({
  page,
  context,
  world,
}) => {
  await world.signIn('nora')
  await world.signIn('marta')
  await page.goto(proposal(500007))
  await press(page, 'Apply for a coupon')
  const drawer = dialog(page, 'Apply for a coupon')
  await box(drawer, 'Coupon code').fill('ELBE')
  await box(drawer, 'Discount').fill('15')
  await drawer.getByRole('textbox', { name: /^Commission/ }).fill('4')
  await press(drawer, 'Save')
  // Editing uses the same dialog, under the same name, so `drawer` still finds it; only its button
  // now reads Edit instead of Save.
  await press(row(page, 'ELBE'), 'Edit')
  await box(drawer, 'Coupon code').fill('ELBE15')
  await press(drawer, 'Edit')
  await expect(row(page, 'ELBE15')).toContainText(/15%.*Supported \(4%\).*Pending/)

  const brand = await context.newPage()
  await brand.goto(tab('coupons', 3104))
  await press(row(brand, 'HAMBURG10'), 'Decline')
  await expect(row(brand, 'HAMBURG10')).toContainText('Declined')
  await press(row(brand, 'ELBE15'), 'Approve')
  await press(brand, 'Confirm')
  await expect(brand.getByText('Coupon attribution successfully created!')).toBeVisible()

  await page.reload()
  await expect(row(page, 'ELBE15')).toContainText('Approved')
  await expect(row(page, 'HAMBURG10')).toContainText('Declined')
  // With both coupons decided, neither may offer Edit. `exact` keeps longer button names that
  // merely contain the word out of the count.
  await expect(page.getByRole('button', { name: 'Edit', exact: true })).toHaveCount(0)
  await brand.goto('/brand/tools/CouponAttribution')
  await expect(row(brand, 'ELBE15')).toContainText('4.00%')

  await press(row(page, 'HAMBURG10'), 'Delete')
  await expect(row(page, 'HAMBURG10')).toHaveCount(0)
  await press(page, 'More')
  await page.getByRole('menuitem', { name: 'Terminate' }).click()
  await press(page, 'Confirm')
  await expect(page.getByRole('region', { name: 'Proposal ID - 500007' })).toContainText('Terminated')
  await expect(row(page, 'ELBE15').getByRole('button')).toHaveCount(0)
})

// Sending a report on proposal 500006 leads to a second dialog, where the brand may end other
// campaigns of the same partner. The report is withdrawn afterwards, which brings its button back,
// but the campaign ended through it stays terminated.
test('a report ends another campaign, is withdrawn and can be made again', async ({ page, world }) => {
  await world.signIn('marta')
  await world.signIn('nora')
  await page.goto(tab('proposals', 3102))
  await box(page, 'Name or proposal ID').fill('500006')
  await box(page, 'Name or proposal ID').press('Enter')
  await expect(page.getByRole('heading', { name: 'Proposals (1)' })).toBeVisible()
  await press(row(page, '500006'), 'Report misconduct')
  const form = dialog(page, 'Report misconduct')
  await expect(form).toContainText('Fulfilment exception')
  const input = form.locator('input[type=file]')
  // The name ends in `.png` while the type says GIF, so the refusal shows that the type counts and
  // not the ending.
  await input.setInputFiles({ name: 'a.png', mimeType: 'image/gif', buffer: Buffer.alloc(9) })
  await expect(page.getByText('Choose a JPG or PNG picture')).toBeVisible()
  // 5 × 1024 × 1024 = 5,242,880 bytes, exactly 5 MB. It is refused, so the limit itself is already
  // too much.
  await input.setInputFiles({ name: 'b.png', mimeType: 'image/png', buffer: Buffer.alloc(5_242_880) })
  await expect(page.getByText('Choose a picture under 5 MB')).toBeVisible()
  // The pictures go in one at a time, each waited for before the next. `nth` starts at 0, so the
  // first one is Screenshot 1.
  for (const [nth, picture] of pictures('home', 'coffee').entries()) {
    await input.setInputFiles(picture)
    await expect(form.getByRole('img', { name: `Screenshot ${nth + 1}` })).toBeVisible()
  }
  // It lies over the form for a moment longer, and has the focus.
  await expect(dialog(page, 'A file is being processed')).toBeHidden()
  await choose(form, 'Issue *', 'Nothing was posted')
  await press(form, 'Send the report')

  const next = dialog(page, 'Your report was sent')
  // A refused Skip must leave the dialog open, so that a campaign can still be chosen and
  // confirmed.
  await world.fault('campaign_report/report_confirm_action', { mode: 'refuse', message: 'Not now', times: 1 })
  await press(next, 'Skip')
  await expect(page.getByText('Not now')).toBeVisible()
  await next.getByText('Terminate campaigns').click()
  await next.getByRole('checkbox', { name: /Tables of Hamburg/ }).check()
  await press(next, 'Confirm')
  await expect(next).toHaveCount(0)
  await expect(page.getByRole('button', { name: 'Report misconduct' })).toHaveCount(0)

  await page.getByRole('link', { name: 'Report history' }).click()
  await press(row(page, 'Under review'), 'Withdraw')
  await press(dialog(page, 'Withdraw this report?'), 'Withdraw')
  await press(row(page, 'Withdrawn'), 'View')
  // The sent report opens in a dialog of the same name as the form, so `form` finds it again, now
  // with both pictures.
  await expect(form.getByRole('img', { name: /^Screenshot/ })).toHaveCount(2)
  await page.goto(tab('proposals', 3102))
  await press(page, 'Report')
  await page.locator('.el-popper:visible').getByText('Withdrawn').click()
  await expect(row(page, '500006').getByRole('button', { name: 'Report misconduct' })).toBeVisible()

  // Campaign 3104 holds proposal 500007, which the box ticked in the second dialog has ended. The
  // brand's list and the partner's page must agree on it.
  await page.goto(tab('proposals', 3104))
  await expect(row(page, '500007')).toContainText('Terminated')
  await page.goto(proposal(500007))
  await expect(page.getByRole('region', { name: 'Proposal ID - 500007' })).toContainText('Terminated')
  await expect(card(page, 'Task 550013').getByRole('button')).toHaveCount(0)
})

test('the drawer shows only the task of the address, and sends no empty link', async ({ page, world }) => {
  await world.signIn('marta')
  await page.goto(proposal(500007))
  await press(card(page, 'Task 550014'), 'Update Post')
  await expect(box(page, 'Link 1')).toHaveValue('javascript:alert(1)')
  await page.keyboard.press('Escape')
  // The refusal meets the next drawer, not the one just closed. That drawer may show the message
  // only, with nothing left over from task 550014.
  await world.fault('campaign/task_detail', { mode: 'refuse', message: 'Not now', times: 1 })
  await press(card(page, 'Task 550013'), 'Submit Post')
  const drawer = task(page, 550013)
  await expect(drawer).toContainText('Not now')
  await expect(drawer).not.toContainText(/Post|Draft/)

  // The address keeps the open task, so the reload brings back the same drawer. The refusal is
  // used up, and the details now load.
  await page.reload()
  await expect(drawer).toContainText('javascript:alert(1)')
  // The stored `javascript:` address may appear as text, but nowhere as a link that can be
  // clicked.
  await expect(page.locator('a[href^=javascript]')).toHaveCount(0)
  await press(drawer, 'Submit Post')
  await expect(page.getByText('Please enter the link of the published post')).toBeVisible()
  // An empty log shows that the form stopped the empty link itself, before anything was sent.
  expect(await world.log('campaign/upload_task')).toEqual([])
})

// The draft is started from a row of the overview instead of a card, which opens the same drawer
// for `draftBy`.
test('a draft is handed in from the overview, and the earnings are filtered @phone', async ({
  page,
  world,
}) => {
  await world.signIn('marta')
  await page.goto('/partner/campaign/proposal')
  await press(row(page, 'Winter tables').filter({ hasText: '1 video' }), 'Upload Draft')
  await draftBy(page, 550009, 'Enter URL')
  await handInUrl(page, 550009)

  await page.goto('/partner/campaign/earnings')
  await expect(row(page, '$420.00')).toBeVisible()
  await press(page, 'Filters')
  await press(page, 'Brand')
  // The choices may open in a popper or in a drawer, so either one is accepted as long as it is
  // visible.
  await page.locator('.el-popper:visible, .el-drawer:visible').getByText('Hollin & Rye').click()
  await page.keyboard.press('Escape')
  await page.getByRole('button', { name: /^Date/ }).click()
  await page.getByText('Today', { exact: true }).click()
  // The request follows the click a little later, so the log is polled. Only its last entry
  // counts, as earlier ones were sent before both filters were set; `?.` covers a log that is
  // still empty.
  await expect
    .poll(async () => (await world.log('campaign/my_earnings')).at(-1)?.input)
    .toMatchObject({ m_id: expect.any(String), start_time: expect.any(String), end_time: expect.any(String) })
})
