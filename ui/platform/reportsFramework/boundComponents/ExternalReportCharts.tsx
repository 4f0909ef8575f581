/*
 * Lays out a report's charts in one to three columns and hands changes to the page, which owns the
 * settings. The list measures its own width after mounting and on window resizes, and the settings
 * are laid out again for the resulting column count. Updating or deleting concerns one chart by
 * its index, while resizing hands over the whole list.
 */
import { useEffect, useMemo, useRef, useState } from 'react';
import { SidePanelService } from '../../components/popups/SidePanelService';
import { debounce } from '../../core/async/functionUtils';
import { classNames } from '../../core/dom/domUtils';
import type { ReportChartSetting } from '../reportCharts/model/chartRecords';
import {
  type ChartResizePayload,
  getChartSpan,
  layoutChartSettings,
} from '../reportCharts/model/layoutChartSettings';
import {
  ReportChartCardContainer,
  type ReportChartCardProps,
} from '../reportCharts/ReportChartCardContainer';
import './ExternalReportCharts.css';

/**
 * The props that go unchanged to every chart card.
 */
type OfReport =
  | 'selectors'
  | 'filters'
  | 'customFilter'
  | 'columns'
  | 'chartTypes'
  | 'chartSelectors'
  | 'fields'
  | 'parameters'
  | 'onColumnFilterChange';

interface ExternalReportChartsProps extends Pick<ReportChartCardProps, OfReport> {
  reportId?: string | number;
  chartSettings?: readonly ReportChartSetting[];
  onUpdate?: (index: number, setting: ReportChartSetting) => void;
  onUpdateAll?: (settings: ReportChartSetting[]) => void;
  onDelete?: (index: number) => void;
}

/**
 * One shared array, so that a missing list keeps its identity between renders and the memoized
 * layout stays valid.
 */
const NONE: readonly never[] = [];

/** Charts of a report that the page around it stores, and shows outside the report. */
export function ExternalReportCharts({ reportId, ...props }: ExternalReportChartsProps) {
  // An id of 0 or an empty string counts as no report too. ChartList is separate so that its hooks
  // run only when there is a report.
  return reportId ? <ChartList {...props} reportId={reportId} /> : null;
}

function ChartList({
  chartSettings = NONE,
  onUpdate,
  onUpdateAll,
  onDelete,
  ...ofReport
}: ExternalReportChartsProps & { reportId: string | number }) {
  const { ref, columnCount } = useColumnCount();
  const settings = useMemo(
    () => layoutChartSettings(chartSettings, columnCount),
    [chartSettings, columnCount],
  );
  // Puts the changed field into the chart at this index, then lays out the whole list again,
  // because the layout is computed for all charts together. Without a change nothing is reported.
  const resize = (index: number, change?: ChartResizePayload) => {
    if (!change) return;
    const changed = settings.map((setting, place) =>
      place === index ? { ...setting, [change.field]: change.value } : setting,
    );
    onUpdateAll?.(layoutChartSettings(changed, columnCount, change));
  };
  return (
    <ul
      ref={ref}
      className={classNames('c-external-report-charts', {
        'm-cols-2': columnCount === 2,
        'm-cols-3': columnCount === 3,
      })}
    >
      {settings.map((chartSetting, index) => {
        const { id, report_chart_width: width } = chartSetting;
        return (
          <li
            key={id}
            className={width ? `m-span-${width}` : undefined}
            style={{ gridColumn: getChartSpan(chartSetting, columnCount) }}
          >
            <ReportChartCardContainer
              {...ofReport}
              chartSetting={chartSetting}
              visibleChartsLength={chartSettings.length}
              isLoadingContent={false}
              isExternalChangeHandling
              onCancel={() => SidePanelService.close()}
              onUpdate={async ([change]) => onUpdate?.(index, { ...chartSetting, ...change })}
              onDelete={() => onDelete?.(index)}
              onChartResize={(change) => resize(index, change)}
            />
          </li>
        );
      })}
    </ul>
  );
}

const getColumnCount = (width: number) => {
  // The limits themselves belong to the smaller count: 993 gives 3 columns, 992 gives 2, and 640
  // gives 1.
  if (width > 992) return 3;
  return width > 640 ? 2 : 1;
};

/** The number of columns in the list of charts, which depends on the list's width. */
function useColumnCount() {
  const ref = useRef<HTMLUListElement>(null);
  // One column until the effect has measured the list.
  const [columnCount, setColumnCount] = useState(1);
  useEffect(() => {
    const measure = () => ref.current && setColumnCount(getColumnCount(ref.current.offsetWidth));
    measure();
    // Resize events come in bursts, so measuring waits until they pause for 150 ms.
    const measureLater = debounce(measure, 150);
    window.addEventListener('resize', measureLater);
    return () => {
      window.removeEventListener('resize', measureLater);
      // Drops a measurement that is still waiting when the list goes away.
      measureLater.cancel();
    };
  }, []);
  return { ref, columnCount };
}
