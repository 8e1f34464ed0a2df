export default {
  BASICINFO_TEXT5: '您的读者所在地',
  BRAND_SIGNUP_STEP1_ERRORTEXT1: '请填写',
  SIGNUP_REQUIRED: '此项为必填项。',
}
