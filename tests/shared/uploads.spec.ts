import { expect, test } from '../support/world'

const csv = (name: string) => ({ name, mimeType: 'text/csv', buffer: Buffer.from('a,b') })

test.beforeEach(({ world }) => world.signIn('nora'))

test('a refused file leaves the former one held, and a removed one is gone for the owner too', async ({
  page,
  world,
}) => {
  await page.goto('/brand/widgets?only=SingleFileUpload')
  await page.getByLabel('Choose a file').setInputFiles(csv('first.csv'))
  await expect(page.locator('output')).toContainText('http')
  expect(await world.log('common/uploadFile')).toMatchObject([{ input: { dir: 'file' } }])

  await world.fault('common/uploadFile', { mode: 'refuse', message: 'Too large' })
  await page.getByLabel('first.csv', { exact: true }).setInputFiles(csv('second.csv'))
  await expect(page.getByText('Too large')).toBeVisible()
  await page.getByRole('button', { name: 'Remove first.csv' }).click()
  await expect(page.locator('output')).toBeEmpty()
})

test('the error file is named after its upload', async ({ page }) => {
  await page.goto('/brand/widgets?only=UploadHistoryTable')
  const download = page.waitForEvent('download')
  await page.getByRole('button', { name: 'Error file' }).click()
  expect((await download).suggestedFilename()).toBe('summer_error.csv')
})
