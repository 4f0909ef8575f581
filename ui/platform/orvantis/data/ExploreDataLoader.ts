import { User } from '@tovu/runtime';
import { readRecords } from '../../core/collections/readRecords';
import { ReportExecutionError } from '../../services/reports/ReportExecutionError';
import type { ReportExecutionResponse } from '../../services/reports/reportExecutionRecords';
import type { ReportParameters } from '../../services/reports/reportParamsCodec';
import type { ReportSettingsResponse } from '../../services/reports/reportViewRecords';
import { EXPLORE_EXECUTION_PAGE_SIZE } from '../contract/exploreSettings';
import type { PivotFieldMapping } from '../contract/fieldMapping';
import {
  type ExplorerExecutionRequest,
  executeExplorerReport,
  executeExplorerReportInPages,
  getExplorerReportSettings,
} from '../contract/InsightExplorerApi';
import type { PivotData } from '../engine/PivotData';
import { buildExecutionRequest, buildFieldMapping, createPivotData } from './reportDataTransform';

/** The rows of a report, and what is known of their fields. */
export interface ExploredData {
  data: PivotData;
  metaFields: PivotFieldMapping;
  /** How many the report has. Where that is more than have come, sums aren't those of the report. */
  totalRows: number;
}

export interface ExploreLoadOptions {
  /** What the page sets wins over what is stored with the view. */
  reportParameters?: ReportParameters;
  /** Otherwise all rows are asked for at once. */
  useChunking?: boolean;
  chunkSize?: number;
  /** Rows that are there, and all that will come. */
  onProgress?: (loaded: number, total: number) => void;
  /** Once it is aborted, no more pages are asked for. */
  signal?: AbortSignal;
}

/** The largest page that there is. */
const ALL_ROWS = 2 ** 31 - 1;

/** Runs reports for the explorer. Page by page their rows become columns, and then are forgotten. */
export const ExploreDataLoader = {
  async loadAndTransformDataForReport(reportKey: string, settingsId: number | string) {
    const settings = await getExplorerReportSettings(reportKey, settingsId);
    return ExploreDataLoader.loadAndTransformDataForReportBySettings(reportKey, settings);
  },

  async loadAndTransformDataForReportBySettings(
    reportKey: string,
    settings: Pick<ReportSettingsResponse, 'id' | 'name' | 'settings' | 'report'>,
    options: ExploreLoadOptions = {},
  ): Promise<ExploredData> {
    const { onProgress, signal } = options;
    const metaFields = buildFieldMapping(readRecords(settings.report.columns));
    let data: PivotData | undefined;
    let receivedRows = 0;
    let totalRows = 0;
    for await (const page of runReport(reportKey, buildExecutionRequest(settings), options)) {
      signal?.throwIfAborted();
      if (page.messages) throw new ReportExecutionError(page.messages);
      // An answer without rows still tells of its columns.
      if (!page.header && !page.body) throw new Error('The service has answered without the rows.');
      data ??= createPivotData(metaFields, page.header?.columns);
      const rows = page.body?.rows ?? [];
      data.addPage(readRecords(rows).filter(({ values }) => Array.isArray(values)));
      // Those that can't be read are missing in the sums.
      receivedRows += rows.length;
      totalRows = Math.max(receivedRows, page.meta?.total_rows ?? 0);
      if (page.meta) onProgress?.(data.rowCount, totalRows);
    }
    return { data: data ?? createPivotData(metaFields), metaFields, totalRows };
  },
};

async function* runReport(
  reportKey: string,
  request: ExplorerExecutionRequest,
  {
    reportParameters = {},
    useChunking = User.isToggleEnabled('CHUNKING_INSIGHTS_EXPLORER_REPORTS'),
    chunkSize = EXPLORE_EXECUTION_PAGE_SIZE,
  }: ExploreLoadOptions,
): AsyncGenerator<ReportExecutionResponse> {
  if (useChunking) {
    yield* executeExplorerReportInPages(reportKey, request, reportParameters, chunkSize);
  } else {
    const page = { number: 0, size: ALL_ROWS };
    yield await executeExplorerReport(reportKey, { ...request, page }, reportParameters);
  }
}
