import type { ToolKey } from '@/shared/editor'

/** What messages and quick replies are written without; pictures are dropped in. */
export const excludeKeys: ToolKey[] = [
  'insertTable',
  'insertLink',
  'group-image',
  'codeBlock',
  'divider',
  'undo',
  'redo',
]
