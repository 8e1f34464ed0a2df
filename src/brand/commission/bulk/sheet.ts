/*
 * Checks a chosen file before it is uploaded, and words its size for display.
 */
import { MEGABYTE } from '@/shared/upload/sizes'
import { t } from './texts'

const KB = 1024

export function sheetProblem({ name, size }: Pick<File, 'name' | 'size'>) {
  if (!name.endsWith('.xlsx')) return t('COMMISSION_BULK_KEY16')
  // Exactly 5 MB is refused too.
  if (size >= 5 * MEGABYTE) return t('COMMISSION_BULK_KEY17')
}

/**
 * 1023 gives "1023 B", 1536 gives "1.5 KB".
 */
export const formatFileSize = (size: number) =>
  size < KB
    ? `${size} B`
    : size < MEGABYTE
      ? `${(size / KB).toFixed(1)} KB`
      : `${(size / MEGABYTE).toFixed(1)} MB`
