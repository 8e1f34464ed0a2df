/*
 * Takes tickets from the form to the reply, for a brand and for a partner, and then covers a
 * failed file list and a visitor who is signed out. The shared test is built from a table of
 * users, and its steps depend on each other: the refused upload comes first, and the retry must
 * send the same form.
 */
import { expect, test } from '../../support/world'
import { choose, file } from '../support'

// The last column is a ticket that the user must not see: nora asks for 4201 and ida for 4101,
// each under her own list.
for (const [user, list, foreign] of [
  ['nora', '/brand/help/tickets', 4201],
  ['ida', '/partner/tickets', 4101],
] as const) {
  test(`${user} opens a ticket with files, and replies to support`, async ({ page, world }) => {
    await world.signIn(user)
    await page.goto(list)
    await page.getByRole('button', { name: 'New ticket' }).click()
    const pick = async (field: string, option: string | RegExp) => {
      await page.getByRole('combobox', { name: field }).press('Enter')
      await page.getByRole('option', { name: option }).first().click()
    }
    if (user === 'ida') await pick('Channel', /QX/)
    await page.getByLabel('Subject').fill('Lost order')
    await pick('Category', 'Data & Reporting')
    await page.getByRole('textbox', { name: 'Description' }).fill('Order 7 is missing')
    const add = page.getByRole('button', { name: 'Choose files' })
    // One file is added and removed before two are added together, so a removed file that was
    // still sent would show up in the list checked below.
    await choose(add, file('wrong.pdf'))
    await page.getByRole('button', { name: 'Remove wrong.pdf' }).click()
    await choose(add, file('one.pdf'), file('two.pdf'))

    const submit = page.getByRole('button', { name: 'Submit' })
    // Files go up when the form is submitted. If an upload is refused, the ticket itself must not
    // be sent, hence the empty log; the second Submit then needs nothing typed again.
    await world.fault('common/uploadFile', { mode: 'refuse', message: 'No room', times: 1 })
    await submit.click()
    await expect(page.getByText('No room')).toBeVisible()
    expect(await world.log('ticket/submit')).toEqual([])
    await submit.click()
    await page.getByRole('link', { name: 'Lost order' }).click()

    const entries = page.getByRole('article')
    await expect(entries).toContainText(['Order 7 is missing', 'We are looking into it'])
    // Given an array, toHaveText wants exactly these links in this order, so wrong.pdf can't slip
    // in.
    await expect(entries.getByRole('link')).toHaveText(['one.pdf', 'two.pdf'])
    const address = await page.getByRole('link', { name: 'two.pdf' }).getAttribute('href')
    // The helper uses a file's name as its content, so the body "two.pdf" proves that the link
    // leads to its own file and not to one.pdf.
    expect(await (await page.request.get(address!)).text()).toBe('two.pdf')
    await page.getByRole('textbox', { name: 'Your reply' }).fill('Thank you')
    await submit.click()
    await expect(entries.nth(2)).toContainText('Thank you')
    await expect(page.getByRole('textbox', { name: 'Your reply' })).toHaveText('')

    await page.goto(`${list}/${foreign}`)
    await expect(page.getByText('You have no ticket with this number')).toBeVisible()
  })
}

test('a ticket whose list of files cannot be read is shown without it', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto('/brand/help/tickets/4101')
  // The first entry says that its files could not be loaded, while the later ones, orders.pdf
  // among them, still appear.
  await expect(page.getByRole('article')).toContainText([
    /another company.*could be loaded/,
    'Support',
    'orders.pdf',
  ])
})

test('tickets ask a stranger to log in', async ({ page }) => {
  await page.goto('/partner/tickets')
  await page.getByRole('main').getByRole('button', { name: 'Log in' }).click()
  await expect(page).toHaveURL(/\/partner\/login$/)
})
