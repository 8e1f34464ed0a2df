import type { CommonConfig, Country } from './records'

/** What both stores read from the common configuration; empty until it has come. */
export const commonConfigGetters = {
  countries: (state: { commonConfig: CommonConfig }) => state.commonConfig.countries ?? [],
  currencies: (state: { commonConfig: CommonConfig }) => state.commonConfig.currencies ?? [],
  countryMap: (state: { commonConfig: CommonConfig }): Record<string, Country> =>
    Object.fromEntries((state.commonConfig.countries ?? []).map((country) => [country.id, country])),
}
