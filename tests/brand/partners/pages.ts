import type { Samples } from '../../support/samples'

export const brand: Samples = { publisher_detail: { params: { id: '70384' } } }
