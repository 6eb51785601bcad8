export { ARC_STROKE, Donut, DonutLabel, DonutSegmentPath, DonutTotal, PlainRing } from './Donut'
export {
  ANALYTICS_DONUT_SIZE,
  buildDonutArcPath,
  DONUT_CHART_HORIZONTAL_INSET,
  DONUT_CHART_PADDING_BOTTOM,
  DONUT_CHART_PADDING_TOP,
  DONUT_CHART_SEGMENT_GAP,
  DONUT_CHART_STROKE_WIDTH,
  DONUT_EMPTY_PADDING_BOTTOM,
  DONUT_EMPTY_PADDING_TOP,
  DONUT_TOP_ANGLE,
  layDonutArcs,
  ringIn,
} from './geometry'
export type { DonutArc } from './geometry'
