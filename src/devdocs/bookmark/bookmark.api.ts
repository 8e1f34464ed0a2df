import { ApiClient } from '@/core/api'

export interface BookmarkChannel {
  track: string
  /** No id, but the channel's label. */
  lhid: string
}

export const listBookmarkChannels = () =>
  ApiClient.get<{ arr_show?: BookmarkChannel[] }>('/api_admin.php?a=maketool/bookmark_select')
