export default {
  CREATICE_PRO_FEED_KEY2: '正在上传',
  UPLOAD_FAILED: '上传失败',
}
