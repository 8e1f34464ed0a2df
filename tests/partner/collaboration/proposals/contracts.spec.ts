/*
 * Takes a rate card proposal through its contract, from acceptance to the last signature. The
 * contracts are files the partner uploads or standard ones, and each is read, ticked and signed on
 * its own. The first test has both sides sign in turn on two pages and ends with a payment outside
 * the site. The others look at how single files are shown and at what a signature needs before it
 * is sent.
 */
import { approve, payDialog } from '../../../brand/billing/support'
import { file } from '../../../messaging/support'
import { overhang } from '../../../support/blemishes'
import { expect, test } from '../../../support/world'
import {
  agreement,
  box,
  brandPage,
  dialog,
  list,
  pageOf,
  press,
  row,
  section,
  sign,
  signInBoth,
} from './support'

// The same two files pass through all steps, so each side has to sign twice before the proposal
// moves on.
test('she hands in her own contract; the brand signs first, and pays elsewhere', async ({
  page,
  context,
  world,
}) => {
  await signInBoth(world)
  await page.goto(list)
  await press(row(page, 600002), 'Accept')
  const accept = dialog(page, 'Accept Proposal')
  await expect(accept).toContainText('Standard_FlatFee_ContentRights_Contract.docx')
  await accept.getByText('Upload Your Own Contract').click()
  await press(accept, 'Confirm & Accept')
  await expect(page.getByText('Please upload at least one contract file')).toBeVisible()
  const picker = accept.locator('input[type=file]')
  await picker.setInputFiles(file('old.doc'))
  await expect(accept.getByRole('alert')).toHaveText('Invalid file format.')
  // 10 × 1024 × 1024 + 1 = 10,485,761 bytes, one byte more than 10 MB.
  await picker.setInputFiles(file('big.pdf', Buffer.alloc(10_485_761)))
  await expect(page.getByText('at most 10 MB')).toBeVisible()
  await picker.setInputFiles([file('one.docx'), file('two.docx')])
  // If the upload fails, the proposal must not be accepted without its files; the empty log below
  // shows this. The chosen files stay in the dialog, so pressing again is enough.
  await world.fault('common/uploadFile', { mode: 'refuse', message: 'The store is full', times: 1 })
  await press(accept, 'Confirm & Accept')
  await expect(page.getByText('The store is full')).toBeVisible()
  expect(await world.log('rate_card/accept_proposal')).toEqual([])
  await press(accept, 'Confirm & Accept')
  await expect(page).toHaveURL('/partner/collaboration/contract?id=600002')

  const brand = await context.newPage()
  await brand.goto(brandPage('contract', 600002))
  await sign(brand, 'one.docx', 'Nora')
  await sign(brand, 'two.docx', 'Nora')
  await expect(section(brand, 'Contract')).toContainText('Pending Partner Signature')
  await page.bringToFront()
  await sign(page, 'one.docx', 'Marta')
  await sign(page, 'two.docx', 'Marta')
  await expect(section(page, 'Document Progress')).toContainText('2 of 2')
  await expect(section(page, 'Your Signature')).toBeHidden()

  await brand.bringToFront()
  await brand.reload()
  // The payment dialog is open after the reload. It is closed first, to show that the Pay button
  // on the page brings it back.
  await payDialog(brand).getByRole('button', { name: /close/i }).click()
  await press(brand.getByRole('main'), 'Pay')
  await payDialog(brand)
    .getByRole('button', { name: /Alipay/ })
    .click()
  // The payment is approved on a page outside `/brand/`, so the browser must have left before
  // `approve` looks for its controls.
  await brand.waitForURL((url) => !url.pathname.startsWith('/brand/'))
  await approve(brand)
  await brand.waitForURL(/\/brand\/billing/)
  await brand.goto(brandPage('contract', 600002))
  // Once paid, the proposal has nothing left to sign, and its contract address leads on to the
  // detail page.
  await expect(brand).toHaveURL(`${brandPage('detail', 600002)}&type=RateCard`)
  await expect(brand.getByRole('main').getByText('Draft Pending')).toBeVisible()
})

