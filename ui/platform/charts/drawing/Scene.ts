import type { Chart } from '../Chart';
import type { ChartModel } from '../model/ChartModel';
import type { PlacedLine } from './drawGraphics';
import type { Layout } from './layout';
import type { Look } from './look';

/** All that one drawing is made from. */
export interface Scene {
  chart: Chart;
  model: ChartModel;
  layout: Layout;
  look: Look;
  /** The marking lines in sight. */
  lines: PlacedLine[];
  /** Nobody can press anything in it. */
  isPicture?: boolean;
}
