import { expect, test } from '../../../support/world'

for (const tag of ['', ' @phone']) {
  test(`featured brands are seen whole, followed and written to${tag}`, async ({ page, world }) => {
    await world.signIn('ida')
    await page.goto('/partner/brands')
    const premium = page
      .locator('section')
      .filter({ has: page.getByRole('heading', { name: 'Premium Brands' }) })
    // The item is found by a link with exactly this name, so a brand that is merely mentioned in
    // another item's text does not match.
    const brand = (name: string) =>
      page.getByRole('listitem').filter({ has: page.getByRole('link', { name, exact: true }) })
    await expect(premium.getByRole('listitem')).toHaveCount(12)

    await premium.getByRole('link', { name: 'View all' }).click()
    await expect(page.getByText('Featured Premium Brands')).toBeVisible()
    // The section showed 12 brands; the full view shows 20, one Apply button for each.
    await expect(page.getByRole('button', { name: 'Apply' })).toHaveCount(20)
    expect((await world.log('brand/feature')).at(-1)!.input).toMatchObject({
      type: 'premium_brand',
      page_num: '1',
    })

    await brand('Tarn & Tide').getByRole('button', { name: 'Follow' }).click()
    await expect(brand('Tarn & Tide').getByRole('button', { name: 'Unfollow' })).toBeVisible()
    await brand('Tarn & Tide').getByRole('button', { name: 'Apply' }).click()
    await page
      .getByRole('dialog', { name: 'Apply to Tarn & Tide' })
      .getByRole('button', { name: 'Message' })
      .click()
    const message = page.getByRole('dialog', { name: 'Write to the brand' })
    await message.getByRole('textbox', { name: 'Title' }).fill('Samples')
    await message.getByRole('textbox', { name: 'Message' }).fill('Would you send one?')
    await message.getByRole('button', { name: 'Send' }).click()
    await expect(message).toBeHidden()
    // One message in all, and addressed to the brand whose dialog was open.
    expect(await world.log('message/send')).toMatchObject([{ input: { m_id: '61093' } }])
  })
}
