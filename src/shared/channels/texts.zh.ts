/**
 * Chinese wording for the channel texts, by text key.
 */
export default {
  BASICINFO_TEXT5: '受众地区',
}
