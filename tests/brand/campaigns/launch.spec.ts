import { expect, test } from '../../support/world'
import { addTask, box, choose, chooseDays, dialog, number, press, tick, upload } from './support'

const file = (name: string, mimeType: string) => ({ name, mimeType, buffer: Buffer.from('sample') })

for (const tag of ['', ' @phone']) {
  test(`each step says what it lacks, and one campaign is launched as typed${tag}`, async ({
    page,
    world,
  }) => {
    await world.signIn('nora')
    await page.goto('/brand/campaign/index')
    await press(page, 'Create campaign')
    const main = page.locator('main')
    const next = () => press(main, 'Next')
    const refused = async (why: string) => {
      await next()
      await expect(page.getByText(why)).toBeVisible()
    }
    const kind = (name: string) => main.locator('.el-checkbox', { hasText: name }).click()

    await refused('Choose at least one kind of compensation')
    await box(page, 'Campaign name').fill('Soup for six')
    await kind('Free Sample')
    await kind('Gift card')
    await number(page, 'Gift card, lowest').fill('10')
    await number(page, 'Gift card, highest').fill('30')
    await number(page, 'Budget amount').fill('2500')
    await chooseDays(page, 'Duration', true)
    await box(page, 'Description').fill('Cook for friends.')
    await box(page, 'Goal').fill('Sell bowls.')
    await next()
    await expect(main.getByRole('heading', { name: 'Targets' })).toBeVisible()
    await page.goBack()
    await expect(box(page, 'Goal')).toBeVisible()
    await next()

    await choose(main, 'Country', 'Canada')
    await choose(main, 'Gender', 'Female')
    await number(page, 'Age, lowest').fill('30')
    await number(page, 'Age, highest').fill('18')
    await box(page, 'Interests').fill('Soup')
    await refused('The first age cannot be above the second')
    await number(page, 'Age, highest').fill('45')
    await next()

    for (const [title, chosen] of [
      ['Choose images', 'sandbox/files/banner-home.png'],
      ['Choose videos', file('film.mp4', 'video/mp4')],
    ] as const) {
      await press(main, title)
      const picker = dialog(page, title)
      await upload(picker, page, 'Upload', chosen)
      // Untitled, as the sample film is too.
      const untitled = picker.getByRole('article', { name: /^#/ })
      await expect(untitled).toHaveCount(title === 'Choose videos' ? 2 : 1)
      await tick(untitled.first())
      await press(picker, 'Save')
      await expect(picker).toBeHidden()
    }
    await next()

    await press(main, '+ Add')
    const coupon = dialog(page, 'Add coupon')
    await box(coupon, 'Coupon code').fill('SOUP')
    await number(coupon, 'Discount').fill('12.5')
    await press(coupon, 'Add')
    await expect(coupon).toBeHidden()
    await next()

    await press(main, 'Choose products')
    await tick(dialog(page, 'Products').getByRole('article').first())
    await press(dialog(page, 'Products'), 'Save')
    await refused('Set at least one product as a free sample')
    await press(main, 'Set as Free Sample')
    await expect(main.getByText('Cancel Free Sample')).toBeVisible()
    await next()

    await refused('Add at least one task')
    await addTask(page, 'TikTok')
    await addTask(page, 'Twitch')
    await next()

    await upload(main, page, 'Upload a file', file('terms.txt', 'text/plain'))
    await expect(main.getByRole('link', { name: /terms\.txt/ })).toBeVisible()
    for (let step = 7; step > 1; step--) await press(main, 'Previous')
    await kind('Gift card')
    for (let step = 1; step < 8; step++) await next()
    expect(await main.evaluate((whole) => whole.scrollWidth <= whole.clientWidth)).toBe(true)

    await world.fault('campaign/create', { mode: 'refuse', message: 'Not today', times: 1 })
    await press(main, 'Launch')
    await expect(page.getByText('Not today')).toBeVisible()
    await world.clearLog()
    await main.getByRole('button', { name: 'Launch' }).dblclick()
    await expect(page).toHaveURL(/campaign\/index$/)
    await expect(main.getByRole('article').first()).toContainText('Soup for six')
    const sent = await world.log('campaign/create')
    expect(sent).toMatchObject([
      {
        input: {
          currency_id: '2',
          free_product_enable: '1',
          cover: expect.stringContaining('banner-home'),
          creatives: { video: [{ width: 500 }] },
        },
      },
    ])
    expect(sent[0]!.input).not.toHaveProperty('gift_card_amount_upper')

    await page.getByRole('link', { name: 'Soup for six' }).click()
    for (const typed of [
      '$2,500.00',
      'Canada',
      'From 30 to 45',
      '12.5%',
      'Products (1)',
      'Tasks (2)',
      'terms.txt',
    ])
      await expect(main).toContainText(typed)

    await world.signIn('marta')
    await page.goto('/partner/brands/detail?id=11842')
    await page.getByRole('button', { name: /^Campaign/ }).click()
    await expect(page.getByText('Soup for six')).toBeVisible()
  })
}
