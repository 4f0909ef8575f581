import { ReportChartSettingsService } from '../../../ui/platform/reportsFramework/reportCharts/data/ReportChartSettingsService';
import type { ReportChartSetting } from '../../../ui/platform/reportsFramework/reportCharts/model/chartRecords';
import { quietService, read, siteService } from './siteService';

/** The report whose columns people make charts of their own of. */
export const CHARTED_REPORT = 'DETAILED_HOURS';
/** Each with the kind of chart that stands for it. */
const SHOWN = [
  { reportId: CHARTED_REPORT, type: 'VBAR' },
  { reportId: 'TURNOVER', type: 'VBAR' },
  { reportId: 'SUCCESSION', type: 'EMHLINE' },
];

const OWN_CHARTS = '/ui/overview/charts';
type Charts = readonly ReportChartSetting[];
interface OwnCharts {
  charts: Charts;
}

const loadOwn = () => read<OwnCharts>(OWN_CHARTS, { charts: [] });

/** A chart of each report, and those that the person has made. */
export async function loadOverview() {
  const [{ charts }, ...reports] = await Promise.all([
    loadOwn(),
    ...SHOWN.map(async ({ reportId, type }) => {
      const all = await ReportChartSettingsService.getChartSettings(reportId);
      const chart = all.find(({ chart_type }) => chart_type === type) ?? all[0];
      return { reportId, chartId: chart && String(chart.id) };
    }),
  ]);
  return { charts, reports };
}

/** A dialog tells of a failure, unless a form does. */
export function saveOwnCharts(charts: Charts, { isToldInForm }: { isToldInForm: boolean }) {
  const service = isToldInForm ? quietService : siteService;
  return service.confirm<OwnCharts>(service.put(OWN_CHARTS, { charts }), {
    sample: { charts: [] },
    readAnew: loadOwn,
    isSaved: (stored) => JSON.stringify(stored.charts) === JSON.stringify(charts),
  });
}
