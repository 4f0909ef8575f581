import { localize } from '@tovu/i18n';
import { use, useMemo } from 'react';
import type { ChartOptions } from '../../../../../charts/ChartOptions';
import { isPlainObject } from '../../../../../runtime/objects/objectUtils';
import { sanitizeChartOptions } from '../markdown/extensions/sanitizeChartOptions';
import { IsWholeContext } from '../markdown/IsWholeContext';
import { AiAgentChart } from './AiAgentChart';
import '../markdown/texts';

/**
 * A chart from the JSON in an agent's reply. It is drawn again only if the JSON changes, and not when the
 * text below it grows or the reply is loaded again.
 */
export function ChartFromSource({ source }: { source: string }) {
  const chartOptions = useMemo(() => readOptions(source), [source]);
  return chartOptions ? <AiAgentChart chartOptions={chartOptions} /> : <Unreadable />;
}

const Unreadable = () =>
  use(IsWholeContext) ? <p>{localize('navixAI.blockFailed')}</p> : <AiAgentChart />;

/** Returns `undefined` while the chart's JSON hasn't arrived completely. */
function readOptions(source: string): ChartOptions | undefined {
  let options: unknown;
  try {
    options = JSON.parse(source);
  } catch {
    return undefined;
  }
  return isPlainObject(options) ? (sanitizeChartOptions(options) as ChartOptions) : undefined;
}
