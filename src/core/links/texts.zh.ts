/**
 * Chinese download messages; keys and `{path}` must match the English.
 */
export default {
  FILE_DOWNLOADED: '下载完成，文件已保存到 {path}',
  FILE_DOWNLOADING: '正在下载...',
  FILE_DOWNLOAD_FAILED: '下载失败',
}
