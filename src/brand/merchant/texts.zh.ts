/**
 * Gives the Chinese text under the English table's key.
 */
export default { SETTINGS_SERVER_BUSY: '服务器繁忙，请稍后再试。' }
