/**
 * Holds the Chinese wording; placeholders such as {name} have to stay unchanged.
 */
export default {
  FILE_DOWNLOAD_FAILED: '下载失败',
  PROMOTIONS_FILE_SENT: '文件已提交，结果见上传记录。',
  PROMOTIONS_TIME_OF: '{name}：时间',
  UPLOADS_NONE: '暂无上传',
}
