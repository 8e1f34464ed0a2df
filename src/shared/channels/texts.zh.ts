export default {
  BASICINFO_TEXT5: '您的读者所在地',
}
