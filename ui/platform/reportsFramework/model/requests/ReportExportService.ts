import { localize } from '@tovu/i18n';
import type { FullResponse } from '../../../core/http/requestTypes';
import { DataService, EXPLAINED_IN_PLACE } from '../../../services/DataService';
import { EXECUTION_RESPONSE_CONFIG } from '../../../services/reports/executionResponseConfig';
import { getReportPath } from '../../../services/reports/reportAddresses';
import type { ReportState } from '../ReportState';
import { settingsForExport } from '../views/sentSettings';
import '../texts';

/** A completed export, with its address and the service's details. */
export interface ExportJob {
  jobUrl: string;
  jobId: string;
  /** File types for which the export is too large. */
  exportTypesExceedsLimit?: string[];
  [field: string]: unknown;
}

interface ExportJobStatus {
  /** The status of the export: "done", "failed", or any other value while it is running. */
  status?: string;
  assets?: Record<string, unknown>[];
}

export interface PrintOptions {
  isPaged?: boolean;
  showHeader?: boolean;
  useUnicode?: boolean;
}

type AbortCheck = () => boolean;

/** How often the client requests the state of an export's job, in ms. */
const EXPORT_POLL_INTERVAL_MS = 500;
const never = () => new Promise<never>(() => {});
const toFlag = (value?: boolean) => (value ? 1 : 0);

/** Exports and prints reports. The service runs both as jobs. */
class ReportExportServiceClass extends DataService {
  /** Exports the view's rows as a job whose file can be downloaded. Never settles once it is aborted. */
  async loadExportAssets(reportKey: string, reportState: ReportState, isAborted?: AbortCheck) {
    const { statusCode, data, headers } = await this.post<FullResponse<{ id: string | number }>>(
      `${getReportPath(reportKey)}/export`,
      settingsForExport(reportState),
      undefined,
      { ...EXPLAINED_IN_PLACE, fullResponse: true },
    );
    const { location: url } = headers;
    if (statusCode !== 202 || !url) throw new Error('Something went wrong during report export');
    return this.pollReportExport({ id: String(data.id), url }, isAborted);
  }

  async pollReportExport(
    { id, url }: { id: string; url: string },
    isAborted: AbortCheck = () => false,
  ): Promise<ExportJob> {
    while (!isAborted()) {
      const job = await this.read<ExportJobStatus>(url, undefined, undefined, EXPLAINED_IN_PLACE);
      if (job.status === 'done') return { ...job.assets?.[0], jobUrl: url, jobId: id };
      // Also gives up if the job has no status, since it might never be completed.
      if (!job.status || job.status === 'failed') throw localize('core.difficultyRetrievingData');
      await new Promise((resolve) => setTimeout(resolve, EXPORT_POLL_INTERVAL_MS));
    }
    return never();
  }

  downloadDataUrl(jobId: string) {
    return `/ui/reports/exports/${encodeURIComponent(jobId)}/data`;
  }

  printDataUrl(jobId: string) {
    return `/ui/reports/exports/${encodeURIComponent(jobId)}/print/data`;
  }

  async getDownloadLink(address: string) {
    const { download } = await this.read<{ download: string }>(
      address,
      undefined,
      undefined,
      EXPLAINED_IN_PLACE,
    );
    return download;
  }

  /** Saves an exported file to the user's online drive. `address` contains the folder. */
  saveToGoogleDrive(address: string) {
    return this.makeRequest(
      { type: 'GET', url: address },
      { ...EXPLAINED_IN_PLACE, isRequired: true },
    );
  }

  executeDeliverTo(address: string, body: unknown) {
    return this.post(address, body, undefined, EXECUTION_RESPONSE_CONFIG);
  }

  /** Loads the view's rows as HTML for printing. */
  async getReportForPrint(
    reportKey: string,
    reportState: ReportState,
    { isPaged, showHeader, useUnicode }: PrintOptions = {},
    isAborted?: AbortCheck,
  ) {
    const { jobId } = await this.loadExportAssets(reportKey, reportState, isAborted);
    const query = this.composeQuery({
      export_type: isPaged ? 'HtmlPaged' : 'Html',
      show_header: toFlag(showHeader),
      use_unicode: toFlag(useUnicode),
    });
    const url = await this.getDownloadLink(this.printDataUrl(jobId) + query);
    return this.makeRequest<string>(
      { type: 'GET', url, dataType: 'text' },
      { ...EXPLAINED_IN_PLACE, isRequired: true },
    );
  }

  getSettingsForExportPayload(reportState: ReportState) {
    return settingsForExport(reportState);
  }
}

export const ReportExportService = new ReportExportServiceClass();
