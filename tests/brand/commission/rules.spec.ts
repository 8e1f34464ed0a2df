import { expect, test } from '../../support/world'
import {
  RULES,
  addBonus,
  addCondition,
  beginRule,
  button,
  choose,
  drawer,
  find,
  lastSent,
  openProgramme,
  rule,
  runFromNow,
  save,
  select,
} from './support'

const CREATE = 'commissionRule/create_special'

test('a rule reaches the partner that it is meant for, grows, expires and is copied', async ({
  page,
  world,
}) => {
  await world.signIn('nora')
  await page.goto(RULES)
  const form = await beginRule(page, 'Ash for Ida', '12')
  await page.goBack()
  const question = page.getByRole('dialog', { name: 'Discard what you entered?' })
  await button(question, 'Cancel').click()
  await expect(question).toBeHidden()
  await select(await addCondition(form, 'SKU', 'is one of'), 'SKU').click()
  await page.keyboard.insertText('ASH-1， ASH-2')
  await page.keyboard.insertText('ASH-3')
  await form.getByRole('heading').first().click()
  await find(await addCondition(form, 'Channel'), 'Channel', 'QX00070001')
  await addBonus(form, [
    ['100', '5'],
    ['200', '8'],
    ['500', '10'],
  ])
  await save(form)
  expect(await lastSent(world, CREATE)).toMatchObject({
    norm_type: 'cps',
    start_timestamp: 'now',
    conditions: { skus: 'ASH-1,ASH-2,ASH-3', medium: '70001' },
  })

  await openProgramme(page, world, 'omar', 'Commission')
  await expect(page.getByText('New customers')).toBeVisible()
  await expect(page.getByText('Ash for Ida')).toBeHidden()
  await openProgramme(page, world, 'ida', 'Commission')
  await expect(page.getByRole('row', { name: '$200~$499.99' })).toContainText('8%')

  await page.goto(RULES)
  const row = rule(page, 'Ash for Ida')
  const valid = await row.getByRole('definition').last().innerText()
  await button(row, 'Edit').click()
  await expect(form.getByRole('textbox', { name: 'Commission' })).toBeDisabled()
  const channels = form.getByRole('group', { name: 'Condition 1' })
  await expect(channels).toContainText('The Slow Kitchen')
  await expect(channels.locator('.el-tag__close')).toHaveCount(0)
  await find(channels, 'Channel', 'Northbound')
  await save(form)
  expect(await lastSent(world, 'commissionRule/update_special')).toMatchObject({
    add_mediums: ['70001', expect.any(String)],
  })
  await world.settled()
  await expect(row).toContainText(valid)

  await button(row, 'Ash for Ida: Active').click()
  await page.getByRole('menuitem', { name: 'Expired' }).click()
  await button(page.getByRole('dialog', { name: 'Expire “Ash for Ida”?' }), 'Expire').click()
  await expect(row).toBeHidden()
  await button(page, 'Expired').click()
  await button(page, 'Special rules').click()
  await button(row, 'Copy').click()
  await button(form, 'Save').click()
  await expect(form.getByText('Choose the end')).toBeVisible()
  await runFromNow(form)
  await save(form)
  expect(await lastSent(world, CREATE)).toMatchObject({
    process_status: 'active',
    conditions: { medium: expect.stringMatching(/^70001,\d+$/) },
  })

  await openProgramme(page, world, 'ida', 'Commission')
  await expect(page.getByText('New customers')).toBeVisible()
  await page.getByText('Expired', { exact: true }).first().click()
  await expect(page.getByText('Spring sale')).toBeVisible()
  await expect(page.getByText('Ash for Ida')).toBeVisible()
})

test("a transaction's commission leads to its rule, and on to all others", async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto('/brand/reports/transaction')
  await page.getByRole('button', { name: '118420 (8%)' }).first().click()
  await expect(rule(page, 'Default commission')).toBeVisible()
  await expect(rule(page, 'New customers')).toBeHidden()
  await button(page, 'Remove Rule 118420').click()
  await expect(rule(page, 'New customers')).toBeVisible()

  await page.goto(`${RULES}?rid=118423`)
  await expect(page.getByText("This rule isn't among the current ones")).toBeVisible()
  await button(page, 'Show all rules').click()
  await expect(rule(page, 'New customers')).toBeVisible()
})

test('a dragged rule keeps its place, unless that is refused', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto(RULES)
  const moved = rule(page, 'Best sellers')
  const grip = moved.getByRole('button', { name: /^Move/ })
  await expect(moved).toContainText('#3')
  await grip.dragTo(rule(page, 'New customers'), { targetPosition: { x: 30, y: 5 }, steps: 5 })
  await expect.poll(() => lastSent(world, 'commissionRule/sort_special')).toMatchObject({ id: 1184200 })
  await world.settled()
  const place = /#\d/.exec(await moved.innerText())![0]
  expect(place).not.toBe('#3')
  await page.reload()
  await expect(moved).toContainText(place)
  await world.fault('commissionRule/sort_special', { mode: 'refuse', message: 'Not there' })
  await grip.press('ArrowDown')
  await expect(page.getByText('Not there')).toBeVisible()
  await expect(moved).toContainText(place)
})

