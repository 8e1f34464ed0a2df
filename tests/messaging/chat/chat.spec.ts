/*
 * Plays both sides of the messages, brand and partner, through the page, and checks what reached
 * the server in the world's log. Most state lives on the server, so reloads and fresh visits show
 * what was really stored. Requests are refused or held on purpose to see what the page does
 * meanwhile, and a fake clock brings on the polls that would take a minute. Where a test asserts
 * that something did not happen, it first waits for the requests to settle, as such a check could
 * pass too early.
 */
import type { Page } from '@playwright/test'
import { type TestWorld, expect, test } from '../../support/world'
import { choose, file } from '../support'

const editor = (page: Page) => page.getByRole('textbox', { name: 'Message', exact: true })
const talk = (page: Page) => page.getByRole('region', { name: 'Conversation', exact: true })
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const row = (page: Page, name: string) => page.locator('.chat-row', { hasText: name })
const drawer = (page: Page) => page.getByRole('complementary', { name: 'Messages' })

/** A rise of the unread count fetches everything anew, whenever its poll comes: here no count ever does. */
async function signInWithoutNews(world: TestWorld) {
  // No number of times is given, unlike the single refusals elsewhere, so the count stays refused
  // for the rest of the test.
  await world.fault('message/stats', { mode: 'refuse' })
  await world.signIn('nora')
}

test('a brand writes with a picture and a file, and the partner answers with a quick reply', async ({
  page,
  world,
  context,
}) => {
  await world.signIn('ida')
  const ida = await context.newPage()
  // The clock must be replaced before the page loads, so that the page's own timers run on it and
  // can be moved forward later.
  await ida.clock.install()
  await ida.goto('/partner/chat')
  // The list has to be there before the message is sent, so that the new unread row comes from the
  // poll and not from the first load.
  await expect(ida.locator('.chat-row')).toHaveCount(20)

  await world.signIn('nora')
  await page.goto('/brand/message')
  await page.getByRole('button', { name: /^Messages/ }).click()
  await button(page, 'New message').click()
  await page.getByPlaceholder('Search partners').fill('Slow Kitchen')
  await page.getByRole('dialog').getByRole('button', { name: 'The Slow Kitchen' }).click()
  await button(page, 'Text colour').click()
  await page.getByRole('menuitem', { name: 'Default' }).click()
  // Picking a colour must hand the focus back to the editor.
  await expect(editor(page)).toBeFocused()
  await button(page, 'Bold').click()
  // Real key presses take on the Bold that was just switched on; the strong element checked after
  // sending depends on it.
  await editor(page).pressSequentially('Hello')
  // A drop needs a live DataTransfer from the page itself, so it is built there and passed on as a
  // handle. The picture comes from the sandbox's own files.
  const dataTransfer = await page.evaluateHandle(async () => {
    const transfer = new DataTransfer()
    const picture = await (await fetch('/sandbox/files/banner-home.png')).blob()
    transfer.items.add(new File([picture], 'home.png', { type: 'image/png' }))
    return transfer
  })
  await editor(page).dispatchEvent('drop', { dataTransfer })
  // An image with a source shows that the drop was taken in, before the next attachment is added.
  await expect(editor(page).locator('img[src]')).toBeVisible()
  await choose(button(page, 'Attach a file'), file('terms.pdf', 'The terms'))
  await expect(editor(page)).toContainText('terms.pdf')
  await editor(page).press('Enter')
  await expect(talk(page).locator('strong').first()).toContainText('Hello')
  await expect(editor(page)).toHaveText('')
  expect((await world.log('chat/send_to_partner'))[0]!.input.message).toMatch(
    /<a data-w-e-type="attachment" data-w-e-is-void data-w-e-is-inline href="[^"]+" target="_blank" download="terms.pdf">terms.pdf<\/a>/,
  )

  // Sixty seconds pass at once on the partner's page, which sets off its poll of the unread count.
  await ida.clock.fastForward(60_000)
  const count = ida
    .getByRole('banner')
    .getByRole('button', { name: /^Messages/ })
    .locator('.qx-count')
  await expect(count).toHaveText('1')
  await ida.locator('.chat-row.is-unread').click()
  await expect(count).toBeHidden()
  const address = await talk(ida).getByRole('link', { name: 'terms.pdf' }).getAttribute('href')
  // Fetched with the partner's cookies, the file must give back the very text that the brand
  // attached.
  expect(await (await ida.request.get(address!)).text()).toBe('The terms')
  await talk(ida).locator('.chat-msg-text img').click()
  await expect(ida.locator('.el-image-viewer__img')).toHaveAttribute('src', /home\.png$/)
  await ida.keyboard.press('Escape')

  await button(ida, 'Quick replies').click()
  await ida.getByRole('menuitem', { name: 'Manage templates' }).click()
  await button(ida, 'Create a template').click()
  await ida.getByRole('textbox', { name: 'Title' }).fill('Yes')
  await ida.getByRole('textbox', { name: 'Template' }).fill('Count me in')
  await button(ida, 'Create').click()
  await expect(ida.getByRole('cell', { name: 'Count me in' })).toBeVisible()
  await ida.goBack()
  await button(ida, 'Quick replies').click()
  await ida.getByRole('menuitem', { name: 'Yes' }).click()
  await button(ida, 'Send').click()
  await expect(talk(ida)).toContainText('Count me in')
  // The brand's page runs on real time, so a reload brings the reply without waiting for a poll.
  await page.reload()
  // With an array the texts must be found in this order: the automatic greeting, then the quick
  // reply.
  await expect(talk(page).locator('.chat-message:not(.is-mine)')).toContainText([
    'I answer within',
    'Count me in',
  ])
})

