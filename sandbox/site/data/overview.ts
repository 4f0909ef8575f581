import { ReportChartSettingsService } from '../../../ui/platform/reportsFramework/reportCharts/data/ReportChartSettingsService';
import type { ReportChartSetting } from '../../../ui/platform/reportsFramework/reportCharts/model/chartRecords';
import { holds } from './holds';
import { isLike, type Sample } from './isLike';
import { saveChanges } from './saveChanges';
import { quietService, read, siteService } from './siteService';

/** The report from whose columns users create charts of their own. */
export const CHARTED_REPORT = 'DETAILED_HOURS';
/** The reports of the overview, each with the type of the chart that represents it. */
const SHOWN = [
  { reportId: CHARTED_REPORT, type: 'HBAR' },
  { reportId: 'TURNOVER', type: 'VBAR' },
  { reportId: 'SUCCESSION', type: 'EMHLINE' },
];

const OWN_CHARTS = '/ui/overview/charts';
const CHART: Sample<ReportChartSetting> = { id: null, chart_type: null };
type Charts = readonly ReportChartSetting[];
interface OwnCharts {
  charts: Charts;
}

const loadOwn = () => read<OwnCharts>(OWN_CHARTS, { charts: [] });

/** A chart of each report, and the charts that the user has created. */
export async function loadOverview() {
  const [{ charts }, ...reports] = await Promise.all([
    loadOwn(),
    ...SHOWN.map(async ({ reportId, type }) => {
      const answer: unknown = await ReportChartSettingsService.getChartSettings(reportId);
      const all = [answer].flat().filter((chart) => isLike<ReportChartSetting>(chart, CHART));
      const chart = all.find(({ chart_type }) => chart_type === type) ?? all[0];
      return { reportId, chartId: chart && String(chart.id), title: chart?.chart_title };
    }),
  ]);
  return { charts, reports };
}

/** Saves the user's charts, and returns all stored ones. With `isToldInForm`, the form shows failures. */
export async function saveOwnCharts(
  charts: Charts,
  known: Charts,
  { isToldInForm }: { isToldInForm: boolean },
) {
  const removed = known.filter(({ id }) => !charts.some((chart) => chart.id === id));
  const stored = await saveChanges<OwnCharts, OwnCharts>(
    OWN_CHARTS,
    { charts },
    { charts: known },
    {
      service: isToldInForm ? quietService : siteService,
      sample: { charts: [] },
      readAnew: loadOwn,
      isSaved: (answer) =>
        charts.every((chart) => answer.charts.some((other) => holds(other, chart))) &&
        !removed.some(({ id }) => answer.charts.some((other) => other.id === id)),
    },
  );
  return stored.charts;
}
