import type { Guidelines } from '../records'

/** Emptied terms are left out, which clears them; emptied dos and don'ts are sent as they are. */
export const guidelinesOf = ({
  dos,
  donts,
  terms_and_conditions,
  terms_and_conditions_file,
}: Guidelines): Guidelines => ({
  dos: dos ?? undefined,
  donts: donts ?? undefined,
  terms_and_conditions: terms_and_conditions || undefined,
  terms_and_conditions_file: terms_and_conditions_file || undefined,
})
