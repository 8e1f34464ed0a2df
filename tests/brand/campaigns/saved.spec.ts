import { expect, test } from '../../support/world'
import { addTask, box, choose, chooseDays, dialog, number, press, tick } from './support'

test('a saved campaign is changed group by group', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto('/brand/campaign/index/overview/3103')
  const main = page.locator('main')
  const tab = (name: string) => page.locator('#submenu-list').getByRole('link', { name }).click()
  const agree = (button: string) => press(page.locator('.el-message-box'), button)
  async function edit(card: string, title: string) {
    await press(page.getByRole('region', { name: card, exact: true }), 'Edit')
    await agree('Edit')
    return dialog(page, title)
  }

  const begun = /^From \S+/.exec(await main.getByText(/^From \d+\//).innerText())![0]
  const basic = await edit('Campaign', 'Edit campaign')
  await number(basic, 'Budget').fill('9100')
  await box(basic, 'Campaign name').fill('Twelve tables and more')
  await chooseDays(page, 'Duration', true)
  await press(basic, 'Save')
  const targets = await edit('Targets', 'Targets')
  await choose(targets.locator('.places > div').first(), 'Country', 'Japan')
  await press(targets, 'Save')
  await expect(targets).toBeHidden()
  await expect(main.getByText(begun)).toBeVisible()

  await tab('Terms')
  await press(main, 'Remove the file')
  await press(main, 'Save')
  await world.fault('campaign/modify', { mode: 'refuse', message: 'Not now', times: 1 })
  await agree('Confirm')
  await expect(page.getByText('Not now')).toBeVisible()
  await agree('Confirm')

  await tab('Coupons')
  await press(main, 'Manage coupons')
  const custom = main.locator('.el-switch').first()
  await custom.click()
  await press(main, '+ Add')
  const drawer = dialog(page, 'Add coupon')
  await box(drawer, 'Coupon code').fill('TABLE125')
  await number(drawer, 'Discount').fill('12.5')
  await press(drawer, 'Add')
  await agree('Confirm')
  await expect(drawer).toBeHidden()
  await expect(main.getByRole('row', { name: 'TABLE125' })).toContainText('%')
  await expect(custom.getByRole('switch')).not.toBeChecked()

  await tab('Tasks')
  await expect(main.getByRole('link', { name: 'Twelve tables and more' })).toBeVisible()
  await addTask(page, 'Twitch')
  await agree('Confirm')
  await press(main, 'Task 2')
  await press(dialog(page, 'Edit the task'), 'Delete')
  await expect(main.getByRole('article')).toHaveCount(2)

  await tab('Products')
  await tick(main.getByRole('article').first())
  await press(main, 'Delete')
  await expect(main.getByRole('article')).toHaveCount(4)
  await press(main, 'Choose products')
  await tick(dialog(page, 'Products').getByRole('article').first())
  await press(dialog(page, 'Products'), 'Save')
  await expect(main.getByRole('article')).toHaveCount(5)

  await tab('Creatives')
  const picker = dialog(page, 'Choose images')
  await press(main, 'Choose images')
  await tick(picker.getByRole('article', { name: 'Winter 1' }))
  await press(picker, 'Cancel')
  await press(main, 'Choose images')
  await press(picker, 'Save')
  await expect(picker).toBeHidden()
  await press(main.getByRole('article', { name: 'Winter 1' }), 'Use as cover')
  await expect(
    main.getByRole('article', { name: 'Winter 1' }).getByText('Cover', { exact: true }),
  ).toBeVisible()

  await page.goto('/brand/campaign/index')
  const card = main.getByRole('article').filter({ hasText: 'Twelve tables' })
  await expect(card.locator('img')).toHaveAttribute('src', /banner-home/)
  await card.getByRole('link').click()
  for (const changed of ['$9,100.00', 'Japan', 'Twitch', 'Free Sample', 'Gift card', 'TABLE125'])
    await expect(main).toContainText(changed)
  await expect(main).not.toContainText('feed.xml')
})

test('what is not loaded cannot be saved, and what is not mine is not found', async ({ page, world }) => {
  await world.signIn('nora')
  await world.fault('campaign/creative_all', { mode: 'refuse', message: 'Not now' })
  await page.goto('/brand/campaign/index/creative-assets/3101')
  await expect(page.getByText('Not now')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Choose images' })).toHaveCount(0)

  await page.goto('/brand/campaign/index/tasks/3120')
  await expect(page).toHaveURL(/\/brand\/404/)
})
