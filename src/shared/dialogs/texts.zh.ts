export default {
  CAMP_TASK_KEY8: '要放弃已填写的内容吗？',
  DIALOG_UNNAMED: '消息',
}
