import type {
  EChartsOption,
  LineSeriesOption,
  TooltipComponentOption,
  XAXisComponentOption,
  YAXisComponentOption,
} from 'echarts'
import type { Figures } from './figures'

/** A value of the look; charts take no style sheet. */
export const token = (name: string) =>
  getComputedStyle(document.documentElement).getPropertyValue(`--qx-${name}`).trim()

/** In the order that keeps neighbours apart for every eye. */
export const chartColour = (place: number) => token(`chart-${(place % 8) + 1}`)

/** What every chart has in common. */
export const common = (): EChartsOption => ({
  animation: !matchMedia('(prefers-reduced-motion: reduce)').matches,
  animationDuration: 280,
  animationDurationUpdate: 280,
  textStyle: { fontFamily: token('font'), fontSize: 12 },
})

/** The tip's own look comes from its slot. */
export const tip: TooltipComponentOption = {
  confine: true,
  transitionDuration: 0.12,
  padding: 0,
  borderWidth: 0,
  backgroundColor: 'transparent',
  extraCssText: 'box-shadow: none',
}

const labels = () => ({ color: token('text-faint'), fontSize: 12 })

export const categoryAxis = (
  names: string[],
  isLine: boolean,
  { interval = 'auto', rotate = 0 }: { interval?: number | 'auto'; rotate?: number } = {},
): XAXisComponentOption => ({
  type: 'category',
  data: names,
  boundaryGap: !isLine,
  axisLine: { show: false },
  axisTick: { show: false },
  axisPointer: { lineStyle: { color: token('grey-400'), type: 'solid' } },
  axisLabel: {
    ...labels(),
    interval,
    rotate,
    ...(rotate && { margin: 16 }),
    hideOverlap: true,
    ...(isLine && { showMinLabel: true, showMaxLabel: interval === 'auto' || undefined }),
    ...(isLine && !rotate && { alignMinLabel: 'left', alignMaxLabel: 'right' }),
  },
})

export const valueAxis = (write: Figures['axis'], top?: number, hasGrid = true): YAXisComponentOption => ({
  type: 'value',
  max: top,
  splitNumber: 4,
  splitLine: { show: hasGrid, showMaxLine: top === undefined, lineStyle: { color: token('chart-grid') } },
  axisLabel: { ...labels(), formatter: write, showMaxLabel: top === undefined },
})

/** A lone point has no line that would show it. */
export const line = (values: (number | null)[], more: LineSeriesOption): LineSeriesOption => ({
  type: 'line',
  data: values,
  showSymbol: values.filter((value) => value !== null).length === 1,
  symbol: 'circle',
  symbolSize: 9,
  ...more,
})
