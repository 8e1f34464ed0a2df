/*
 * Runs one form from its first values to the request. Sending stores the pictures first and stops
 * if that fails, then creates or modifies the creative. Pictures that leave the form, or are still
 * held when the scope ends, are released, so call it inside an effect scope.
 */
import { onScopeDispose, watch } from 'vue'
import { useForm } from '@/shared/forms/useForm'
import { type BrandType, type Creative, createCreative, modifyCreative } from './creatives.api'
import { type Draft, copyOf, draftOf, draftProblems, fieldsOf } from './draft'
import type { Kind } from './kinds'
import { type Picture, releasePicture, storePictures } from './pictures'

export interface Subject {
  /** Edited or, with `isCopy`, copied. */
  creative?: Creative
  isCopy?: boolean
}

/** One opening of the form that adds, copies and edits. */
export function useCreativeForm(
  kind: Kind,
  brand_type: BrandType | undefined,
  { creative, isCopy }: Subject,
  done: () => void,
) {
  const edited = isCopy ? undefined : creative
  const purpose = { kind, isNew: !edited, isAmazon: brand_type === '2' }

  const form = useForm<Draft>(creative && isCopy ? copyOf(creative) : draftOf(creative), {
    rules: (draft) => draftProblems(draft, purpose),
    checkOn: 'submit',
    toasts: 'error',
    async send() {
      // fieldsOf reads the url that this step gives to a picked picture, so it can't run earlier.
      // A picture that the server refuses is dropped from the form.
      const stored = await storePictures(held(), drop)
      if (!stored.ok) return stored
      const fields = fieldsOf(form.values, purpose)
      return edited
        ? modifyCreative({ ...fields, id: edited.id })
        : createCreative({ ...fields, type: kind, brand_type })
    },
    done,
  })

  // Leaves out a coupon's empty places. The result is a new array, which lets the watcher below
  // compare what was held with what is.
  const held = (): Picture[] => form.values.pictures.filter((picture) => picture !== undefined)

  /** A coupon's other picture keeps its place. */
  function drop(picture: Picture) {
    const { pictures } = form.values
    const place = pictures.indexOf(picture)
    if (kind === 'COUPON') pictures[place] = undefined
    else pictures.splice(place, 1)
  }

  watch(held, (now, before) => before.filter((one) => !now.includes(one)).forEach(releasePicture))
  onScopeDispose(() => held().forEach(releasePicture))

  return { form, edited, purpose }
}

export type CreativeFormState = ReturnType<typeof useCreativeForm>['form']
