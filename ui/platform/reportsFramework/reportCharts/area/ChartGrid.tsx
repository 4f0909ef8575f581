import { useLayoutEffect, useRef } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import type { ChartsViewMode } from '../../model/ChartsViewMode';
import type { ReportChartSetting } from '../model/chartRecords';
import { getChartSpan } from '../model/getChartSpan';
import { ReportChartCardContainer, type ReportChartCardProps } from '../ReportChartCardContainer';

interface ChartGridProps {
  charts: readonly ReportChartSetting[];
  columnCount: number;
  chartsViewMode: ChartsViewMode;
  isLoadingContent: boolean;
  /** What all cards get. */
  card: Omit<ReportChartCardProps, 'chartSetting'>;
}

/** The charts in sight, side by side. */
export function ChartGrid({
  charts,
  columnCount,
  chartsViewMode,
  isLoadingContent,
  card,
}: ChartGridProps) {
  const list = useRef<HTMLUListElement>(null);
  useFocusAfterRemoval(list, charts);
  return (
    <ul
      ref={list}
      className={classNames('c-report-chart-container__charts', chartsViewMode)}
      style={{ gridTemplateColumns: `repeat(${columnCount}, minmax(0, 1fr))` }}
      aria-busy={isLoadingContent || undefined}
    >
      {charts.map((chartSetting) => {
        const { id, report_chart_width: width } = chartSetting;
        return (
          <li
            key={id}
            className={width ? `m-span-${width}` : undefined}
            style={{ gridColumn: getChartSpan(chartSetting, columnCount) }}
          >
            <ReportChartCardContainer {...card} chartSetting={chartSetting} />
          </li>
        );
      })}
    </ul>
  );
}

/** Who takes a chart away by keyboard goes on at the next one. */
function useFocusAfterRemoval(
  list: { readonly current: HTMLElement | null },
  charts: readonly ReportChartSetting[],
) {
  const former = useRef(charts);
  useLayoutEffect(() => {
    const ids = new Set(charts.map(({ id }) => id));
    const gone = former.current.findIndex(({ id }) => !ids.has(id));
    former.current = charts;
    if (gone === -1 || document.activeElement !== document.body) return;
    const card = list.current?.children[Math.min(gone, charts.length - 1)];
    card?.querySelector<HTMLElement>('.c-chart-card__actions button')?.focus();
  });
}
