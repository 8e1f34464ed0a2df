/**
 * Chinese paging texts, with the keys and placeholders of `texts.ts`.
 */
export default {
  LIST_PAGES: '分页',
  LIST_PAGE_SIZE: '每页条数',
  LIST_PER_PAGE: '每页 {size} 条',
  LIST_RANGE: '{first} - {last}，共 {total}',
}
