export default {
  COMMON_CANCEL: '取消',
  COMMON_CONFIRM: '确认',
  COMMON_HELP: '帮助',
  COMMON_SAVE: '保存',
  DIALOG_UNNAMED: '消息',
}
