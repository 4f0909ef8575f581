/*
 * Keeps the charts of each report view and lets users create, change, delete, arrange and copy
 * them. The lists live in the service's reportCharts and are filled from the report's drafts when
 * first needed. getCharts hands out the stored array itself, so the other functions change it in
 * place. Creating, changing, deleting and arranging check the user's rights before they touch
 * anything. What clients receive goes through describe, which adds the position, links and
 * translated title.
 */
import type {
  ChartSettingDto,
  ReportChartSetting,
} from '../../../../ui/platform/reportsFramework/reportCharts/model/chartRecords';
import { text } from '../../data/languages';
import { notFound, refuse } from '../../refusals';
import type { ChartDraft, OpenReport, ReportRun } from '../engine/reportTypes';
import type { StoredView } from '../reportRecords';
import { mayChange, REPORT_DEFAULT } from '../views';

/** How many charts of a view a report shows. */
export const MOST_CHARTS = 6;

interface ViewOfReport {
  run: ReportRun;
  key: string;
  report: OpenReport;
  view: Pick<StoredView, 'id'> & Partial<StoredView>;
}

/**
 * Holds the company but no account, so users of a company who open the same view share its charts.
 */
const getPlace = ({ run, key, view }: ViewOfReport) => `${run.company_id} ${key} ${view.id}`;

/** The charts of a view in their order, created at the first request. */
function getCharts(place: ViewOfReport) {
  // A list without charts is stored too and isn't replaced, since [] isn't nullish. Otherwise
  // deleted charts would come back with the next request.
  const { reportCharts } = place.run.service.data;
  const charts = reportCharts.get(getPlace(place)) ?? createCharts(place);
  reportCharts.set(getPlace(place), charts);
  return charts;
}

/** The charts with which a view is created. */
function listDrafts({ report, view }: ViewOfReport) {
  // The test of account_id keeps a user's view from getting the charts of a report's view that
  // happens to have the same name.
  const own = report.views?.find(({ name }) => name === view.name && view.account_id === undefined);
  return (view.id === REPORT_DEFAULT ? report.charts?.standard : own?.charts) ?? [];
}

/**
 * Negative ids mark charts that belong to the report: if the next number is 8, a draft with
 * isDefined gets -8. The drafts' own facts follow the defaults and replace them. Titles are stored
 * in the language of whoever opens the view first, which translateTitle evens out later.
 */
function createCharts(place: ViewOfReport): ReportChartSetting[] {
  const { run } = place;
  return listDrafts(place).map((draft) => {
    const { title, isDefined, categories, metrics, ...facts } = draft;
    const id = takeId(run);
    return {
      chart_type: 'VBAR',
      visible: true,
      show_category_title: true,
      show_metric_title: true,
      ...SIZE,
      ...facts,
      id: isDefined ? -id : id,
      chart_title: title[run.language],
      categories: categories.map(toField),
      metrics: metrics.map(toField),
    } as ReportChartSetting;
  });
}

/** The chart's title in the user's language, unless a user has changed it. */
function translateTitle(place: ViewOfReport, title: ReportChartSetting['chart_title']) {
  // Looks the stored title up in all languages of the drafts: a title stored in German is shown in
  // French to a French reader. A title that matches no draft stays as it is.
  const titles = listDrafts(place).map((draft) => draft.title);
  return (
    titles.find((known) => Object.values(known).includes(String(title)))?.[place.run.language] ??
    title
  );
}

const SIZE = { report_chart_width: 1, report_chart_height: 4 };
const toField = ([id, operation]: ChartDraft['metrics'][number]) => ({ id, operation });

/**
 * The counter is shared by all views, so a number isn't given out twice. It must be raised before
 * it is read.
 */
function takeId({ service }: ReportRun) {
  service.data.lastChartId += 1;
  return service.data.lastChartId;
}

/** Whether the user may arrange the view's charts. In the report's built-in view, all users may. */
const mayArrange = ({ run, view }: ViewOfReport) =>
  view.id === REPORT_DEFAULT || mayChange(run, view as StoredView);

function checkRights(place: ViewOfReport) {
  if (!mayArrange(place)) throw refuse(TEXTS.notYours[place.run.language]);
}

/**
 * The added values follow the chart's own and so win over old copies that a client sent back and
 * that were stored. The chart must already be in the list, or its order would be -1.
 */
function describe(place: ViewOfReport, chart: ReportChartSetting): ReportChartSetting {
  const { key, view } = place;
  const path = `/ui/reports/${encodeURIComponent(key)}/settings/${view.id}/chart/settings/${chart.id}`;
  // Charts with a negative id get no links, though updateChart accepts them.
  const isOwn = mayArrange(place) && Number(chart.id) > 0;
  return {
    ...chart,
    chart_title: translateTitle(place, chart.chart_title),
    report_id: key,
    report_settings_id: view.id,
    order: getCharts(place).findIndex(({ id }) => id === chart.id),
    report_show_url: `reports/library/${key.toLowerCase()}`,
    _links: isOwn ? { update: path, delete: path } : {},
  };
}

/**
 * Compares as texts, so "12" from a path finds the chart 12.
 */
