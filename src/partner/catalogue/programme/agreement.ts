import type { BrandProgramRecord } from '../records'

/** Some brands have none to read. */
export const hasAgreement = (
  brand: Pick<BrandProgramRecord, 'program_agreement' | 'program_agreement_file_name'> | undefined,
) => Boolean(brand?.program_agreement || brand?.program_agreement_file_name)
