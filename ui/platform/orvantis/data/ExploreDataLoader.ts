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

/** The rows of a report, and descriptions of their fields. */
export interface ExploredData {
  data: PivotData;
  metaFields: PivotFieldMapping;
  /** The number of rows in the report. If fewer rows are loaded, the table's sums are incomplete. */
  totalRows: number;
}

export interface ExploreLoadOptions {
  /** Parameters that the page sets. They override those that are stored with the report's view. */
  reportParameters?: ReportParameters;
  /** Whether rows are requested page by page. Otherwise all rows are requested at once. */
  useChunking?: boolean;
  chunkSize?: number;
  /** Receives the number of loaded rows, and of all rows. */
  onProgress?: (loaded: number, total: number) => void;
  /** Once the signal is aborted, no more pages are requested. */
  signal?: AbortSignal;
}

/** The largest possible page size, to load all rows at once. */
const ALL_ROWS = 2 ** 31 - 1;

/** Runs reports for the pivot explorer. Converts the rows into columns page by page, and discards them. */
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
      // Even a response without rows has a header, which describes the columns.
      if (!page.header && !page.body) throw new Error('The service has answered without the rows.');
      data ??= createPivotData(metaFields, page.header?.columns);
      const rows = page.body?.rows ?? [];
      data.addPage(readRecords(rows).filter(({ values }) => Array.isArray(values)));
      // Rows that can't be read count as received, although they are missing in the sums.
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
