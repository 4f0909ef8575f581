import { localize } from '@tovu/i18n';
import { use, useMemo } from 'react';
import type { ChartOptions } from '../../../../../charts/ChartOptions';
import { isPlainObject } from '../../../../../runtime/objects/objectUtils';
import { sanitizeChartOptions } from '../markdown/extensions/sanitizeChartOptions';
import { IsWholeContext } from '../markdown/IsWholeContext';
import { AiAgentChart } from './AiAgentChart';
import '../markdown/texts';

/**
 * The chart of an agent's JSON. It is drawn once for each text: a reply that goes on below it, or that
 * comes again, leaves it alone.
 */
export function ChartFromSource({ source }: { source: string }) {
  const chartOptions = useMemo(() => readOptions(source), [source]);
  return chartOptions ? <AiAgentChart chartOptions={chartOptions} /> : <Unreadable />;
}

const Unreadable = () =>
  use(IsWholeContext) ? <p>{localize('navixAI.blockFailed')}</p> : <AiAgentChart />;

/** Nothing while the text isn't whole yet. */
function readOptions(source: string): ChartOptions | undefined {
  let options: unknown;
  try {
    options = JSON.parse(source);
  } catch {
    return undefined;
  }
  return isPlainObject(options) ? (sanitizeChartOptions(options) as ChartOptions) : undefined;
}
