/*
 * Checks the formatting helpers through their common entry: money, counts and sizes, dates,
 * picture addresses and platform lists. Most cases are tables of a result and the text expected.
 * Symbol and time zone come from the brand store, while the language lives in `$i18n`, outside the
 * store.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, describe, expect, it } from 'vitest'
import { $i18n } from '../i18n/texts'
import { setRunMode } from '../runMode'
import { useBrandStore } from '../session/brandStore'
import type { BrandUserInfo } from '../session/records'
import * as format from '.'

const { getOssUrl, getSourceUrl, toThousands, toThousandsAndFixed2, toThousandsWithCurrency } = format

// A new store for each test, so a currency or zone set in one doesn't reach the next.
beforeEach(() => setActivePinia(createPinia()))

describe('money', () => {
  // These rows are worked out while the tests are being collected, before `beforeEach` has run, so
  // they hold only functions that don't read the store. With two decimals the figure is first
  // rounded to three and then cut: 1.999 stays 1.999 and gives 1.99, while 0.9996 becomes 1.000
  // and gives 1.00. The sign is chosen from the finished digits, which is why -0.4 without
  // decimals reads "$0".
  it.each([
    [toThousandsWithCurrency(1234567.5, '$', false, 'true'), '$1,234,567.50'],
    [toThousandsWithCurrency(12.999, '$'), '$12'],
    [toThousandsWithCurrency(-5, '$', true, 'auto'), '-$5'],
    [toThousandsWithCurrency(5, '$', true, 'auto'), '+$5'],
    [toThousandsWithCurrency(0, '$', true), '$0'],
    [toThousandsWithCurrency(-50, '$'), '-$50'],
    [toThousandsWithCurrency(-0.4, '$', true), '$0'],
    [toThousandsWithCurrency('1.2345', undefined, false, 'true'), '1.2345'],
    [toThousandsWithCurrency(null, '€', false, 'true'), '€0.00'],
    [toThousandsWithCurrency(0.1, '$', false, 'auto'), '$0.1'],
    [toThousandsAndFixed2(''), '0.00'],
    [toThousandsAndFixed2(0, true), '0'],
    [toThousandsAndFixed2('12.5 %'), '0.00'],
    [toThousandsAndFixed2(1234.5678), '1,234.56'],
    [toThousandsAndFixed2(1234.5678, true), '1,234.568'],
    [toThousandsAndFixed2(1.999), '1.99'],
    [toThousandsAndFixed2(0.9996), '1.00'],
    [toThousandsAndFixed2(19.989999999), '19.99'],
    [toThousandsAndFixed2(-1234.5), '-1,234.50'],
    [toThousandsAndFixed2('8,351.1'), '8,351.10'],
    [format.formatMoney(-5, '$'), '-$5.00'],
    [format.formatMoney(-0.001, '$'), '$0.00'],
  ])('%s', (text, expected) => expect(text).toBe(expected))

  // `toThousands` looks up the symbol in the store, so it needs the one made in `beforeEach`.
  it('takes the symbol of the account, and none for partners', () => {
    expect(toThousands(1200.5)).toBe('1,200.5')
    useBrandStore().accountDetails.base_currency = { symbol: '£', currency: 'GBP' }
    expect(toThousands(-1200.5)).toBe('-£1,200.5')
    expect(toThousands(1200.5, true)).toBe('1,200.5')
  })
})

// The unit is picked before rounding: 999,999 is below a million, so it is divided by 1000 and
// 999.999 rounds to "1000.0K". Durations aren't padded: 3725 seconds are 1 hour, 2 minutes and 5
// seconds, "1:2:5".
it.each([
  [format.formatBigNumber(999), 999],
  [format.formatBigNumber(undefined), 0],
  [format.formatBigNumber(-5000), -5000],
  [format.formatBigNumber('1500'), '1.5K'],
  [format.formatBigNumber(2_500_000), '2.50M'],
  [format.formatBigNumber(999_999), '1000.0K'],
  [format.formatFileSize(0), '0 Bytes'],
  [format.formatFileSize(500), '500.00Bytes'],
  [format.formatFileSize(1536), '1.50KB'],
  [format.formatFileSize(1024 ** 5), '1.00PB'],
  [format.formatTimeDuration(3725), '1:2:5'],
  [format.formatTimeDuration(65), '1:5'],
  [format.siteIdToMediumId(1234), 'QX00001234'],
  [format.siteIdToMediumId('123456789'), 'QX123456789'],
  [format.siteIdToMediumId(''), '-'],
  [format.siteIdToMediumId(undefined), '-'],
  [format.ucfirst('pRIVATE'), 'Private'],
  [['', 0, null, undefined, NaN].map(format.checkNull).join(), 'false,false,true,true,true'],
])('reads %s', (text, expected) => expect(text).toBe(expected))

describe('dates', () => {
  // 5 March 2024, 02:30 UTC: early enough that a zone west of Greenwich still shows 4 March.
  const time = Date.UTC(2024, 2, 5, 2, 30) / 1000

  it("stand in the merchant's zone and the language shown", () => {
    setRunMode('brand')
    useBrandStore().accountDetails = { merchant: { timezone: 'GMT +08:00' }, user: {} } as BrandUserInfo
    expect(format.formatMDYHI(time)).toBe('03/05/2024 10:30')
    expect(format.timeToUsFormat(String(time))).toBe('5 Mar 2024')
    // A merchant without a zone gets the store's fallback, here five hours behind UTC.
    useBrandStore().accountDetails = { merchant: {}, user: {} } as BrandUserInfo
    expect(format.formatMDYHI(time)).toBe('03/04/2024 21:30')

    // Chinese swaps the date patterns for its own order and turns hours with AM or PM into 24-hour
    // ones.
    $i18n.setLocale('zh')
    expect(format.formatTimestamp(time)).toBe('2024/03/04')
    expect(format.timeToUsFormat(time)).toBe('2024年3月4日')
    expect(format.formatMDY(time)).toBe('2024/03/04')
    expect(format.formatTime(time, 'MMM D, YYYY h:mm:ss A')).toBe('2024年3月4日 21:30:00')
    expect(format.formatTime(time, 'hh:mm A')).toBe('21:30')
    // The language outlasts the test, as `beforeEach` renews only the store.
    $i18n.setLocale('en')
  })

  it('are left out where there is none', () => {
    // What stands for "no date" depends on the helper: empty for `formatMDY` unless another text
    // is given, "-" for `timeToHour`.
    expect([format.formatMDY(0), format.formatMDY('0', '-'), format.timeToHour(null)]).toEqual(['', '-', '-'])
  })
})

it('asks the storage for pictures in twice the size shown, and leaves other hosts alone', () => {
  const stored = getSourceUrl('uploads/a.jpg')
  expect(stored).toBe(`${location.origin}/uploads/a.jpg`)
  expect(getOssUrl(stored, 120, 120)).toBe(`${stored}?x-oss-process=image/resize,w_240,h_240`)
  // A size of 0 falls back to 238 by 144, and an address that already has a query is continued
  // with "&".
  expect(getOssUrl(`${stored}?v=2`, 0, 0, true)).toBe(
    `${stored}?v=2&x-oss-process=image/resize,m_fill,w_238,h_144`,
  )
  // The first has a foreign host, the second can't be parsed as an address; both come back
  // unchanged.
  for (const other of ['https://example.com/a.jpg', 'http://[']) {
    expect(getSourceUrl(other)).toBe(other)
    expect(getOssUrl(other, 1, 1)).toBe(other)
  }
})

// Myspace isn't in `platformList` and drops out; Facebook comes before TikTok whatever the order
// of the input.
it('joins channels with their platforms, in the order people know', () => {
  const channels = [
    { platform: 'TikTok', host: 'https://t.example', fans: 2 },
    { platform: 'Myspace', host: '', fans: 0 },
    { platform: 'Facebook', host: 'https://f.example', fans: 1 },
  ]
  expect(format.filterPlatforms(channels).map(({ name, fans }) => [name, fans])).toEqual([
    ['Facebook', 1],
    ['TikTok', 2],
  ])
  // Only the platform's own fields and the address are kept here, so `fans` is gone.
  expect(format.filterPlatformsWithUrl(channels, 'platform')[0]).toEqual({
    name: 'Facebook',
    icon: 'facebook',
    order: 1,
    url: 'https://f.example',
  })
})
