import { Globe, Image, Link2, Smartphone, Video } from '@lucide/vue'
import type { Component } from 'vue'
import android from 'simple-icons/icons/android.svg?raw'
import ios from 'simple-icons/icons/apple.svg?raw'
import facebook from 'simple-icons/icons/facebook.svg?raw'
import instagram from 'simple-icons/icons/instagram.svg?raw'
import pinterest from 'simple-icons/icons/pinterest.svg?raw'
import weibo from 'simple-icons/icons/sinaweibo.svg?raw'
import tiktok from 'simple-icons/icons/tiktok.svg?raw'
import twitch from 'simple-icons/icons/twitch.svg?raw'
import wechat from 'simple-icons/icons/wechat.svg?raw'
import x from 'simple-icons/icons/x.svg?raw'
import xiaohongshu from 'simple-icons/icons/xiaohongshu.svg?raw'
import youtube from 'simple-icons/icons/youtube.svg?raw'
import linkedin from '@/shared/look/marks/linkedin.svg?raw'

/** A company's mark as the text of its SVG, or an icon for what belongs to no company. */
type Icon = string | Component

const icons: Record<string, Icon> = {
  facebook,
  instagram,
  youtube,
  tiktok,
  x,
  linkedin,
  pinterest,
  xiaohongshu,
  weibo,
  wechat,
  twitch,
  ios,
  android,
  website: Globe,
  mobile: Smartphone,
  video: Video,
  image: Image,
  other: Link2,
}

/** The back end has several names for some of them. */
const aliases: Record<string, string> = {
  red: 'xiaohongshu',
  小红书: 'xiaohongshu',
  twitter: 'x',
  'x.com': 'x',
  'youtu.be': 'youtube',
  ins: 'instagram',
  site: 'website',
}

/** The icon of a platform, named in any letter case; undefined for one that has none. */
export function socialPlatformIcon(platform: string | null | undefined): Icon | undefined {
  const name = (platform ?? '').replace(/\s/g, '').toLowerCase()
  const key = aliases[name] ?? name
  return Object.hasOwn(icons, key) ? icons[key] : undefined
}

export const otherIcon = icons.other!
