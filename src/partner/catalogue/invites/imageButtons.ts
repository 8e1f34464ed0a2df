import { t } from './texts'

/** Pictures in a brand's message open on demand: a button with the picture's address stands for each. */
export const withImageButtons = (html: string | null | undefined) =>
  (html ?? '').replace(
    /<img\s(?:[^<>]*\s)?src\s*=\s*(?:"([^"<>]*)"|'([^'<>]*)')[^<>]*>/g,
    (_, quoted?: string, single?: string) =>
      `<span class="image-button" data-src="${quoted ?? single!.replaceAll('"', '&quot;')}">${t('VIEW_IMAGE')}</span>`,
  )
