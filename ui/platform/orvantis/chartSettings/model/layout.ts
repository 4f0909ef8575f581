import { PIVOT_CHART_TYPE_CONFIG } from '../../rules/chartTypes';
import type { ChartChoices } from './ChartEditState';

/** Whether the chart can be stacked or have one axis for all metrics, and whether this is enabled. */
export function getLayout({
  type,
  metrics,
  dimensions,
  displaySettings,
}: Pick<ChartChoices, 'type' | 'metrics' | 'dimensions' | 'displaySettings'>) {
  const { canStack, canOneAxis } = PIVOT_CHART_TYPE_CONFIG[type];
  const canBeStacked = canStack?.(dimensions.length, metrics.length) ?? false;
  const isStacked = canBeStacked && displaySettings.isStacked;
  const canHaveOneAxis = canOneAxis?.(metrics.length, isStacked) ?? false;
  return {
    canBeStacked,
    isStacked,
    canHaveOneAxis,
    isOneAxis: canHaveOneAxis && displaySettings.isOneAxis,
  };
}
