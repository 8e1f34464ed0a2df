import {
  ALargeSmall,
  Baseline,
  Bold,
  CaseSensitive,
  Heading,
  Highlighter,
  Image,
  Italic,
  Link,
  List,
  ListOrdered,
  Minus,
  Paperclip,
  Quote,
  Redo2,
  RemoveFormatting,
  SquareCode,
  Strikethrough,
  Table,
  TextAlignStart,
  Underline,
  Undo2,
  UnfoldVertical,
} from '@lucide/vue'
import type { ChainedCommands } from '@tiptap/core'
import type { Component } from 'vue'
import type { FileKind } from './files'
import type { ToolKey } from './frame'
import { t } from './texts'

export interface Command {
  label: string
  run?: (chain: ChainedCommands) => ChainedCommands
  /** It needs a file or an address first. */
  picks?: FileKind
  asks?: 'link' | 'picture'
  /** The node or mark that it sets, or its attributes. */
  active?: [name: string, attributes?: object] | [attributes: object]
  swatch?: string
}

export interface Tool extends Command {
  key: ToolKey
  icon: Component
  menu?: Command[]
}

/** These go into the text itself, where the look's tokens don't reach. */
const colours = [
  ['EDITOR_GREY', '#5f6b6d', '#ebf0f1'],
  ['EDITOR_RED', '#c22826', '#ffc3bc'],
  ['EDITOR_YELLOW', '#975f03', '#fff3a3'],
  ['EDITOR_GREEN', '#237742', '#ade4bb'],
  ['EDITOR_BLUE', '#3263c3', '#c1d7fe'],
  ['EDITOR_PURPLE', '#56387f', '#ece5f6'],
] as const

/** A menu that sets one property of the text's style; its first entry takes it away. */
const styles = (property: string, choices: (string | [label: string, colour: string])[]): Command[] => [
  {
    label: t('EDITOR_DEFAULT'),
    run: (chain) => chain.setMark('textStyle', { [property]: null }).removeEmptyTextStyle(),
  },
  ...choices.map((choice): Command => {
    const [label, swatch] = Array.isArray(choice) ? choice : [choice]
    const style = { [property]: swatch ?? label }
    return { label, swatch, active: ['textStyle', style], run: (chain) => chain.setMark('textStyle', style) }
  }),
]

const headings = (): Command[] => [
  { label: t('EDITOR_PARAGRAPH'), active: ['paragraph'], run: (chain) => chain.setParagraph() },
  ...([1, 2, 3] as const).map((level): Command => ({
    label: t('EDITOR_HEADING', [level]),
    active: ['heading', { level }],
    run: (chain) => chain.setHeading({ level }),
  })),
]

const alignments = () =>
  (['LEFT', 'CENTER', 'RIGHT', 'JUSTIFY'] as const).map((side): Command => ({
    label: t(`EDITOR_${side}`),
    active: [{ textAlign: side.toLowerCase() }],
    run: (chain) => chain.setTextAlign(side.toLowerCase()),
  }))

const tableCommands = (): Command[] => [
  { label: t('EDITOR_ROW_ADD'), run: (chain) => chain.addRowAfter() },
  { label: t('EDITOR_COLUMN_ADD'), run: (chain) => chain.addColumnAfter() },
  { label: t('EDITOR_ROW_DELETE'), run: (chain) => chain.deleteRow() },
  { label: t('EDITOR_COLUMN_DELETE'), run: (chain) => chain.deleteColumn() },
  { label: t('EDITOR_HEADER_ROW'), run: (chain) => chain.toggleHeaderRow() },
  { label: t('EDITOR_TABLE_DELETE'), run: (chain) => chain.deleteTable() },
]

const mark = (name: string, label: string, icon: Component): Tool => ({
  key: 'textStyle',
  label,
  icon,
  active: [name],
  run: (chain) => chain.toggleMark(name),
})

// prettier-ignore
export const allTools = (isInTable: boolean): Tool[] => [
  { key: 'uploadAttachment', label: t('EDITOR_ATTACH'), icon: Paperclip, picks: 'attachment' },
  { key: 'textStyle', label: t('EDITOR_STYLE'), icon: Heading, menu: headings() },
  mark('bold', t('EDITOR_BOLD'), Bold),
  mark('italic', t('EDITOR_ITALIC'), Italic),
  mark('underline', t('EDITOR_UNDERLINE'), Underline),
  mark('strike', t('EDITOR_STRIKE'), Strikethrough),
  { key: 'textStyle', label: t('EDITOR_QUOTE'), icon: Quote, active: ['blockquote'], run: (chain) => chain.toggleBlockquote() },
  { key: 'textStyle', label: t('EDITOR_CLEAR'), icon: RemoveFormatting, run: (chain) => chain.unsetAllMarks() },
  { key: 'list', label: t('EDITOR_BULLETS'), icon: List, active: ['bulletList'], run: (chain) => chain.toggleBulletList() },
  { key: 'list', label: t('EDITOR_NUMBERS'), icon: ListOrdered, active: ['orderedList'], run: (chain) => chain.toggleOrderedList() },
  { key: 'justify', label: t('EDITOR_ALIGN'), icon: TextAlignStart, menu: alignments() },
  { key: 'color', label: t('EDITOR_COLOR'), icon: Baseline, menu: styles('color', colours.map(([name, ink]) => [t(name), ink])) },
  { key: 'color', label: t('EDITOR_HIGHLIGHT'), icon: Highlighter, menu: styles('backgroundColor', colours.map(([name, , tint]) => [t(name), tint])) },
  { key: 'fontFamily', label: t('EDITOR_FONT'), icon: CaseSensitive, menu: styles('fontFamily', ['Arial', 'Tahoma', 'Verdana']) },
  { key: 'fontSize', label: t('EDITOR_SIZE'), icon: ALargeSmall, menu: styles('fontSize', ['12px', '14px', '16px', '19px', '24px', '32px']) },
  { key: 'lineHeight', label: t('EDITOR_LINE_HEIGHT'), icon: UnfoldVertical, menu: styles('lineHeight', ['1.15', '1.5', '2', '3']) },
  { key: 'insertLink', label: t('EDITOR_LINK'), icon: Link, active: ['link'], asks: 'link' },
  {
    key: 'group-image', label: t('EDITOR_PICTURE'), icon: Image,
    menu: [{ label: t('EDITOR_PICTURE_UPLOAD'), picks: 'picture' }, { label: t('EDITOR_PICTURE_ADDRESS'), asks: 'picture' }],
  },
  {
    key: 'insertTable', label: t('EDITOR_TABLE'), icon: Table,
    menu: isInTable ? tableCommands() : [{ label: t('EDITOR_TABLE_INSERT'), run: (chain) => chain.insertTable() }],
  },
  { key: 'codeBlock', label: t('EDITOR_CODE'), icon: SquareCode, active: ['codeBlock'], run: (chain) => chain.toggleCodeBlock() },
  { key: 'divider', label: t('EDITOR_DIVIDER'), icon: Minus, run: (chain) => chain.setHorizontalRule() },
  { key: 'undo', label: t('EDITOR_UNDO'), icon: Undo2, run: (chain) => chain.undo() },
  { key: 'redo', label: t('EDITOR_REDO'), icon: Redo2, run: (chain) => chain.redo() },
]
