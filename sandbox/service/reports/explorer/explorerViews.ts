import type { PivotChartRecord } from '../../../../ui/platform/orvantis/contract/chartRecords';
import type {
  ChartsViewSettings,
  InsightExplorerView,
} from '../../../../ui/platform/orvantis/contract/explorerRecords';
import type { SavedTableView } from '../../../../ui/platform/orvantis/contract/tableRecords';
import { text } from '../../data/languages';
import { notFound, refuse } from '../../refusals';
import type { ExplorerDraft, OpenReport, ReportRun } from '../engine/reportTypes';
import type { StoredExplorer, StoredView } from '../reportRecords';
import { mayChange, REPORT_DEFAULT } from '../views';
import { nameChart } from './nameChart';

interface ViewOfReport {
  run: ReportRun;
  key: string;
  report: OpenReport;
  view: StoredView;
}

const getPlace = ({ run, key, view }: ViewOfReport) => `${run.company_id} ${key} ${view.id}`;

/** The pivot explorer's table and charts for a view of a report, created at the first request. */
function getExplorer(place: ViewOfReport) {
  const { explorers } = place.run.service.data;
  const explorer = explorers.get(getPlace(place)) ?? createExplorer(place);
  explorers.set(getPlace(place), explorer);
  return explorer;
}

function createExplorer({ run, report, view }: ViewOfReport): StoredExplorer {
  const own = report.views?.find(({ name }) => name === view.name && view.account_id === undefined);
  // A locked view is a copy of the report's built-in view, so it has the same pivot table and charts.
  const isStandard = view.id === REPORT_DEFAULT || view.locked;
  const draft = isStandard ? report.explorer : own?.explorer;
  return structuredClone(keep(run, draft ?? {}));
}

const keep = (run: ReportRun, { table, charts = [], header }: ExplorerDraft): StoredExplorer => ({
  table,
  header,
  charts: charts.map((chart) => ({ ...chart, id: takeId(run) })),
});

function takeId({ service }: ReportRun) {
  service.data.lastChartId += 1;
  return service.data.lastChartId;
}

/** All users may change the pivot table and charts of the report's own views, unless a view is locked. */
const mayArrange = ({ run, view }: ViewOfReport) =>
  !view.locked && (view.account_id === undefined || mayChange(run, view));

function getOwnExplorer(place: ViewOfReport) {
  if (!mayArrange(place)) throw refuse(TEXTS.notYours[place.run.language]);
  return getExplorer(place);
}

export const getExplorerPath = (key: string, view: Pick<StoredView, 'id'>) =>
  `/ui/reports/${encodeURIComponent(key)}/settings/${view.id}/insight-explorer-view`;

export function describeExplorer(place: ViewOfReport): InsightExplorerView {
  const { run, report, view } = place;
  const { table = null, ...explorer } = getExplorer(place);
  const header =
    explorer.header ?? (view.id === REPORT_DEFAULT && report.explorer?.describePeriod?.(run));
  return {
    table,
    charts: listExplorerCharts(place),
    explore: header ? { header } : {},
    _links: mayArrange(place)
      ? { edit_insight_explorer: getExplorerPath(place.key, place.view) }
      : {},
  };
}

/** Whether a view of a report has a table or charts in the pivot explorer. */
export function hasExplorerContent(place: ViewOfReport) {
  const { table, charts } = getExplorer(place);
  return Boolean(table) || charts.length > 0;
}

export function saveTable(place: ViewOfReport, table: SavedTableView) {
  getOwnExplorer(place).table = table;
}

/** A copy of a report's view starts with the original's charts. `table` replaces the original's table. */
export function copyExplorer(from: ViewOfReport, to: ViewOfReport, table?: SavedTableView) {
  const { charts, ...original } = structuredClone(getExplorer(from));
  storeExplorer(to, { ...original, charts, table: table ?? original.table });
}

export function storeExplorer(place: ViewOfReport, draft: ExplorerDraft) {
  place.run.service.data.explorers.set(getPlace(place), keep(place.run, draft));
}

export const listExplorerCharts = (place: ViewOfReport) =>
  getExplorer(place).charts.map((chart) => nameChart(chart, place.run.language));

export function createExplorerChart(place: ViewOfReport, sent: PivotChartRecord) {
  const { charts } = getOwnExplorer(place);
  checkName(place, sent);
  const chart = { visible: true, ...sent, id: takeId(place.run) };
  charts.push(chart);
  return chart;
}

export function updateExplorerChart(place: ViewOfReport, id: unknown, sent: PivotChartRecord) {
  const { charts } = getOwnExplorer(place);
  const index = charts.findIndex((chart) => String(chart.id) === String(id));
  const stored = charts[index];
  if (!stored) throw notFound(`The chart ${id}`);
  checkName(place, sent);
  // A client that sends the translated name back has not renamed the chart.
  const isNamed = sent.name !== nameChart(stored, place.run.language).name;
  const chart = { ...sent, id: Number(id), name: isNamed ? sent.name : stored.name };
  charts[index] = chart;
  return nameChart(chart, place.run.language);
}

export function deleteExplorerCharts(place: ViewOfReport, ids: readonly unknown[]) {
  const explorer = getOwnExplorer(place);
  explorer.charts = explorer.charts.filter(({ id }) => !ids.includes(id));
}

/** Puts charts in order, and shows and hides them. */
export function arrangeExplorerCharts(
  place: ViewOfReport,
  { chartsViewSettings = [] }: Partial<ChartsViewSettings>,
) {
  const explorer = getOwnExplorer(place);
  explorer.charts = explorer.charts
    .map((chart) => ({ ...chart, ...chartsViewSettings.find(({ id }) => id === chart.id) }))
    .sort((a, b) => (a.orderIndex ?? 0) - (b.orderIndex ?? 0));
}

function checkName({ run }: ViewOfReport, { name }: PivotChartRecord) {
  if (!name?.trim()) throw refuse(TEXTS.noName[run.language]);
}

const TEXTS = {
  noName: text(
    'Give the chart a name.',
    'Geben Sie dem Diagramm einen Namen.',
    'Donnez un nom au graphique.',
  ),
  notYours: text(
    'You can’t change what this view shows.',
    'Sie können nicht ändern, was diese Ansicht zeigt.',
    'Vous ne pouvez pas modifier ce que montre cette vue.',
  ),
};