test('what is marked unread stays so, and an address opens its conversation once', async ({
  page,
  world,
}) => {
  await world.signIn('ida')
  await page.clock.install()
  await page.goto('/partner/chat')
  const first = page.locator('.chat-row').first()
  await first.click()
  await expect(talk(page)).toBeVisible()
  const address = page.url()
  // Opening a conversation sends requests of its own. They finish first, so that none of them can
  // undo the mark set next.
  await world.settled()
  await first.getByRole('button', { name: /^Actions/ }).click()
  await page.getByRole('menuitem', { name: 'Mark as unread' }).click()
  await expect(talk(page)).toBeHidden()
  // The poll now reports one unread conversation. The open page must not answer that by reading
  // the conversation again, so both the count and the row stay unread.
  await page.clock.fastForward(60_000)
  const count = page
    .getByRole('banner')
    .getByRole('button', { name: /^Messages/ })
    .locator('.qx-count')
  await expect(count).toHaveText('1')
  await world.settled()
  await expect(page.locator('.chat-row.is-unread')).toHaveCount(1)

  // Clearing the log leaves just the calls of the visit below to be counted.
  await world.clearLog()
  await page.goto(address)
  await expect(talk(page)).toBeVisible()
  await world.settled()
  await expect(count).toBeHidden()
  // One call, although the address and the list could each have opened the conversation.
  expect(await world.log('chat/chat_message_list')).toHaveLength(1)
})

test('reading some of the unread conversations hides none of the others', async ({ page, world }) => {
  await signInWithoutNews(world)
  // Twenty-five is more than the first load of twenty rows, so the last five come by scrolling.
  // The marks are set by direct requests to save time.
  for (let id = 1; id <= 25; id++)
    await page.request.post('/api_admin.php?a=chat/mark_unread&HTTP_RUNNING_MODE=brand', {
      form: { chat_id: id },
    })
  await page.goto('/brand/message?modal=msg')
  await button(page, 'Unread').click()
  const rows = page.locator('.chat-row')
  // Reading two leaves 23 unread on the server. A second load that skipped twenty of those would
  // bring three, ending at 23 rows instead of 25.
  for (const place of [0, 1]) {
    await rows.nth(place).click()
    await expect(talk(page)).toBeVisible()
    await drawer(page).getByRole('button', { name: 'Back' }).click()
  }
  await world.settled()
  // Each try scrolls before it counts, so the poll itself drives the loading of further rows.
  const scroll = async () => {
    await rows.last().scrollIntoViewIfNeeded()
    return rows.count()
  }
  await expect.poll(scroll, { intervals: [50] }).toBe(25)
})

test('a message with a subject stands in the open conversation at once', async ({ page, world }) => {
  await signInWithoutNews(world)
  await page.goto('/brand/message?modal=chat&chatuid=40318')
  await button(page, 'Other ways to send').click()
  await page.getByRole('menuitem').click()
  const dialog = page.getByRole('dialog')
  await dialog.getByRole('textbox', { name: 'Subject' }).fill('About the lamp')
  await dialog.getByRole('textbox', { name: 'Text' }).fill('It is here')
  // The editor behind the dialog has a Send of its own; the dialog's comes last.
  await button(page, 'Send').last().click()
  await expect(talk(page)).toContainText('About the lamp')
})