function findChart(place: ViewOfReport, id: unknown) {
  const chart = getCharts(place).find((candidate) => String(candidate.id) === String(id));
  if (!chart) throw notFound(`The chart ${id}`);
  return chart;
}

export const listCharts = (place: ViewOfReport) =>
  getCharts(place).map((chart) => describe(place, chart));

export const getChart = (place: ViewOfReport, id: unknown) => describe(place, findChart(place, id));

export function createChart(place: ViewOfReport, sent: ChartSettingDto) {
  checkRights(place);
  checkChart(place, sent);
  // The id comes last, so a sent one can't replace the new number. Both checks run before takeId,
  // so a refused chart uses up no number.
  const chart = { visible: true, ...SIZE, ...sent, id: takeId(place.run) };
  getCharts(place).push(chart);
  return describe(place, chart);
}

/** Changes the sent fields of a chart, even of one that belongs to the report and can't be deleted. */
export function updateChart(place: ViewOfReport, id: unknown, sent: Partial<ReportChartSetting>) {
  checkRights(place);
  const chart = findChart(place, id);
  // The check needs the merged chart, since a change may leave out the title or the categories.
  // Nothing is stored until it has passed.
  const changed = { ...chart, ...sent, id: chart.id };
  checkChart(place, changed);
  // Writes into the stored object, which keeps its place in the list.
  return describe(place, Object.assign(chart, changed));
}

export function deleteChart(place: ViewOfReport, id: unknown) {
  checkRights(place);
  const chart = findChart(place, id);
  if (!mayDelete(chart)) throw refuse(describeKept(place, chart));
  const charts = getCharts(place);
  charts.splice(charts.indexOf(chart), 1);
}

const mayDelete = ({ id, system }: ReportChartSetting) => !system && Number(id) > 0;

const describeKept = (place: ViewOfReport, chart: ReportChartSetting) =>
  TEXTS.isKept[place.run.language].replace('{title}', translateTitle(place, chart.chart_title));

/**
 * The order of settings is the new order of the charts.
 */
interface Arrangement {
  settings?: { id: number; visible?: boolean }[];
  removed?: { id: number }[];
}

/** Orders, shows, hides and removes charts. Returns a message for each chart that can't be removed. */
export function arrangeCharts(place: ViewOfReport, { settings = [], removed = [] }: Arrangement) {
  checkRights(place);
  const charts = getCharts(place);
  const gone = charts.filter((chart) => removed.some(({ id }) => id === chart.id));
  // Charts that can't be deleted stay in the list even if their removal was asked for; the
  // messages below name them.
  const kept = charts.filter((chart) => !gone.includes(chart) || !mayDelete(chart));
  // Charts that settings doesn't mention go to the end and keep their order there, since sorting
  // is stable. Charts 1, 2, 3 with settings for 3 and 1 become 3, 1, 2.
  const getOrder = ({ id }: ReportChartSetting) => {
    const order = settings.findIndex((entry) => entry.id === id);
    return order < 0 ? settings.length : order;
  };
  for (const chart of kept) {
    chart.visible = settings.find(({ id }) => id === chart.id)?.visible ?? chart.visible;
  }
  // Refills the same array, because reportCharts holds a reference to it.
  charts.splice(0, charts.length, ...kept.sort((a, b) => getOrder(a) - getOrder(b)));
  return gone
    .filter((chart) => !mayDelete(chart))
    .map((chart) => ({ severity: 'WARN', text: describeKept(place, chart) }));
}

/** A view that is saved under a new name starts with copies of the original's charts. */
export function copyCharts(from: ViewOfReport, to: ViewOfReport) {
  // Deep copies keep changes to the categories of one view out of the other. Negative ids stay, so
  // the report's charts can't be deleted from the copy either; the others get new numbers.
  const copies = getCharts(from).map((chart) => ({
    ...structuredClone(chart),
    id: Number(chart.id) < 0 ? chart.id : takeId(from.run),
  }));
  to.run.service.data.reportCharts.set(getPlace(to), copies);
}

/**
 * Metrics may be missing, as runChart returns a RowCount for each row anyway.
 */
function checkChart({ run }: ViewOfReport, { chart_title, categories }: Partial<ChartSettingDto>) {
  if (!chart_title?.trim()) throw refuse(TEXTS.noTitle[run.language]);
  if (!categories?.length) throw refuse(TEXTS.noCategory[run.language]);
}

const TEXTS = {
  isKept: text(
    '“{title}” belongs to the report and can’t be deleted.',
    '„{title}“ gehört zum Bericht und kann nicht gelöscht werden.',
    '« {title} » fait partie du rapport et ne peut pas être supprimé.',
  ),
  noCategory: text(
    'Choose a category for the chart.',
    'Wählen Sie eine Kategorie für das Diagramm.',
    'Choisissez une catégorie pour le graphique.',
  ),
  noTitle: text(
    'Give the chart a title.',
    'Geben Sie dem Diagramm einen Titel.',
    'Donnez un titre au graphique.',
  ),
  notYours: text(
    'Only the owner of this view can change its charts.',
    'Nur wem die Ansicht gehört, kann ihre Diagramme ändern.',
    'Seul le propriétaire de cette vue peut modifier ses graphiques.',
  ),
};
