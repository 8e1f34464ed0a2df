/**
 * Gives the Chinese text under the same key as the English table.
 */
export default { COMMON_VIEW_MORE: '查看更多' }
