import { expect, test } from '../support/world'

/** Does what a translating browser does to each text, also to later ones. What it gives back shows them as written. */
function translate() {
  const written = new Map<HTMLElement, Text>()
  const turn = (root: Node) => {
    const walker = document.createTreeWalker(root, NodeFilter.SHOW_TEXT)
    const texts: Text[] = []
    for (let node: Node | null = walker.currentNode; node; node = walker.nextNode())
      if (
        node instanceof Text &&
        node.data.trim() &&
        !node.parentElement?.closest('font, svg, script, style')
      )
        texts.push(node)
    for (const text of texts) {
      const font = document.createElement('font')
      font.textContent = `¡${text.data.trim()}!`
      text.replaceWith(font)
      written.set(font, text)
    }
  }
  const observer = new MutationObserver((changes) => {
    for (const { addedNodes } of changes) addedNodes.forEach((node) => turn(node))
    observer.takeRecords()
  })
  turn(document.body)
  observer.observe(document.body, { childList: true, subtree: true })
  return () => {
    observer.disconnect()
    written.forEach((text, font) => font.replaceWith(text))
  }
}

test('a translated page says what is so, and can be shown as written again', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto('/partner/brands/detail?id=11842')
  const follow = (name: string) => page.getByRole('button', { name, exact: true })
  await expect(follow('Unfollow')).toBeVisible()
  const showAsWritten = await page.evaluateHandle(translate)
  await follow('¡Unfollow!').click()
  await follow('¡Follow!').click()
  await expect(follow('¡Unfollow!')).toBeVisible()
  await showAsWritten.evaluate((show) => show())
  await expect(follow('Unfollow')).toBeVisible()
  await expect(page.getByText(/^¡/)).toHaveCount(0)

  // Here something is put before a text that a translation stands for.
  await world.signIn('priya')
  await page.goto('/brand/program/product-feed')
  await expect(page.getByRole('heading', { name: 'Products (99)' })).toBeVisible()
  await page.evaluateHandle(translate)
  await page.getByRole('button', { name: 'Amazon rules' }).click()
  await page.getByRole('button', { name: 'ASINs to leave out' }).click()
  await expect(page.getByRole('textbox', { name: 'ASINs to leave out' })).toBeVisible()
})
