/**
 * Chinese texts for uploading, under the same keys as `texts.ts`.
 */
export default {
  CREATICE_PRO_FEED_KEY2: '文件处理中',
  PROMOCODE_KEY39: '选择文件，或将文件拖到此处',
  PROMOCODE_KEY40: '支持 CSV 文件',
  PROMOCODE_KEY40_1: '支持 XLSX 文件',
  UPLOAD_FAILED: '上传失败',
  UPLOAD_REMOVE: '移除 {name}',
}
