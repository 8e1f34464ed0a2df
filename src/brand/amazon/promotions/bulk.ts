/*
 * Builds the form that sends a spreadsheet for one storefront, while the caller supplies the
 * wording, the request and what happens afterwards. The storefronts may arrive after the form is
 * made, so a watcher fills in the first of them.
 */
import { watch } from 'vue'
import type { Answer } from '@/core/api'
import type { Id } from '@/core/session/records'
import { toast } from '@/core/toast'
import { required } from '@/shared/forms/problems'
import { useForm } from '@/shared/forms/useForm'
import type { HeldFile } from '@/shared/upload/SingleFileUpload.vue'
import type { Storefronts } from './storefronts'
import { t } from '../texts'

export interface BulkFile extends HeldFile {
  amazon_shop_id: Id
}

interface Options {
  /** What is said while the storefront or the file is missing. */
  missing: () => { storefront: string; file: string }
  send: (file: BulkFile) => Promise<Answer<unknown>>
  done: () => void
}

/** A spreadsheet for one storefront, the first at the start. */
export function useBulkForm({ all }: Storefronts, { missing, send, done }: Options) {
  const form = useForm(
    { amazon_shop_id: null as Id | null, file: {} as HeldFile, isUploading: false },
    {
      checkOn: 'submit',
      rules: ({ amazon_shop_id, file }) => ({
        amazon_shop_id: required(amazon_shop_id, missing().storefront),
        file: required(file.asin_file, missing().file),
      }),
      // The assertion relies on the rule above, which asks for a storefront before sending.
      send: ({ amazon_shop_id, file }) => send({ amazon_shop_id: amazon_shop_id!, ...file }),
      done() {
        toast.success(t('PROMOTIONS_FILE_SENT'))
        done()
      },
    },
  )
  // A storefront already chosen stays, because `??` then skips the preset. Running at once covers
  // a list that is there from the start.
  watch(
    all,
    ([first]) => form.values.amazon_shop_id ?? form.preset({ amazon_shop_id: first?.amazon_shop_id ?? null }),
    { immediate: true },
  )
  return form
}
