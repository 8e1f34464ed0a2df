export default {
  SIGNUP_REQUIRED: '此项为必填项。',
}
