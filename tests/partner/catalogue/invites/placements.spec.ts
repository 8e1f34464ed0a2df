/*
 * Takes paid placements through their whole course: one offer is declined with a reason, the other
 * accepted and then reported with an address, a picture and two dates. After a reload the sent
 * report is opened again to see that its values were stored. The helpers return locators, which
 * are looked up at each use, so the same dialog variable still works after the reload.
 */
import type { Page } from '@playwright/test'
import dayjs from 'dayjs'
import { expectAccessible } from '../../../support/axe'
import { expect, test } from '../../../support/world'

/**
 * 2 x 1024 x 1024 = 2097152 bytes. A file of exactly this size is refused and one a byte smaller
 * is taken, so the test covers both sides of the limit.
 */
const TOO_LARGE = 2 * 1024 * 1024
const picture = (size: number) => ({
  name: 'front page.png',
  mimeType: 'image/png',
  buffer: Buffer.alloc(size),
})

async function openReport(page: Page) {
  await page
    .getByRole('article')
    .filter({ has: page.getByRole('heading', { name: 'Winter table' }) })
    .getByRole('button', { name: 'Details' })
    .click()
  return page.getByRole('dialog')
}

async function chooseDay(page: Page, field: string, which: 'first' | 'last') {
  const input = page.getByRole('combobox', { name: field })
  await input.click()
  const calendar = page.locator('.el-picker-panel:visible')
  // `which` names the locator method to call, so the first or last day that the calendar allows is
  // clicked.
  await calendar.locator('td:not(.disabled) .el-date-table-cell')[which]().click()
  await expect(calendar).toBeHidden()
  return input.inputValue()
}

for (const tag of ['', ' @phone']) {
  test(`a paid place is declined with a reason, or agreed and reported${tag}`, async ({ page, world }) => {
    await world.signIn('ida')
    await page.goto('/partner/brands/detail?id=11842')
    const offers = page.getByRole('article', { name: /^Offer/ })
    await expect(offers).toHaveCount(2)
    const decline = offers.first().getByRole('button', { name: 'Decline' })
    await decline.click()
    // The first click brings up the field for the reason; the second tries to send it empty, which
    // the page must stop before any request.
    await decline.click()
    await expect(page.getByText('Say why you decline')).toBeVisible()
    expect(await world.log('deal_site_ad/reject')).toEqual([])
    // The spaces at both ends are deliberate: the logged reason must come without them.
    await offers.first().getByRole('textbox').fill(' We are full until March. ')
    await decline.click()
    await expect(offers).toHaveCount(1)
    expect(await world.log('deal_site_ad/reject')).toMatchObject([
      { input: { reason: 'We are full until March.' } },
    ])

    // One offer is left, so the locator needs no `first()` here.
    await offers.getByRole('button', { name: 'Accept' }).click()
    await expect(page.getByRole('heading', { name: 'Linen week' })).toBeVisible()
    await expectAccessible(page, 'main')

    const dialog = await openReport(page)
    await dialog
      .getByRole('textbox', { name: 'Address of the page' })
      .fill('https://theslowkitchen.example/winter')
    const file = dialog.locator('input[type=file]')
    await file.setInputFiles(picture(TOO_LARGE))
    await expect(page.getByText('Choose a file smaller than 2 MB', { exact: true })).toBeVisible()
    // The file that is too large was turned away by the page and never uploaded.
    expect(await world.log('common/uploadFile')).toEqual([])
    await file.setInputFiles(picture(TOO_LARGE - 1))
    await expect(dialog.getByRole('link', { name: 'front page.png' })).toBeVisible()
    const first = await chooseDay(page, 'First day', 'first')
    const last = await chooseDay(page, 'Last day', 'last')
    // The calendar allows a span of ten days' difference, such as the 1st to the 11th, which is
    // eleven days counting both ends.
    expect(dayjs(last).diff(first, 'day')).toBe(10)
    await expectAccessible(page, '[role=dialog]')
    await dialog.getByRole('button', { name: 'Send report' }).click()
    await expect(dialog).toBeHidden()

    await page.reload()
    await page.getByRole('button', { name: 'Advertisements' }).click()
    await page.locator('main').getByText('To send').click()
    // The report has been sent, so it is no longer found under "To send" and the choice has to be
    // changed first.
    await page.getByRole('option', { name: 'Sent' }).click()
    await openReport(page)
    await expect(dialog.getByRole('combobox', { name: 'First day' })).toHaveValue(first)
    await expect(dialog.getByRole('combobox', { name: 'Last day' })).toHaveValue(last)
    await expect(dialog.getByRole('link', { name: 'front page.png' })).toBeVisible()
    await expect(dialog.getByRole('button', { name: 'Send report' })).toBeDisabled()
  })
}
