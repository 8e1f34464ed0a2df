/*
 * Takes rate card proposals through their states, from sending to launch, and along side roads
 * such as countering, declining, feedback, bonuses and parcels. Some tests make a fresh proposal
 * with `propose`, others start from fixed ids. Most use one page for both users, who are signed in
 * together, and change sides by address. Steps build on each other: signing comes before payment,
 * payment before the draft, and the draft before the post. `call` reaches the server directly
 * where a page is not the point.
 */
import type { Page } from '@playwright/test'
import { confirm } from '../../../brand/billing/support'
import { choose as select } from '../../../brand/creatives/support'
import { management } from '../../../brand/proposals/support'
import { choose, file } from '../../../messaging/support'
import { expect, test } from '../../../support/world'
import {
  box,
  brandPage,
  call,
  dialog,
  handInDraft,
  list,
  pageOf,
  press,
  row,
  section,
  sign,
  signInBoth,
} from './support'

/** Nora proposes one deliverable of Marta's card, without its content rights. */
async function propose(page: Page, collaboration_models: string[], price: number) {
  type Sample = { tasks: object[]; free_products: { id: number }[] }
  // Proposal 600002 serves as the model: its first task and first free product are reused, and
  // only the price and the models of pay are set by the caller.
  const { data: model } = await call<Sample>(page, 'brand', 'rate_card/proposal_detail', { id: 600002 })
  const product_ids = model.free_products[0]!.id
  // The product is marked as free before the proposal that offers it is sent.
  await call(page, 'brand', 'campaign/update_free_product', { product_id: product_ids, is_free_product: 1 })
  const terms = {
    collaboration_models,
    deliverables: [{ ...model.tasks[0], price }],
    product_ids,
    commission_rate: 5,
  }
  expect(
    await call(page, 'brand', 'rate_card/send_proposal', { uid: 51176, rate_card_id: 4101, ...terms }),
  ).toMatchObject({ code: 0 })
  // Sending is not used as the source of the id. It is read from the partner's list, which must
  // therefore have the new proposal first.
  const { data } = await call<{ data: { proposal_id: number }[] }>(page, 'partner', 'rate_card/proposal_list')
  return data.data[0]!.proposal_id
}

test('a proposal goes the whole way, and each list has its own word for where it stands', async ({
  page,
  world,
}) => {
  await signInBoth(world)
  const id = await propose(page, ['Flat Fee', 'Free Sample'], 299.5)
  // Searches by id as the given side and takes the first hit, so the same proposal can be read in
  // the brand's words and the partner's.
  const wordOf = async (side: 'brand' | 'partner') =>
    (
      await call<{ data: { display_status: string }[] }>(page, side, 'rate_card/proposal_list', {
        search_word: id,
      })
    ).data.data[0]!.display_status
  // The brand's word comes first, then the partner's. Both are polled, because a click may return
  // before the server has changed the state.
  const expectWords = (...words: string[]) =>
    expect.poll(() => Promise.all([wordOf('brand'), wordOf('partner')])).toEqual(words)

  await page.goto(list)
  await expect(row(page, id)).toContainText('Pending')
  await row(page, id)
    .getByRole('link', { name: `RC${id}` })
    .click()
  await expect(section(page, 'Basic Info')).toContainText(/\$299\.5.*Content Rights\s*—/s)
  await press(page, 'Accept')
  await press(dialog(page, 'Accept Proposal'), 'Confirm & Accept')
  await expect(page.getByText('All rights in the content stay with the partner')).toBeVisible()
  await expectWords('Sign Required', 'Sign Required')
  await sign(page, 'Standard_FlatFee_Contract', 'Marta')
  await sign(page, 'Standard_FreeSample_Contract', 'Marta')
  // The partner has signed both files, so only her own word changes; the brand's still asks for a
  // signature.
  await expectWords('Sign Required', 'Pending Brand Signature')

  await page.goto(management)
  await press(row(page, id), 'Sign Contract')
  await sign(page, 'Standard_FlatFee_Contract', 'Nora')
  await sign(page, 'Standard_FreeSample_Contract', 'Nora')
  await expect(dialog(page, 'Payment')).toContainText('299.50')
  await expectWords('Payment Required', 'Pending Payment')
  await confirm(page).click()
  await expect(section(page, 'Needs Attention')).toContainText(/1 Item Waiting For You.*Tracking/s)
  await expectWords('Draft Pending', 'Participating')

  await page.goto(list)
  await row(page, id).getByRole('link', { name: '1', exact: true }).click()
  await press(page, 'Submit Draft')
  await handInDraft(page, 'drafts.example/reel')
  await page.goto(management)
  await expect(row(page, id)).toContainText('Draft Uploaded')
  await press(row(page, id), 'Review Draft')
  await expect(section(page, 'Draft').getByRole('link')).toHaveAttribute(
    'href',
    'https://drafts.example/reel',
  )
  await press(section(page, 'Draft'), 'Approve')
  await expectWords('Draft Approved', 'Participating')

  await page.goto(pageOf(id))
  // The brand's programme comes later, and would move the button under the mouse.
  await world.settled()
  await press(page, 'Submit Post')
  await box(page, 'Link 1').fill('https://posts.example/1')
  await press(dialog(page, 'Task 1'), 'Submit Post')
  await expect(section(page, 'Tasks')).toContainText(/1\/1 Completed.*Update Post/s)
  // Before the launch is confirmed, the sum stands under Estimated. Afterwards it is looked for on
  // the tab that opens first.
  await page.goto(`${list}?tab=earnings`)
  await press(page, 'Estimated')
  await expect(row(page, id).first()).toContainText('$299.50')

  await page.goto(brandPage('detail', id))
  await press(section(page, 'Posted'), 'Confirm Launch')
  await expectWords('Completed', 'Completed')
  await page.goto(`${list}?tab=earnings`)
  await expect(row(page, id).first()).toContainText('$299.50')
  // The filter takes the id with its `RC` prefix, in the form the list shows it.
  await page.goto(`${list}?tab=tasks&proposal_id=RC${id}`)
  await expect(row(page, id)).toContainText('Completed')
  await expect(row(page, id).getByRole('button')).toHaveCount(0)
})