test('a long conversation grows upwards without a jump, and the list keeps what was set', async ({
  page,
  world,
}) => {
  await signInWithoutNews(world)
  await page.goto('/brand/message?modal=chat&chatuid=40318')
  const notes = talk(page).locator('.chat-msg-text')
  // It loads by itself, and takes its room from the messages.
  await expect(drawer(page).getByText('Channels of this partner')).toBeVisible()
  // The notes are numbered up to 2000. With 20 shown the oldest is 1981, with 40 it is 1961, and
  // the second round ends at 60.
  for (const shown of [20, 40]) {
    await expect(notes).toHaveCount(shown)
    // Held before the scroll, the request for older messages stays unanswered while the place of
    // the top note is measured.
    const older = await world.hold('chat/chat_message_list')
    const scrollUp = () =>
      talk(page).evaluate((box) => {
        // The box scrolls from its bottom, so the oldest end lies at negative values, and the
        // browser clamps this one to the limit. The event is sent by hand because a second scroll
        // to the same place would fire none.
        box.scrollTop = -box.scrollHeight
        box.dispatchEvent(new Event('scroll'))
      })
    await scrollUp()
    await older.arrived()
    // A second scroll during the wait must not ask for the same messages again; the count of three
    // calls after the loop would show it.
    await scrollUp()
    const top = talk(page).getByText(`Note ${2001 - shown} on`)
    const before = await top.boundingBox()
    await older.release()
    await expect(notes).toHaveCount(shown + 20)
    // Zero digits allow a difference of less than half a pixel.
    expect((await top.boundingBox())!.y).toBeCloseTo(before!.y, 0)
  }
  // The first load and one for each round.
  expect(await world.log('chat/chat_message_list')).toHaveLength(3)

  await drawer(page).getByRole('button', { name: 'Back' }).click()
  await row(page, 'Marta')
    .getByRole('button', { name: /^Actions/ })
    .click()
  await page.getByRole('menuitem', { name: 'Pin', exact: true }).click()
  await expect(row(page, 'Marta').getByLabel('Pinned')).toBeVisible()
  await row(page, 'Thrift Pilot')
    .getByRole('button', { name: /^Actions/ })
    .click()
  await page.getByRole('menuitem', { name: 'Mark as unread' }).click()
  await expect(row(page, 'Thrift Pilot').getByLabel('Unread')).toBeVisible()
  // The pin and the mark must come back from what was stored, not from the state of the page.
  await page.reload()
  await expect(row(page, 'Marta').getByLabel('Pinned')).toBeVisible()
  await expect(row(page, 'Thrift Pilot').getByLabel('Unread')).toBeVisible()
  await expect(row(page, 'Photos & links').first()).toBeVisible()

  await world.settled()
  // The refusal falls on the next load of the list, which scrolling to the last row sets off.
  // Trying again must then bring the list to at least forty rows.
  await world.fault('chat/chat_list', { mode: 'refuse', message: 'Busy', times: 1 })
  await page.locator('.chat-row').last().scrollIntoViewIfNeeded()
  await drawer(page).getByRole('button', { name: 'Try again' }).click()
  await expect(page.locator('.chat-row').nth(39)).toBeAttached()

  await drawer(page).getByRole('textbox', { name: 'Search' }).fill('marta')
  await page.keyboard.press('Enter')
  await expect(page.locator('.chat-row')).toHaveCount(1)
  await row(page, 'Marta').click()
  // The text of the link is shown, but its address has been taken away.
  await expect(talk(page).getByText('My copy')).not.toHaveAttribute('href')
  await world.settled()
  // A script in the conversation would have set this title. A check for absence passes at once,
  // hence the wait before it.
  await expect(page).not.toHaveTitle('Taken over')

  await drawer(page).getByRole('button', { name: 'Back' }).click()
  await button(page, 'Filter').click()
  await drawer(page).getByPlaceholder('Start date').fill('2020-01-01 00:00:00')
  await drawer(page).getByPlaceholder('End date').fill('2020-01-02 23:59:59')
  await page.keyboard.press('Enter')
  await expect(page.getByText('No conversation matches')).toBeVisible()
  // The dates are added to the search and don't replace it: the last request still carries the
  // keyword.
  expect((await world.log('chat/chat_list')).at(-1)!.input).toMatchObject({
    keywords: 'marta',
    start_time: '2020-01-01 00:00:00',
    end_time: '2020-01-02 23:59:59',
  })
})

