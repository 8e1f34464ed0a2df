/*
 * Gives the assistant two tools: one opens a page from a fixed list, the other reports the page
 * that is open. Both answer with JSON text. Navigation passes three checks in order: the template
 * must be in the list, its ids must all be given, and after the push the router must really stand
 * on the target.
 */
import type { Router } from 'vue-router'
import { useBrandStore } from '@/core/session/brandStore'

/** A page that the assistant may open: its address, with ":name" where an id belongs, and what it is called. */
export interface CopilotPage {
  path: string
  title: string
}

export interface CopilotTool {
  name: string
  description: string
  /** A JSON schema. */
  parameters: object
  /** Answers in JSON; never rejects. */
  execute(given?: object): Promise<string>
}

interface Destination {
  path?: string
  pathParams?: Record<string, unknown>
  query?: Record<string, string>
}

const texts = { type: 'object', additionalProperties: { type: 'string' } }

function open(router: Router, pages: CopilotPage[]) {
  return async ({ path = '', pathParams = {}, query = {} }: Destination) => {
    const page = pages.find((each) => each.path === path)
    if (!page) {
      const error = `路由模板 "${path}" 不在白名单`
      return { success: false, error, available_paths: pages.map((each) => each.path) }
    }
    // '/brand/campaign/:id/edit' yields ['id'].
    const names = [...path.matchAll(/\/:(\w+)/g)].map(([, name]) => name!)
    // Undefined, null and '' count as missing; 0 is accepted as an id.
    const missing = names.filter((name) => (pathParams[name] ?? '') === '')
    if (missing.length) {
      const error = `缺少 pathParams: ${missing.join(', ')}`
      return { success: false, error, hint: `${page.title} 需要先获取这些 ID 再调用` }
    }
    // Encoding keeps an id within one segment: 'a/b c' becomes 'a%2Fb%20c' and can't add a level
    // to the address.
    const target = path.replace(/\/:(\w+)/g, (_, name) => `/${encodeURIComponent(String(pathParams[name]))}`)
    // When a guard redirects or stops the navigation, push still resolves, so success can only be
    // told from the route afterwards.
    await router.push({ path: target, query })
    const { fullPath, path: current } = router.currentRoute.value
    // A guard may have led elsewhere.
    if (current !== router.resolve(target).path) {
      return { success: false, error: '页面未打开', navigated_to: target, current: fullPath }
    }
    return { success: true, navigated_to: target, current: fullPath }
  }
}

/** Lets the assistant see which page is open, and open another. */
export function copilotPageTools(router: Router, pages: CopilotPage[]): CopilotTool[] {
  const navigate = open(router, pages)
  // Written once per call, so a changed list of pages needs new tools.
  const catalogue = pages.map(({ path, title }) => `- ${path} ${title}`).join('\n')
  return [
    {
      name: 'navigate_to_page',
      description: `在 Quillanderix 商家后台内导航到指定页面。只能跳转到下方清单中的 path。含 :xxx 的模板必须在 pathParams 中提供对应值（如 path=/brand/campaign/:id/edit 时需要 pathParams={id:"123"}）。你不能代替用户填写表单或点击按钮，导航后请提示用户在页面手动操作。\n\n可跳转页面清单：\n${catalogue}`,
      parameters: {
        type: 'object',
        properties: {
          path: {
            type: 'string',
            description:
              '目标路由模板，必须从工具描述里的「可跳转页面清单」中选择（清单已在 description 末尾完整列出，此处不再重复枚举）',
          },
          pathParams: {
            ...texts,
            description: '路径参数键值对；模板含 :xxx 时必填对应 key（如 {id:"123"}）',
          },
          query: { ...texts, description: '可选 URL query 参数' },
        },
        required: ['path'],
      },
      async execute(destination = {}) {
        try {
          return JSON.stringify(await navigate(destination))
        } catch (problem) {
          // Errors thrown while navigating become an answer, which keeps the promise from
          // rejecting.
          return JSON.stringify({ success: false, error: String((problem as Error).message) })
        }
      },
    },
    {
      name: 'get_current_page_info',
      description: '获取当前页面路由信息（路径、query 参数、页面标题、品牌 ID 等）',
      parameters: { type: 'object', properties: {} },
      async execute() {
        // Read at the time of the call. A route without a name is given '' because JSON.stringify
        // would drop an undefined field.
        const { path, fullPath, name, query, params } = router.currentRoute.value
        const { brandId } = useBrandStore()
        return JSON.stringify({
          path,
          fullPath,
          name: name ?? '',
          query,
          params,
          title: document.title,
          brandId,
        })
      },
    },
  ]
}