test('she counters, declines, comes too late, and accepts what needs no contract', async ({
  page,
  world,
}) => {
  await signInBoth(world)
  // This model of pay needs no contract, so accepting leads straight to Participating.
  const free = await propose(page, ['CPAi'], 0)
  await page.goto(list)
  await press(row(page, free), 'Accept')
  await expect(row(page, free)).toContainText('Participating')
  await press(row(page, 600002), 'Counter')
  await expect(page).toHaveURL(/chatuid=61842/)

  const canceled = await propose(page, ['CPAi'], 10)
  // The address names the proposal by `id`; the page must rewrite this to `proposal_id`.
  await page.goto(`/partner/collaboration/proposal/detail?id=${canceled}&type=RateCard`)
  await expect(page).toHaveURL(new RegExp(`\\?type=RateCard&proposal_id=${canceled}$`))
  // The proposal is cancelled behind the open page, which still offers Accept. The press must
  // bring the reason for the refusal.
  await call(page, 'brand', 'rate_card/cancel_proposal', { id: canceled })
  await press(page, 'Accept')
  await expect(page.getByText('the proposal is "Canceled"')).toBeVisible()

  await page.goto(pageOf(600002))
  await section(page, 'Products & Links').getByRole('article').first().getByRole('button').first().click()
  await expect(page).toHaveURL(/m_id=/)
  await page.goBack()
  await press(page, 'Decline')
  await press(dialog(page, 'Decline this proposal?'), 'Decline')
  await expect(section(page, 'Basic Info').getByRole('button')).toHaveCount(0)
  const asked = await world.log('rate_card/proposal_detail')
  // Proposal 600002 is asked for just twice after the cancelled one, although it was opened, left,
  // returned to and declined.
  expect(asked.slice(-3).map(({ input }) => Number(input.id))).toEqual([canceled, 600002, 600002])
  await page.goto(brandPage('detail', 600002))
  await expect(page.getByRole('main').getByText('Partner Declined').first()).toBeVisible()

  // A proposal of type Campaign belongs to another page, and the address is passed on with its id.
  await page.goto('/partner/collaboration/proposal/detail?proposal_id=500005&type=Campaign')
  await expect(page).toHaveURL('/partner/campaign/proposal/detail?proposal_id=500005')
  await page.goto(pageOf(600013))
  await expect(page.getByText('This proposal does not exist')).toBeVisible()
})

