import { readRecords } from '../../core/collections/readRecords';
import { isUnanswered } from '../../core/http/isUnanswered';
import type { FullResponse } from '../../core/http/requestTypes';
import { DataService, EXPLAINED_IN_PLACE } from '../../services/DataService';
import { getReportPath, getViewPath } from '../../services/reports/reportAddresses';
import type { ReportExecutionResponse } from '../../services/reports/reportExecutionRecords';
import { type ReportParameters, toReportQuery } from '../../services/reports/reportParamsCodec';
import type { ReportSettingsResponse } from '../../services/reports/reportViewRecords';
import type { PivotChartRecord } from './chartRecords';
import type {
  ChartsViewSettings,
  ExplorerExportSettings,
  GuidedAnalysisTemplates,
  InsightExplorerView,
} from './explorerRecords';
import { EXPLORE_EXECUTION_PAGE_SIZE } from './exploreSettings';
import type { SavedTableView } from './tableRecords';

/** The settings of a view that are needed to run its report. */
export interface ExplorerExecutionRequest {
  parameters?: ReportParameters | null;
  page?: { number: number; size: number };
  [setting: string]: unknown;
}

/** With this header, the service adds to each column what the pivot explorer can do with the column. */
const EXPLORER_MODE = { 'X-ViewMode-Insight-Explorer': '1' };

/** Saving continues after the user leaves the screen, so these requests are never aborted. */
const service = new DataService();

const getExplorerPath = (reportKey: string, settingsId: number | string) =>
  `${getViewPath(reportKey, settingsId)}/insight-explorer-view`;

const read = <Answer>(path: string) =>
  service.read<Answer>(path, undefined, undefined, EXPLAINED_IN_PLACE);

const post = <Answer>(path: string, body: unknown, headers?: Record<string, string>) =>
  service.post<Answer>(path, body, headers, { ...EXPLAINED_IN_PLACE, fullResponse: false });

export async function getExplorerView(reportKey: string, settingsId: number | string) {
  const view = await read<InsightExplorerView>(getExplorerPath(reportKey, settingsId));
  const { table, charts, explore, _links } = view;
  // If an incomplete response passed for an empty view, a new table would replace the stored one.
  if (!table && !charts && !explore && !_links) {
    throw new Error('The service has answered without the explorer’s view.');
  }
  return view;
}

/** Stores the pivot explorer's table. The response is requested as text, since it may be empty. */
export async function saveExplorerTable(
  reportKey: string,
  settingsId: number | string,
  table: SavedTableView,
) {
  const path = `${getExplorerPath(reportKey, settingsId)}/table`;
  await service.put(path, table, undefined, EXPLAINED_IN_PLACE, 'text');
}

/** Resolves with the id of the new chart. */
export async function createExplorerChart(
  reportKey: string,
  settingsId: number | string,
  { id: _, ...chart }: PivotChartRecord,
) {
  const path = `${getExplorerPath(reportKey, settingsId)}/charts`;
  const options = { ...EXPLAINED_IN_PLACE, fullResponse: true };
  try {
    const { headers } = await service.post<FullResponse>(path, chart, undefined, options);
    const id = /\/(\d+)$/.exec(headers.location ?? '')?.[1];
    if (id) return Number(id);
  } catch (failure) {
    if (!isUnanswered(failure)) throw failure;
    // The chart may exist even if the response was lost. Another try would create a second one.
    const charts = await getExplorerCharts(reportKey, settingsId).catch(() => []);
    const { name, orderIndex } = chart;
    const made = readRecords(charts).find(
      (other) => other.name === name && other.orderIndex === orderIndex,
    );
    if (!made?.id) throw failure;
    return made.id;
  }
  throw new Error('The service has answered without the new chart.');
}

export const getExplorerCharts = (reportKey: string, settingsId: number | string) =>
  read<PivotChartRecord[]>(`${getExplorerPath(reportKey, settingsId)}/charts`);

export async function updateExplorerChart(
  reportKey: string,
  settingsId: number | string,
  chart: PivotChartRecord,
) {
  const path = `${getExplorerPath(reportKey, settingsId)}/charts/${chart.id}`;
  const options = { ...EXPLAINED_IN_PLACE, fullResponse: false };
  const stored = await service.put<PivotChartRecord | null>(path, chart, undefined, options);
  if (!stored?.id) throw new Error('The service has answered without the changed chart.');
  return stored;
}

export const deleteExplorerCharts = (
  reportKey: string,
  settingsId: number | string,
  chartIds: readonly number[],
) => post(`${getExplorerPath(reportKey, settingsId)}/charts/actions/delete`, { chartIds });

export const updateExplorerChartsView = (
  reportKey: string,
  settingsId: number | string,
  viewSettings: ChartsViewSettings,
) => post(`${getExplorerPath(reportKey, settingsId)}/charts/actions/view-update`, viewSettings);

export async function getExplorerExportSettings(reportKey: string) {
  const path = `${getReportPath(reportKey)}/insight-explorer-export-settings`;
  const settings = await read<ExplorerExportSettings>(path);
  return { ...settings, export_types: readRecords(settings.export_types) };
}

export const getExplorerReportSettings = (
  reportKey: string,
  settingsId: number | string,
  parameters?: ReportParameters,
  additionalFields?: readonly string[],
) =>
  service.read<ReportSettingsResponse>(
    getViewPath(reportKey, settingsId),
    toReportQuery(parameters, additionalFields),
    EXPLORER_MODE,
    EXPLAINED_IN_PLACE,
  );

/** Parameters from the page around the pivot explorer override those that are saved with the view. */
export const executeExplorerReport = (
  reportKey: string,
  request: ExplorerExecutionRequest,
  parameters?: ReportParameters,
) =>
  post<ReportExecutionResponse>(
    `${getReportPath(reportKey)}/execution`,
    { ...request, parameters: { ...request.parameters, ...parameters } },
    EXPLORER_MODE,
  );

/**
 * Loads the rows page by page. Each page is requested only after the previous one has been processed. If the
 * report fails, the messages are in its only page.
 */
export async function* executeExplorerReportInPages(
  reportKey: string,
  request: ExplorerExecutionRequest,
  parameters?: ReportParameters,
  pageSize = EXPLORE_EXECUTION_PAGE_SIZE,
) {
  for (let number = 0; ; number++) {
    const page = { number, size: pageSize };
    const answer = await executeExplorerReport(reportKey, { ...request, page }, parameters);
    yield answer;
    if (answer.messages || answer.meta?.is_last_page !== false) return;
  }
}

export const getReportTemplates = (reportKey: string) =>
  read<GuidedAnalysisTemplates>(`${getReportPath(reportKey)}/templates`);

/** Creates a view that answers a question of the guided analysis, and resolves with the view's id. */
export async function generateReportView(
  reportKey: string,
  templateName: string,
  answers: Readonly<Record<string, string>>,
) {
  const answer = await service.put<number | null>(
    `${getReportPath(reportKey)}/templates/${encodeURIComponent(templateName)}/actions/generate-report-view`,
    answers,
    undefined,
    { ...EXPLAINED_IN_PLACE, fullResponse: false },
  );
  const id = Number(answer);
  if (!id) throw new Error('The service has answered without the new view.');
  return id;
}
