/**
 * Chinese texts of the tour, under the keys of `texts.ts`.
 */
export default {
  COMMON_FINISH: '完成',
  SIGNUP_BTN2: '跳过',
  TOUR_FINDING: '正在查找...',
  TOUR_NAME: '使用引导',
}
