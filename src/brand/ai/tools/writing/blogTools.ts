/*
 * Lists the blog tools with their icons, text keys, and the templates and placeholder that their
 * requests use. useWriting sends one request for each template and fills the placeholder with the
 * user's input, so a tool with two templates yields two texts.
 */
import { CalendarDays, FileSearch, PenLine, WandSparkles } from '@lucide/vue'

const readsAddress = {
  placeholder: '[ATTR_URL]',
  caption: 'TOOLS_AI_KEY19',
  warning: 'TOOLS_AI_KEY43',
} as const

/** The server keeps the prompts: a request names a template and fills its placeholder, spelt as it is there. */
export const blogTools = [
  {
    id: 'blog-generator',
    icon: PenLine,
    templates: [1003, 1004],
    placeholder: '[ATTR_TITLE]',
    title: 'TOOLS_AI_KEY3',
    description: 'TOOLS_AI_KEY4',
    label: 'TOOLS_AI_KEY5',
    head: 'TOOLS_AI_KEY39',
    caption: 'TOOLS_AI_KEY21',
    button: 'TOOLS_AI_KEY47',
    warning: 'TOOLS_AI_KEY41',
  },
  {
    id: 'blog-scheduler',
    icon: CalendarDays,
    templates: [1005],
    placeholder: '[ARRT_KEYWORDS]',
    title: 'TOOLS_AI_KEY6',
    description: 'TOOLS_AI_KEY7',
    head: 'TOOLS_AI_KEY38',
    caption: 'TOOLS_AI_KEY20',
    button: 'TOOLS_AI_KEY47',
    warning: 'TOOLS_AI_KEY42',
  },
  {
    id: 'blog-audit',
    icon: FileSearch,
    templates: [1002],
    title: 'TOOLS_AI_KEY8',
    description: 'TOOLS_AI_KEY9',
    head: 'TOOLS_AI_KEY37',
    button: 'TOOLS_AI_KEY46',
    ...readsAddress,
  },
  {
    id: 'blog-optimizer',
    icon: WandSparkles,
    templates: [1001],
    title: 'TOOLS_AI_KEY10',
    description: 'TOOLS_AI_KEY11',
    head: 'TOOLS_AI_KEY40',
    button: 'TOOLS_AI_KEY48',
    ...readsAddress,
  },
] as const

/**
 * Built from the constant list, so placeholders and text keys stay literal types and a new tool
 * joins the union by itself.
 */
export type BlogTool = (typeof blogTools)[number]

/**
 * Goes by the placeholder, so a tool that spreads readsAddress also gets the address check in
 * useWriting.
 */
export const takesAddress = (tool: BlogTool) => tool.placeholder === readsAddress.placeholder
