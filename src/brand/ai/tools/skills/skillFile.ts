import { openExternalLink } from '@/core/links'
import { downFile } from '@/core/saveFile'

/** The file is public, so it is asked for without the session. If that fails, the browser is left to open it. */
export async function downloadSkill(address: string) {
  try {
    const response = await fetch(address)
    if (!response.ok) return void openExternalLink(address)
    const name = decodeURIComponent(new URL(address).pathname.split('/').at(-1)!)
    await downFile(name || 'SKILL.md', await response.blob(), 'text/markdown')
  } catch {
    openExternalLink(address)
  }
}
