/*
 * Renders charts in unusual states, from no data to an unknown series type, each from the entry of
 * `stateSamples` with the same name.
 */
import { ChartInner } from '../ChartInner';
import { stateSamples } from './chartSamples';

const draw = (name: string) => () => <ChartInner chartOptions={stateSamples[name]} />;

/**
 * This state has no sample, as no chart is drawn: a busy box of fixed height stands in its place.
 */
export const Loading = () => (
  <div className="c-chart-container" aria-busy="true" style={{ height: 300 }} />
);
export const Empty = draw('Empty');
export const OneValue = draw('OneValue');
export const NegativeValues = draw('NegativeValues');
export const Gaps = draw('Gaps');
export const ManyPoints = draw('ManyPoints');
export const ThousandPoints = draw('ThousandPoints');
export const LongLabels = draw('LongLabels');
export const SeveralAxes = draw('SeveralAxes');
export const DrillDown = draw('DrillDown');
export const MarkedValue = draw('MarkedValue');
export const MarkupInNames = draw('MarkupInNames');
export const HostileColor = draw('HostileColor');
export const UnknownKind = draw('UnknownKind');
