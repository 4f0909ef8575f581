import type { AbortableCollection } from '../../../core/http/AbortableCollection';
import type { RequestOptions } from '../../../core/http/requestTypes';
import type { HeaderRecord } from '../../../core/http/transport';
import { QueryKeySet } from '../../../core/navigation/keySets/QueryKeySet';
import { DataService, EXPLAINED_IN_PLACE } from '../../../services/DataService';
import { assertAbortableContext } from '../../../services/reports/assertAbortableContext';
import { EXECUTION_RESPONSE_CONFIG } from '../../../services/reports/executionResponseConfig';
import { getReportPath } from '../../../services/reports/reportAddresses';
import type { ReportExecutionResponse } from '../../../services/reports/reportExecutionRecords';
import type { ReportExecutionSettings } from '../../../services/reports/reportViewRecords';
import type { ReportState } from '../ReportState';
import type { RowSelectionSettings } from '../reportRecords';
import { getOwnPaging, settingsForExecution } from '../views/sentSettings';
import { loadedData, type ReportExecutionResult } from './loadedData';

/** The result of reports with a custom layout. */
export interface CustomExecutionResult {
  customData: unknown;
}

export interface ReportExecutionParams {
  /** Reads from the main database: the copies that reports use may miss the user's latest changes. */
  isForceDbRefresh?: boolean;
}

interface Execution {
  reportKey: string;
  reportState: ReportState;
  responseConfig?: RequestOptions;
  rowSelectionSettings?: RowSelectionSettings;
  reportExecParams?: ReportExecutionParams;
}

interface CustomExecution {
  reportKey: string;
  reportState: ReportState;
  options?: RequestOptions;
  headers?: HeaderRecord;
  transformBody?: (settings: ReportExecutionSettings) => unknown;
}

/** Runs reports. The requests can be aborted with `abortableContext`. */
export class ReportAPIExecutionService extends DataService {
  constructor({ abortableContext }: { abortableContext: AbortableCollection }) {
    assertAbortableContext(abortableContext);
    super({ abortableContext });
  }

  getReportExecutionUrl(reportKey: string) {
    return `${getReportPath(reportKey)}/execution`;
  }

  /** Returns one page of rows, or the unchanged response for reports with a custom layout. */
  async execute({
    reportKey,
    reportState,
    responseConfig = EXECUTION_RESPONSE_CONFIG,
    rowSelectionSettings,
    reportExecParams,
  }: Execution): Promise<ReportExecutionResult | CustomExecutionResult> {
    const response = await this.customExecute<ReportExecutionResponse>({
      reportKey,
      reportState,
      options: responseConfig,
      headers: reportExecParams?.isForceDbRefresh ? { 'X-Report-Source': 'Main' } : undefined,
    });
    if (!reportState.isColumnBased) return { customData: response };
    const { columns: allColumns, paging } = reportState;
    const rowsOnPage = getOwnPaging(reportState)?.rowsOnPage;
    const result =
      response && loadedData({ response, allColumns, rowSelectionSettings, rowsOnPage });
    if (!result) throw new Error(`The rows of ${reportKey} can't be read.`);
    return { ...result, paging: { ...result.paging, rowOptions: paging?.rowOptions } };
  }

  /** Runs the view with a body that the caller can transform, and returns the response unchanged. */
  customExecute<Answer = unknown>({
    reportKey,
    reportState,
    options,
    headers,
    transformBody = (settings) => settings,
  }: CustomExecution) {
    const body = transformBody(settingsForExecution(reportState));
    return this.post<Answer>(this.getReportExecutionUrl(reportKey), body, headers, {
      ...options,
      fullResponse: false,
    });
  }

  /** Returns the keys of all rows of the view, as a set that the service stores. */
  async retrieveKeySetRef(reportKey: string, reportState: ReportState) {
    const { ref, size } = await this.post<{ ref: number; size: number }>(
      `${getReportPath(reportKey)}/keys`,
      settingsForExecution(reportState),
      undefined,
      { ...EXPLAINED_IN_PLACE, fullResponse: false },
    );
    const keys = new QueryKeySet({ ref, pagination: { totalRows: size } });
    return keys.init(EXPLAINED_IN_PLACE);
  }
}
