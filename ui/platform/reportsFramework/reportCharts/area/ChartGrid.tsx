/*
 * Lays out the visible charts as a list in a CSS grid and renders a card for each. All cards get
 * the same shared props and differ only in their setting.
 */
import { useRef } from 'react';
import type { ChartsViewMode } from '../../../charts/cards/ChartsViewMode';
import { useFocusAfterRemoval } from '../../../charts/cards/useFocusAfterRemoval';
import { classNames } from '../../../core/dom/domUtils';
import { scrollIntoViewAnimated } from '../../../core/scrolling/Scroll';
import type { ReportChartSetting } from '../model/chartRecords';
import { getChartSpan } from '../model/layoutChartSettings';
import { ReportChartCardContainer, type ReportChartCardProps } from '../ReportChartCardContainer';

interface ChartGridProps {
  charts: readonly ReportChartSetting[];
  /**
   * A count of 3 becomes three equal columns. Their minimum width of 0 lets them shrink below the
   * width of their content, so a wide chart can't push the grid apart.
   */
  columnCount: number;
  chartsViewMode: ChartsViewMode;
  isLoadingContent: boolean;
  /** The chart that the user has just created, which is scrolled into view. */
  createdId?: ReportChartSetting['id'];
  /** The props that all chart cards share. */
  card: Omit<ReportChartCardProps, 'chartSetting'>;
}

/** The visible charts, side by side. */
export function ChartGrid({
  charts,
  columnCount,
  chartsViewMode,
  isLoadingContent,
  createdId,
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
        // A width of 2 gives the class m-span-2, and no width gives no class. The column span is
        // worked out separately, as it also depends on the number of columns.
        const { id, report_chart_width: width } = chartSetting;
        return (
          <li
            key={id}
            ref={id === createdId ? showCard : undefined}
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

/**
 * Defined outside the component so that the ref stays the same function. React calls a new ref
 * function after every render, which would scroll to the card again and again.
 */
function showCard(card: HTMLElement | null) {
  scrollIntoViewAnimated(card);
}