test('a publisher gets feedback once, a parcel, a coupon and a bonus', async ({ page, world }) => {
  await signInBoth(world, 'ida')
  await page.goto(`${brandPage('detail', 600018)}&type=RateCard`)
  // The count starts at three and falls to two once the coupon is approved, so each settled item
  // leaves the list.
  await expect(section(page, 'Needs Attention')).toContainText('3 Items Waiting For You')
  await press(section(page, 'Coupon'), 'Approve')
  await expect(section(page, 'Needs Attention')).toContainText('2 Items Waiting For You')
  await press(page, 'Bonus')
  await box(page, 'Amount').fill('25')
  await box(page, 'Remark').fill('Thank you')
  await press(page, 'Go to payment')
  await confirm(page).click()
  await expect(section(page, 'Proposal Log')).toContainText('bonus of 25.00')
  // The reminder comes before the feedback box, because a publisher's draft can be sent back a
  // single time.
  await press(section(page, 'Draft'), 'Feedback')
  const reminder = dialog(page, 'Revision Chance Reminder')
  await expect(reminder).toContainText('ONCE')
  await press(reminder, 'Confirm')
  await page.locator('[contenteditable=true]').fill('More daylight')
  await page.locator('[contenteditable=true]').press('Enter')
  await expect(page.getByText('No drafts for this proposal.')).toBeAttached()

  await page.goto(management)
  await box(page, 'Search Proposal ID…').fill('600018')
  await expect(page.locator('tbody tr')).toHaveCount(1)
  await press(row(page, 600018), 'Add Tracking Code')
  await box(page, 'Tracking code *').fill(' PX1-N ')
  await press(dialog(page, 'Add Tracking Code'), 'Save')
  await press(dialog(page, 'Gentle Reminder'), 'OK')
  await expect(row(page, 600018).getByRole('button')).toHaveCount(1)

  await page.goto(pageOf(600018))
  await expect(section(page, 'Fulfillments').getByText('PX1-N', { exact: true })).toBeVisible()
  const update = page.getByRole('button', { name: 'Update Draft', exact: true })
  await update.click()
  const drawer = dialog(page, 'Task 1')
  await expect(drawer).toContainText('More daylight')
  await page.keyboard.press('Escape')
  // Closing the drawer must return the focus to its button; the Enter that follows relies on it to
  // open the drawer again.
  await expect(update).toBeFocused()
  await page.keyboard.press('Enter')
  await choose(drawer.getByRole('button', { name: 'Update Draft' }), file('second.png'))
  await press(drawer, 'Submit')
  await expect(drawer).toContainText('Awaiting review')

  await page.goto(brandPage('detail', 600018))
  await section(page, 'Draft').locator('.help-tip').hover()
  await expect(page.getByText('No revision chance left')).toBeVisible()
  // The page tells that no chance is left. This call goes past the page, to show that the server
  // refuses a second feedback as well.
  const feedback = { uid: 18224, message: 'Once more', influencer_campaign_draft_id: 1_800_171 }
  expect(await call(page, 'brand', 'chat/send_to_partner', feedback)).toMatchObject({
    message: 'RATE_CARD_NO_REVISION_CHANCE',
  })
  await page.goto(`${list}?tab=earnings`)
  await expect(row(page, 600018)).toContainText('$25.00')
})

// The brand adds the parcel first, so that the partner has one whose address she can change.
test('a parcel is added by hand and sent elsewhere', async ({ page, world }) => {
  await signInBoth(world, 'ida')
  await page.goto(brandPage('detail', 600019))
  await press(page, 'Add a shipment')
  const drawer = dialog(page, 'Add a shipment')
  await select(drawer, 'Product 1', /^HOL-1001/)
  await press(drawer, 'Save')
  await expect(section(page, 'Needs Attention')).toContainText('Tracking')

  await page.goto(pageOf(600019))
  await press(page, 'Change address')
  await dialog(page, 'Choose an address').getByText('8 Mill Lane').click()
  await press(page, 'Use this Address')
  // Only white space may stand between the product and the address, which ties the new address to
  // this very parcel.
  await expect(section(page, 'Fulfillments')).toContainText(/HOL-1001\s*8 Mill Lane/)
})
