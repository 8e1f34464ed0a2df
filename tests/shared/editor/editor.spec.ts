import { expect, test } from '../../support/world'

test('the editor keeps blanks, drops unsafe addresses and writes tables for mail', async ({
  page,
  world,
}) => {
  await world.signIn('nora')
  await page.goto('/brand/widgets?only=Editor')
  const text = page.getByRole('textbox', { name: 'Letter' })
  const stored = page.getByLabel('Stored HTML')
  const tool = (name: string) => page.getByRole('button', { name, exact: true })
  await expect(text).toContainText('Bold italic')

  await text.press('ControlOrMeta+End')
  await tool('Link').click()
  await page.getByLabel('Link address').fill('shop.example/sale')
  await page.keyboard.press('Enter')
  await expect(stored).toContainText('href="https://shop.example/sale"')
  await expect(stored).toContainText('href="" target="_blank" download="terms.pdf"')

  await tool('Table').click()
  await page.getByRole('menuitem', { name: 'Insert a table' }).click()
  await expect(stored).toContainText('<table border="1" cellspacing="0" cellpadding="8"')
  await expect(stored).toContainText('<th style="background-color: #f5f2f0"')
})
