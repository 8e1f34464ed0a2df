export default {
  COMPONENT_HEADER_KEY1: '您还没有导出文件',
  DOWNLOAD_BUSY: '服务器繁忙，请稍后再试。',
  DOWNLOAD_DELETE: '删除 {title}',
  DOWNLOAD_NEWS: '下载中心，有新文件',
  DOWNLOAD_STATE: '{state}',
}
