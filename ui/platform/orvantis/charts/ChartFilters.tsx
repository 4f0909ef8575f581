import { useMemo } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { StoredChart } from '../contract/chartRecords';
import type { TableApi } from '../contract/TableApi';
import { PivotFilters } from '../controls/PivotFilters';
import { openFilterPanel } from '../popups/filters/openFilterPanel';
import type { ChartModel } from '../rules/chartModel';
import { createChartFilterService, listFilteredFields } from './chartFilterRules';

interface ChartFiltersProps {
  /** The way to all of them, or those that are set. */
  shown: 'button' | 'pills';
  chart: StoredChart;
  chartModel: ChartModel;
  tableApi: TableApi;
  isReadOnly: boolean;
  /** Rejects with the reason, which the panel shows. */
  onChange: (change: Pick<StoredChart, 'slice'>) => Promise<unknown>;
}

/** The filters of one chart. */
export function ChartFilters({
  shown,
  chart,
  chartModel,
  tableApi,
  isReadOnly,
  onChange,
}: ChartFiltersProps) {
  // The panel stays open while the chart changes.
  const getChart = useEvent(() => chart);
  const change = useEvent((slice: StoredChart['slice']) => onChange({ slice }));
  const filterService = useMemo(
    () => createChartFilterService({ tableApi, chartModel, getChart, onChange: change }),
    [tableApi, chartModel, getChart, change],
  );
  const isButton = shown === 'button';
  return (
    <PivotFilters
      filterService={filterService}
      isReadOnly={isReadOnly}
      shownPills={isButton ? 'none' : 'filtered'}
      isAddFilterButtonEnabled={isButton}
      reportFilters={listFilteredFields(chart.slice, chartModel)}
      metaFields={chartModel.metaFields}
      onOpenPanel={openFilterPanel}
    />
  );
}
