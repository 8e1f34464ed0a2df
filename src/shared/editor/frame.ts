/** One for each button of the toolbar, in its order. */
// prettier-ignore
export const toolKeys = [
  'uploadAttachment', 'textStyle', 'textStyle', 'textStyle', 'textStyle', 'textStyle', 'textStyle', 'textStyle', 'list',
  'list', 'justify', 'color', 'color', 'fontFamily', 'fontSize', 'lineHeight', 'insertLink', 'group-image', 'insertTable',
  'codeBlock', 'divider', 'undo', 'redo',
] as const
export type ToolKey = (typeof toolKeys)[number]

/** What decides about the editor's size. */
export interface FrameProps {
  height?: number
  /** Grows with its text, from `minHeight` on. */
  autoHeight?: boolean
  minHeight?: number
  excludeKeys?: ToolKey[]
  /** Has the tool that attaches a file. */
  attachments?: boolean
}

export const keysOf = ({ excludeKeys = [], attachments }: FrameProps) =>
  toolKeys.filter((key) => !excludeKeys.includes(key) && (attachments || key !== 'uploadAttachment'))

export const heightOf = ({ height = 500, autoHeight, minHeight = 200 }: FrameProps) =>
  autoHeight ? { minHeight: `${minHeight}px` } : { height: `${height}px` }
