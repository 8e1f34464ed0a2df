import { afterEach, expect, it, vi } from 'vitest'
import { native } from './native'
import { downFile } from './saveFile'

afterEach(() => delete native.shareFile)

it("downloads a file where the phone's share sheet fails", async () => {
  const saved: string[] = []
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (this: HTMLAnchorElement) {
    saved.push(this.download)
  })
  native.shareFile = vi.fn().mockResolvedValue(undefined)
  await downFile('shared.csv', 'a,b', 'text/csv')
  expect(saved).toEqual([])

  native.shareFile = vi.fn().mockRejectedValue(new Error('no room'))
  await downFile('orders.csv', 'a,b', 'text/csv')
  expect(saved).toEqual(['orders.csv'])
})
