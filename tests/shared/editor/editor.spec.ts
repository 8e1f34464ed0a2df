/*
 * Checks the HTML that the editor stores against what is done in its text box. One test adds a
 * link and a table through the toolbar, the other pastes a picture and follows its upload. Both
 * compare the text box with the field that shows the stored HTML, since the two may differ while
 * an upload is running.
 */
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

  // Puts the caret behind the existing letter, so the link is added there and the sample content
  // stays as it was.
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

test('a picture that Safari pastes within a text is uploaded, and leaves with its text if it is refused', async ({
  page,
  world,
}) => {
  await world.signIn('nora')
  await page.goto('/brand/widgets?only=Editor')
  const text = page.getByRole('textbox', { name: 'Letter' })
  const stored = page.getByLabel('Stored HTML')
  // Runs in the browser, because the blob address has to belong to the page itself. The event is
  // cancelable so that a handler can take over the paste, and it bubbles to reach listeners
  // further up.
  const paste = (word: string) =>
    text.evaluate(async (box, before) => {
      const picture = await (await fetch('/favicon1.png')).blob()
      const clipboardData = new DataTransfer()
      clipboardData.setData('text/plain', before)
      clipboardData.setData('text/html', `<p>${before} <img src="${URL.createObjectURL(picture)}"> after</p>`)
      box.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }))
    }, word)

  // Holding the upload keeps the state in between open to checks: the text is stored already, but
  // the temporary blob address must not be.
  const upload = await world.hold('common/uploadFile')
  await paste('Before')
  await upload.arrived()
  await expect(stored).toContainText('Before')
  await expect(stored).not.toContainText('blob:')
  await upload.release()
  // The address must start with http right after the quote, so a src of blob:http… would not
  // match.
  await expect(stored).toContainText(/Before <img [^>]*src="http[^>]+> after/)

  await world.fault('common/uploadFile', { mode: 'refuse', message: 'Too many pictures' })
  await paste('Then')
  await expect(page.getByText('Too many pictures')).toBeVisible()
  // Allows one or more blanks where the refused picture stood, but no tag.
  await expect(stored).toContainText(/Then +after/)
})
