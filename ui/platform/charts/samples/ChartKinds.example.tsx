/*
 * Renders one example for each chart type by passing an entry of `kindSamples` to `ChartInner`.
 * The names are plain strings, so the compiler doesn't notice one that has no sample.
 */
import { ChartInner } from '../ChartInner';
import { kindSamples } from './chartSamples';

const draw = (name: string) => () => <ChartInner chartOptions={kindSamples[name]} />;

export const Line = draw('Line');
export const Spline = draw('Spline');
export const Area = draw('Area');
export const Column = draw('Column');
export const StackedColumn = draw('StackedColumn');
export const Bar = draw('Bar');
export const Pie = draw('Pie');
export const Scatter = draw('Scatter');
export const Bubble = draw('Bubble');
export const HeatMap = draw('HeatMap');
export const TreeMap = draw('TreeMap');
export const WordCloud = draw('WordCloud');
