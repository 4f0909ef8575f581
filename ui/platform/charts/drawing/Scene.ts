import type { Chart } from '../Chart';
import type { ChartModel } from '../model/ChartModel';
import type { PlacedLine } from './drawGraphics';
import type { Layout } from './layout';
import type { Look } from './look';

/** Everything that is needed to draw a chart once. */
export interface Scene {
  chart: Chart;
  model: ChartModel;
  layout: Layout;
  look: Look;
  /** The lines that mark values of an axis, as far as these values are within the visible range. */
  lines: PlacedLine[];
  /** Whether the chart is exported as a picture, in which nothing can be clicked. */
  isPicture?: boolean;
}