test('what is wrong or refused is said, and what was typed stays', async ({ page, world }) => {
  await world.signIn('felix')
  await page.goto(RULES)
  const form = await beginRule(page, 'Too little', '5')
  await button(form, 'Save').click()
  await expect(form.getByText('Enter a number from 10 to 100')).toBeVisible()
  await form.getByRole('textbox', { name: 'Commission' }).fill('11')
  const row = await addCondition(form, 'SKU', 'contains')
  await row.getByRole('textbox').fill('A,')
  await row.locator('.el-tag__close').click()
  await button(form, 'Save').click()
  await expect(row.getByText('Complete each condition')).toBeVisible()
  await expect(form.locator('.tip')).toBeInViewport({ ratio: 1 })
  expect(await world.log(CREATE)).toEqual([])

  await choose(row, 'Comparison', 'is not one of')
  await choose(row, 'Kind of condition', 'Group')
  await find(row, 'Group', 'Kitchen writers')
  await world.fault(CREATE, { mode: 'refuse', message: 'Not today' })
  await button(form, 'Save').click()
  await expect(page.getByText('Not today')).toBeVisible()
  await page.mouse.click(50, 400)
  await expect(form.getByRole('textbox', { name: 'Name' })).toHaveValue('Too little')
  expect((await lastSent(world, CREATE))?.conditions).toEqual({ partner_group: '2' })

  await world.fault('commissionRule/list', { mode: 'refuse', message: 'No rules now', times: 1 })
  await page.goto(`${RULES}?id=118421`)
  await expect(form.getByText('No rules now')).toBeVisible()
  await button(form, 'Try again').click()
  await expect(form.getByText('This rule is not in the list')).toBeVisible()
  await expect(button(form, 'Save')).toBeDisabled()
})

test('an Amazon seller picks parent ASINs and campaigns, under the right tab', async ({ page, world }) => {
  await world.signIn('priya')
  const cps = await world.hold('commissionRule/list')
  await page.goto(RULES)
  await cps.arrived()
  await button(page, 'Creator Vantor').click()
  await expect(rule(page, 'Over-ear range')).toBeVisible()
  await cps.release()
  await expect(rule(page, 'New customers')).toBeHidden()

  const form = await beginRule(page, 'Parents', '9')
  await select(await addCondition(form, 'Parent ASIN', 'is one of'), 'Parent ASIN').click()
  const options = page.getByRole('option', { name: /^B0/ })
  await options.nth(9).hover()
  await page.mouse.wheel(0, 600)
  await options
    .nth(12)
    .getByText(/^\s*B0/)
    .click({ position: { x: 5, y: 5 } })
  await page.keyboard.insertText('P1, P2 P3')
  await form.getByRole('heading').first().click()
  await save(form)
  expect(await lastSent(world, CREATE)).toMatchObject({
    business_type: 3,
    conditions: { parent_asin: expect.stringMatching(/^B0\w+,P1,P2,P3$/) },
  })

  await beginRule(page, 'Waves', '9')
  await button(await addCondition(form, 'Campaign'), '+ Select campaigns').click()
  const picker = page.getByRole('dialog', { name: 'Select campaigns' })
  await picker.getByRole('checkbox', { name: /wave 2$/ }).check()
  await picker.getByRole('button', { name: /next/i }).click()
  await picker.getByRole('checkbox', { name: /wave 12$/ }).check()
  await button(picker, 'Confirm').click()
  await save(form)
  await button(rule(page, 'Waves'), 'Edit').click()
  await form.getByRole('button', { name: /wave 2\s+and 1 more/ }).click()
  await expect(picker.getByRole('checkbox', { name: /wave 2$/ })).toBeChecked()
  await expect(picker.getByRole('checkbox', { name: /wave 2$/ })).toBeDisabled()
})

for (const [user, model, rate] of [
  ['dana', 'walmart_associate', '2%'],
  ['nora', 'cpi', '$2'],
  ['nora', 'cpc', '$2'],
] as const) {
  test(`a ${model} rule goes to its own list`, async ({ page, world }) => {
    await world.signIn(user)
    await page.goto(`${RULES}?norm_type=${model}`)
    await save(await beginRule(page, 'Of its kind', '2'))
    await expect(rule(page, 'Of its kind')).toContainText(rate)
  })
}

test('the pages are closed without their right', async ({ page, world }) => {
  await world.signIn('theo')
  for (const address of [
    RULES,
    `${RULES}/upload-history`,
    `${RULES}/private-rates/118421`,
    '/brand/program/ppc-restriction-rules',
    '/brand/tools/link-parameters',
    '/brand/tools/CouponAttribution',
  ]) {
    await page.goto(address)
    await expect(page).not.toHaveURL(address)
  }
})

test('a Shopify store without its token is asked for it before customers are told apart', async ({
  page,
  world,
}) => {
  await world.signIn('felix')
  await page.goto(`${RULES}?id=Add`)
  await world.settled()
  await page.request.get('/a/shopify_store/revoke?brand=12960')
  const row = await addCondition(drawer(page), 'Customer type')
  await button(page, 'Not now').click()
  await expect(row).not.toContainText('Customer type')
  await expect(row.getByRole('combobox')).toHaveCount(1)
})

test('a rule with a condition and a bonus is made in the sheet @phone', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto('/brand/tools/rules')
  await beginRule(page, 'From the phone', '9')
  const behind = page.locator('.app-home__content')
  await expect(behind).toHaveCSS('overflow-y', 'hidden')
  await choose(await addCondition(drawer(page), 'Customer type'), 'Customer type', 'Returning customers')
  await addBonus(drawer(page), [['300', '2']])
  await save(drawer(page))
  await expect(behind).toHaveCSS('overflow-y', 'auto')
  await button(rule(page, 'From the phone'), 'Details').click()
  await expect(rule(page, 'From the phone')).toContainText(/Customer type: old.*\$300\+/)
})