test('feedback on a draft goes to its partner alone, and a refused text stays', async ({ page, world }) => {
  const withDraft =
    '/brand/message?modal=chat&chatuid=51176&draft_id=7&task_id=3&proposal_id=9&url=https://a.example'
  await signInWithoutNews(world)
  await page.goto(withDraft)
  // Text typed and then deleted may leave empty markup behind in the editor, which must still
  // count as no message.
  await editor(page).fill('Deleted')
  await editor(page).press('ControlOrMeta+a')
  await editor(page).press('Backspace')
  await editor(page).press('Enter')
  await expect(page.getByText('Write a message first')).toBeVisible()
  // Eleven megabytes are over the limit of ten, and the page turns the file down before any
  // upload, as the empty log shows.
  await choose(button(page, 'Attach a file'), file('large.pdf', Buffer.alloc(11 * 1024 * 1024)))
  await expect(page.getByText('larger than 10 MB')).toBeVisible()
  expect(await world.log('common/uploadFile')).toEqual([])

  await editor(page).fill('Brighter, please')
  // The refused text stays in the editor, so the next Send needs no typing.
  await world.fault('chat/send_to_partner', { mode: 'refuse', message: 'Not today', times: 1 })
  await button(page, 'Send').click()
  await expect(page.getByText('Not today')).toBeVisible()
  const sending = await world.hold('chat/send_to_partner')
  // Three attempts fall into the time of one held request, and one message may come of them.
  await button(page, 'Send').dblclick()
  await editor(page).press('Enter')
  await sending.release()
  await expect(talk(page).getByText('Brighter, please')).toHaveCount(1)
  // With the draft gone from the address, what is written next is an ordinary message.
  await expect(page).not.toHaveURL(/draft_id/)

  await page.goto(withDraft)
  await expect(editor(page)).toHaveText('')
  // Left unsent on purpose: it must not show up in the other conversation, and must be back when
  // this one is opened again at the end.
  await editor(page).fill('For Marta')
  await drawer(page).getByRole('button', { name: 'Back' }).click()
  await row(page, 'Thrift Pilot').click()
  await expect(editor(page)).toHaveText('')
  await editor(page).fill('For Omar')
  await editor(page).press('Enter')
  await expect(talk(page)).toContainText('For Omar')
  const feedback = {
    uid: '51176',
    message: '<p>Brighter, please</p>',
    influencer_campaign_draft_id: '7',
    title: 'Feedback on draft for task 3 (Proposal ID: 9)',
  }
  const sent = (await world.log('chat/send_to_partner')).map(({ input }) => input)
  // Feedback appears twice because the refused attempt is logged too. The last message has no
  // draft or title, and toEqual would reject either.
  expect(sent).toEqual([feedback, feedback, { uid: '40318', message: '<p>For Omar</p>' }])
  await page.goto(withDraft)
  await expect(editor(page)).toHaveText('For Marta')

  // A click outside the drawer closes it and clears its part of the address.
  await page.getByRole('heading', { name: 'Requests and notices' }).click()
  await expect(drawer(page)).toBeHidden()
  await expect(page).toHaveURL(/\/brand\/message$/)
})

test('a restricted partner writes to her one brand only', async ({ page, world }) => {
  await world.signIn('petra')
  await page.goto('/partner/chat?chatuid=61843')
  await editor(page).fill('Hello')
  await button(page, 'Send').click()
  await expect(page.getByRole('alert')).toContainText('cannot do this')
  await button(page, 'New message').click()
  await page.getByRole('dialog').getByRole('button', { name: 'Hollin & Rye' }).click()
  // What was written to the first brand must not follow into the second.
  await expect(editor(page)).toHaveText('')
  await editor(page).fill('Good morning')
  await editor(page).press('Enter')
  await expect(row(page, 'Good morning')).toBeVisible()
  // One sending is logged, to the brand she may write to; the attempt at 61843 is not among them.
  expect(await world.log('chat/send_to_brand')).toMatchObject([{ input: { m_id: '61842', uid: '61842' } }])
})

test('the inbox takes plain text, and its list is found as it was left @phone', async ({ page, world }) => {
  await signInWithoutNews(world)
  await page.goto('/brand/message')
  await page.getByRole('link', { name: /Messages/ }).click()
  await row(page, 'Marta').click()
  await expect(page.getByRole('heading', { name: 'Marta Oyelaran (ID: 51176)' })).toBeVisible()
  await talk(page).getByText('terms.pdf').click()
  await expect(page.getByText('Open this file on a computer')).toBeVisible()
  await button(page, 'Back').click()

  await world.settled()
  // This names a place in the list, not a conversation, so it holds whichever partner stands there
  // after the visit.
  const far = page.locator('.chat-row').nth(14)
  await far.evaluate((element) => element.scrollIntoView({ block: 'center' }))
  // The place is taken after the requests have settled, since rows still arriving could move it.
  const place = await far.boundingBox()
  await far.click()
  await editor(page).fill('1 < 2\nand more')
  await button(page, 'Send').click()
  await expect(talk(page)).toContainText('1 < 2')
  await expect(editor(page)).toHaveValue('')
  // The phone's editor holds plain text, so the less-than sign is escaped and the newline becomes
  // a line break on sending.
  expect(await world.log('chat/send_to_partner')).toMatchObject([
    { input: { message: '1 &lt; 2<br>and more' } },
  ])
  await button(page, 'Back').click()
  await expect(far).toBeVisible()
  expect(await far.boundingBox()).toEqual(place)
})
