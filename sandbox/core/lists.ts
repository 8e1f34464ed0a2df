/** The lists of the common configuration; other records refer to them by id or code. */
const currency = (id: number, simple_name: string, sign: string) => ({ id, simple_name, sign })
/**
 * Ids do not follow the order here: the dollar stands first with id 2. MIX has no sign, so
 * `moneyText(5, 'MIX')` gives a bare "5.00".
 */
export const currencies = [
  currency(2, 'USD', '$'),
  currency(1, 'EUR', '€'),
  currency(3, 'GBP', '£'),
  currency(4, 'CAD', 'C$'),
  currency(5, 'AUD', 'A$'),
  currency(6, 'CNY', '¥'),
  currency(7, 'JPY', 'JP¥'),
  currency(8, 'THB', '฿'),
  currency(9, 'MIX', ''),
]

const area = (id: number, code: string, name_en: string) => ({ id, code, name_en })
/**
 * Countries name their area by `code`, not by `id`, so a code changed here must change in
 * `countries` too.
 */
export const areas = [
  area(901, 'NA', 'North America'),
  area(902, 'EU', 'Europe'),
  area(903, 'AS', 'Asia'),
  area(904, 'OC', 'Oceania'),
  area(905, 'SA', 'South America'),
  area(906, 'AF', 'Africa'),
]

const country = (id: number, code: string, name_en: string, continent: string) => ({
  id,
  code,
  name: name_en,
  name_en,
  continent,
})
/**
 * The United Kingdom is GB, and `detailing` turns the marketplace UK into GB to match. Ids count
 * as well: `customer_reach` [1, 4] means the United States and Canada.
 */
export const countries = [
  country(1, 'US', 'United States', 'NA'),
  country(2, 'CN', 'China', 'AS'),
  country(3, 'GB', 'United Kingdom', 'EU'),
  country(4, 'CA', 'Canada', 'NA'),
  country(5, 'AU', 'Australia', 'OC'),
  country(6, 'DE', 'Germany', 'EU'),
  country(7, 'FR', 'France', 'EU'),
  country(8, 'IT', 'Italy', 'EU'),
  country(9, 'ES', 'Spain', 'EU'),
  country(10, 'NL', 'Netherlands', 'EU'),
  country(11, 'SE', 'Sweden', 'EU'),
  country(12, 'IE', 'Ireland', 'EU'),
  country(13, 'JP', 'Japan', 'AS'),
  country(14, 'TH', 'Thailand', 'AS'),
  country(15, 'VN', 'Vietnam', 'AS'),
  country(16, 'ID', 'Indonesia', 'AS'),
  country(17, 'MY', 'Malaysia', 'AS'),
  country(18, 'PH', 'Philippines', 'AS'),
  country(19, 'SG', 'Singapore', 'AS'),
  country(20, 'IN', 'India', 'AS'),
  country(21, 'MX', 'Mexico', 'NA'),
  country(22, 'BR', 'Brazil', 'SA'),
  country(23, 'NZ', 'New Zealand', 'OC'),
  country(24, 'ZA', 'South Africa', 'AF'),
]

/**
 * Ids come from the positions here, so a new group or child belongs at the end of its list. One
 * put in between renumbers those after it, and "100,200" in a channel's `c_category_ids` would
 * then mean other groups.
 */
const tree: [string, string[]][] = [
  ['Home & garden', ['Kitchen & dining', 'Furniture', 'Bedding', 'Gardening', 'Lighting']],
  ['Food & drink', ['Coffee & tea', 'Snacks', 'Baking']],
  ['Beauty', ['Skincare', 'Hair care', 'Make-up', 'Fragrance']],
  ['Electronics', ['Audio', 'Phones & accessories', 'Computers', 'Smart home']],
  ['Fashion', ['Women', 'Men', 'Shoes', 'Jewellery & watches']],
  ['Sports & outdoors', ['Camping & hiking', 'Cycling', 'Fitness']],
  ['Health', ['Vitamins', 'Eyewear', 'Personal care']],
  ['Pets', ['Dogs', 'Cats']],
  ['Toys & children', ['Toys & games', 'Baby care']],
  ['Office', ['Stationery', 'Desks & chairs']],
]

/** Two levels; the first has ids 100, 200, …, its children 101, 102, … */
export const categories = tree.map(([en_title, children], index) => {
  const id = (index + 1) * 100
  // A `pid` of 0 marks the top level; a child names its parent in both `pid` and `m_pid`.
  // `all_num` is worked out from the position, so it stays the same on each run: the sixth group,
  // at index 5, gets 40 + 185 % 160 = 65.
  return {
    id,
    m_id: id,
    pid: 0,
    name: en_title,
    en_title,
    all_num: 40 + ((index * 37) % 160),
    children: children.map((title, nth) => ({
      id: id + nth + 1,
      m_pid: id,
      pid: id,
      name: title,
      en_title: title,
      all_num: 5 + ((index * 13 + nth * 7) % 40),
      children: [],
    })),
  }
})

const method = (id: number, en_title: string, title: string) => ({ id, en_title, title })
export const promotionMethods = [
  method(1, 'Content', '内容'),
  method(2, 'Coupons', '优惠券'),
  method(3, 'Cashback', '返现'),
  method(4, 'Deals', '折扣'),
  method(5, 'Newsletter', '邮件通讯'),
  method(6, 'Social media', '社交媒体'),
  method(7, 'Comparison', '比价'),
  method(8, 'Sub-network', '子联盟'),
]

/**
 * The code must be in the list. The `!` checks nothing at run time: another code gives undefined,
 * and `moneyText` then throws on `.sign`.
 */
export const currencyOf = (code: string) => currencies.find(({ simple_name }) => simple_name === code)!

/**
 * Dollars for one unit. `convert` goes through dollars: 100 EUR are 108 USD, and 108 / 1.27 is
 * about 85.04 GBP. A code without a rate here counts as dollars, without an error.
 */
const dollarsFor: Record<string, number> = {
  EUR: 1.08,
  GBP: 1.27,
  CAD: 0.73,
  AUD: 0.66,
  CNY: 0.14,
  JPY: 0.0067,
  THB: 0.028,
}

/** An amount in another currency, not rounded. "MIX" counts as dollars. */
export const convert = (amount: number, from: string, to = 'USD') =>
  (amount * (dollarsFor[from] ?? 1)) / (dollarsFor[to] ?? 1)

/** Such as "$1,234.50", for amounts that the server writes. */
export const moneyText = (amount: number, code: string) =>
  currencyOf(code).sign +
  amount.toLocaleString('en-US', { minimumFractionDigits: 2, maximumFractionDigits: 2 })
