export default {
  DIALOG_UNNAMED: '消息',
}
