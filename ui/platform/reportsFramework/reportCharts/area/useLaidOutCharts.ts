import { useEffect, useMemo, useRef } from 'react';
import { deepEqual } from '../../../runtime/objects/objectUtils';
import type { ReportChartSetting } from '../model/chartRecords';
import { layoutChartSettings } from '../model/layoutChartSettings';
import { isShown } from './ReportChartLayoutService';

/** The charts in sight. One that is as it was stays the same record, and so isn't drawn again. */
export function useLaidOutCharts(charts: readonly ReportChartSetting[], columnCount: number) {
  const former = useRef(new Map<ReportChartSetting['id'], ReportChartSetting>());
  const shown = useMemo(
    () =>
      layoutChartSettings(charts, columnCount)
        .filter(isShown)
        .map((chart) => {
          const before = former.current.get(chart.id);
          return before && deepEqual(before, chart) ? before : chart;
        }),
    [charts, columnCount],
  );
  useEffect(() => {
    former.current = new Map(shown.map((chart) => [chart.id, chart]));
  }, [shown]);
  return shown;
}
