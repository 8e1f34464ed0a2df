import { t } from './texts'

const KB = 1024
const MB = KB * KB

export function sheetProblem({ name, size }: Pick<File, 'name' | 'size'>) {
  if (!name.endsWith('.xlsx')) return t('COMMISSION_BULK_KEY16')
  if (size >= 5 * MB) return t('COMMISSION_BULK_KEY17')
}

export const formatFileSize = (size: number) =>
  size < KB ? `${size} B` : size < MB ? `${(size / KB).toFixed(1)} KB` : `${(size / MB).toFixed(1)} MB`