// The later files of proposal 600015 differ in kind: a web page, one without a preview or
// download, one that can only be downloaded, and a document with a script link.
test('the brand chooses a missing contract; files that cannot be trusted do no harm', async ({
  page,
  world,
}) => {
  await world.signIn('nora')
  await page.goto(brandPage('detail', 600026))
  await press(section(page, 'Contracts'), 'Sign Contract')
  await press(dialog(page, 'Accept Proposal'), 'Confirm & Accept')
  await sign(page, 'Standard_', 'Nora')
  await expect(page.getByText('Contract signed')).toBeVisible()

  await world.fault('rate_card/contracts', { mode: 'refuse', message: 'Not now', times: 1 })
  await page.goto(brandPage('contract', 600015))
  await expect(page.getByRole('main')).toContainText('Not now')
  await press(page, 'Try again')
  const contract = section(page, 'Contract')
  const framed = contract.frameLocator('iframe')
  await expect(framed.getByRole('heading')).toHaveText('Agreement as a web page')
  await press(page, 'Next file')
  await expect(contract).toContainText('Preview is unavailable')
  await expect(contract.locator('iframe, a, button:has-text("Download")')).toHaveCount(0)
  await press(page, 'Next file')
  await expect(contract.locator('.preview').getByRole('button', { name: 'Download' })).toBeVisible()

  let release = () => {}
  // The promise runs its function at once, so `release` is the real resolver before the route can
  // use it. The request is then held until the test calls it.
  const held = new Promise<void>((resolve) => (release = resolve))
  await page.route('**/contract-unsafe.docx', (route) => held.then(() => route.continue()), { times: 1 })
  const asked = page.waitForRequest('**/contract-unsafe.docx')
  await press(page, 'Next file')
  await asked
  // Moves on while the document is still held. When it arrives late, it must not be drawn over the
  // file chosen after it.
  await press(page, 'Next file')
  release()
  // Without waiting for the answer, the checks below could pass merely because the document had
  // not come yet.
  await (await asked).response()
  await expect(framed.getByText('It would show https://files.example/Side%20letter.docx')).toBeVisible()
  await expect(contract.getByRole('document')).toHaveCount(0)

  await press(page, 'Previous file')
  await expect(contract.getByText('A link that would run a script')).toBeVisible()
  // The text of the script link stays readable, but only the ordinary link is left as a link.
  await expect(contract.getByRole('link')).toHaveText(['Our terms'])
  await expect(contract.locator('iframe')).toHaveCount(0)
})

test('she accepts, reads and signs; the tick stays with its file @phone', async ({ page, world }) => {
  await world.signIn('marta')
  await page.goto(pageOf(600002))
  await press(page, 'Accept')
  await press(dialog(page, 'Accept Proposal'), 'Confirm & Accept')
  await expect(page.getByText('Flat fee agreement with content rights')).toBeVisible()
  expect(await overhang(page)).toBe(0)
  // A single space counts as no name, so the alert must appear although the agreement is ticked.
  await box(page, 'Type your full name').fill(' ')
  await agreement(page).click()
  await press(page, 'Sign Contract')
  await expect(page.getByRole('alert').getByText('Type your full name')).toBeVisible()
  await press(page, 'Next file')
  await expect(page.getByText('Free sample agreement')).toBeVisible()
  // The tick was given to the first file and must not carry over to the second.
  await expect(agreement(page).locator('input')).not.toBeChecked()
  await sign(page, 'Standard_FreeSample', ' Marta Oyelaran ')
  await expect(page.getByText('Flat fee agreement with content rights')).toBeVisible()
  // The array must match in length too, so exactly one signature was sent and the blank name never
  // left the page. The spaces typed around the name are gone.
  expect(await world.log('rate_card/sign_contract')).toMatchObject([
    { input: { signature: 'Marta Oyelaran', file_url: expect.stringContaining('92656.docx') } },
  ])
})
