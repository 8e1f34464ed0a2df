/*
 * Covers the AI writing tools, the skill agreement with its keys, and the download open to a
 * sub-account. The writing test repeats one path, from the tool list to a submitted word, and
 * varies the server's answers. The key test is one long chain in which each step needs the state
 * left by the one before: signing opens key management, and a key must exist before it can be
 * copied, renamed or archived. The last test also calls the server directly, so that hidden
 * buttons aren't the only evidence.
 */
import { readFile } from 'node:fs/promises'
import { expect, test } from '../../support/world'
import { button, expectAsked } from '../reports/support'

// Reading the clipboard back from page code needs this permission, and the copied key is checked
// that way.
test.use({ permissions: ['clipboard-read', 'clipboard-write'] })

const ASK = 'common/chatgpt'
const HUB = '/brand/ai-center/connect'

test('each writing tool gives its parts, and every search has its own three retries', async ({
  page,
  world,
}) => {
  // A locator is looked up anew at each use, so this one keeps working after `write` has moved to
  // another page.
  const input = page.locator('.word input')
  async function write(tool: string, word: string) {
    await page.goto('/brand/tools/ai-content')
    await page.getByRole('link', { name: tool }).click()
    await input.fill(word)
    await input.press('Enter')
  }
  await world.signIn('nora')
  await write('Article generator', 'Oak boards')
  // An array here fixes the number and order of the headings as well as their text.
  await expect(page.locator('main h2')).toHaveText(['Keywords:', 'Meta Description:', 'FAQs:', 'Blog:'])
  await write('Blog optimiser', 'https://Example.com/oak')
  await expect(page.locator('main h2')).toHaveText(['Keywords:', 'Meta Description:', 'Blog:'])
  await write('Blog audit', 'https://example.com/oak')
  await expect(page.getByText('Audit of https://example.com/oak')).toBeVisible()

  // Two refusals stay within the three retries, so the third request succeeds and the thirty
  // entries appear without an error.
  await world.fault(ASK, { mode: 'refuse', times: 2 })
  await write('Content scheduler', 'linen')
  await expect(page.locator('main dd')).toHaveCount(30)
  await expectAsked(world, ASK, { tid: 1005, model_type: 'chatgpt', params: { '[ARRT_KEYWORDS]': 'linen' } })

  const before = (await world.log(ASK)).length
  await world.fault(ASK, { mode: 'refuse', message: 'The model is tired' })
  await input.press('Enter')
  await expect(page.locator('main').getByText('The model is tired')).toBeVisible()
  // The refusal now has no limit: one request and its three retries make four. The retries spent
  // on the previous search must not shorten this count.
  expect(await world.log(ASK)).toHaveLength(before + 4)
  await expect(input).toHaveValue('linen')
  // The thirty entries of the earlier search must go when the new one fails, while the word stays
  // in the box for another try.
  await expect(page.locator('main dd')).toHaveCount(0)

  await page.goto('/brand/tools/ai-content/detail/blog-other')
  await expect(page).toHaveURL(/404/)
})

test('the main user signs, makes a key that is shown once, renames and archives it, and withdraws', async ({
  page,
  world,
}) => {
  const dialog = (name: string) => page.getByRole('dialog', { name, exact: true })
  // The dialog is named as well as the button, since "Generate key" is a button in two dialogs and
  // "Archive" likewise.
  const press = (where: string, name: string) =>
    dialog(where).getByRole('button', { name, exact: true }).click()
  await world.signIn('nora')
  await page.goto(HUB)
  await button(page, 'Manage keys').click()
  await expect(dialog('Skill agreement').getByRole('button', { name: 'Sign agreement' })).toBeDisabled()
  await page.getByText('I have read this and agree').click()
  await press('Skill agreement', 'Sign agreement')

  await press('Manage keys', 'Generate key')
  await dialog('Generate key').locator('.el-select').click()
  await page.getByRole('option', { name: 'theo' }).click()
  await press('Generate key', 'Generate key')
  // No name was typed, so the request must carry one made from the chosen user's name.
  await expectAsked(world, 'tools/api_key_create', {
    user_id: 7002,
    name: "theo's key",
    scopes: ['mcp:read'],
  })
  // The key has to be read while this dialog is open. It serves twice below: the copy must equal
  // it, and the page's markup must no longer contain it.
  const key = await dialog('New key for theo').locator('code').innerText()
  await press('New key for theo', 'Close')
  await press('Manage keys', 'Copy key')
  await expect.poll(() => page.evaluate(() => navigator.clipboard.readText())).toBe(key)
  expect(await page.content()).not.toContain(key)

  await press('Manage keys', 'Rename')
  await dialog('Rename').getByLabel('Key name').fill(' Reports ')
  await press('Rename', 'Save')
  await expect(page.getByRole('cell', { name: 'Reports', exact: true })).toBeVisible()
  await press('Manage keys', 'Archive')
  await press('Archive this key?', 'Archive')
  await expect(page.locator('tr.is-archived')).toContainText('Reports')
  await dialog('Manage keys').locator('.el-dialog__headerbtn').click()

  // From here creation succeeds but returns no key, which leads to the "No key yet" dialog instead
  // of a shown key.
  await page.route(/api_key_create/, (route) => route.fulfill({ json: { code: 0, data: {} } }))
  await button(page, 'Get my key').click()
  await press('No key yet', 'Close')
  await button(page, 'Withdraw consent').click()
  await press('Withdraw your consent?', 'Withdraw consent')
  await expect(page.getByText('Not signed')).toBeVisible()
})

test('a sub-account downloads the skill, and can do no more', async ({ page, world }) => {
  await world.signIn('zoe')
  const asked = page.waitForRequest(/skill_detail/)
  await page.goto(HUB)
  // The download is awaited together with the click, so the event can't fire before anyone
  // listens.
  const [download] = await Promise.all([
    page.waitForEvent('download'),
    button(page, 'Download the skill').click(),
  ])
  expect(download.suggestedFilename()).toBe('SKILL.md')
  expect(await readFile(await download.path(), 'utf8')).toContain('name: qx-brand')
  await expect(
    page.locator('main').getByRole('button', { name: /Sign|Withdraw|Manage|Get my key/ }),
  ).toHaveCount(0)

  const headers = await (await asked).allHeaders()
  // Sends the headers of a real page request to four actions this user has no button for; the
  // server itself must answer 1003 to each.
  for (const action of ['sign_agreement', 'cancel_agreement', 'ai_key_list', 'api_key_status']) {
    const answer = await page.request.post(`/a/tools/${action}`, { headers })
    expect(await answer.json()).toMatchObject({ code: 1003 })
  }
})
