import type { CommonConfig, Country } from './records'

/** No page is shown before the account is known: say early that it doesn't come. */
export const ACCOUNT_TIMEOUT_MS = 20_000

/** What both stores read from the common configuration; empty until it has come. */
export const commonConfigGetters = {
  countries: (state: { commonConfig: CommonConfig }) => state.commonConfig.countries ?? [],
  currencies: (state: { commonConfig: CommonConfig }) => state.commonConfig.currencies ?? [],
  countryMap: (state: { commonConfig: CommonConfig }): Record<string, Country> =>
    Object.fromEntries((state.commonConfig.countries ?? []).map((country) => [country.id, country])),
}
