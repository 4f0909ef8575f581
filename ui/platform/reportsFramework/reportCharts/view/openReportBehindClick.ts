import { classicHost } from '../../../core/navigation/classicHost';
import { type FilterMap, toAppliedFilters } from '../../model/filters/reportFilterUtils';
import { ReportUrlBuilder } from '../../model/navigation/ReportUrlBuilder';
import { SYSTEM_DEFAULT_VIEW_ID } from '../../model/reportConstants';
import { ChartSettingTransformer } from '../model/ChartSettingTransformer';
import type { ReportChartSetting } from '../model/chartRecords';
import {
  type ClickedChartCategory,
  categoriesToColumnFilters,
  serializeInitialFilters,
  toColumnFilterTriples,
} from './chartCategoryFilters';

interface ChartClick {
  chart: ReportChartSetting;
  clicked: readonly ClickedChartCategory[];
  /** The report's filters. A click in the chart replaces the filters of the clicked columns. */
  filters: FilterMap;
  reportId: string;
  settingsId?: number;
}

/** Opens the report of a chart, with only those rows on which the user has clicked. */
export function openReportBehindClick({
  chart,
  clicked,
  filters,
  reportId,
  settingsId,
}: ChartClick) {
  const columns = new Set(clicked.map(({ categoryId }) => categoryId));
  const others = Object.values(toAppliedFilters(filters)).filter(
    ({ field_name }) => !columns.has(field_name),
  );
  const text = serializeInitialFilters(
    toColumnFilterTriples([
      ...categoriesToColumnFilters(clicked),
      ...others,
      ...ChartSettingTransformer.getSuccessionProfileFilters(chart.selectors),
    ]),
  );
  const viewId = settingsId || SYSTEM_DEFAULT_VIEW_ID;
  if (classicHost.isInClassicHost()) {
    const query = new URLSearchParams({
      reportId: chart.report_id ?? reportId,
      ReportSettingToUse: String(viewId),
      initialReportColumnFilters: text,
    });
    // Classic pages don't read "+" as a space.
    const address = `${chart._links?.page_link}&${query}`.replaceAll('+', '%20');
    classicHost.changeClassicLocation(address, false);
    return;
  }
  new ReportUrlBuilder(chart.report_show_url)
    .withSettingsId(viewId)
    .withInitialColumnFilters(text)
    .withShowCharts(true)
    .navigateTo();
}
