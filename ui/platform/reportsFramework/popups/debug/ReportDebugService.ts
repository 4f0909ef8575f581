/*
 * Fetches the details and the queries that the debug popups show, from paths below the report's
 * own path. Failures are left to the caller.
 */
import { BaseService } from '../../../core/http/BaseService';
import { getReportPath } from '../../../services/reports/reportAddresses';

export interface ReportDebugInfo {
  report_id?: string;
  report_uri?: string;
  database_pool?: string;
  /**
   * Can be text or a number, so convert it before calculating with it.
   */
  max_connection_hold_time_sec?: string | number;
  backend_type?: string;
}

export interface ReportDebugQuery {
  sql?: string;
}

class ReportDebugServiceClass extends BaseService {
  getDebugInfo(reportId: string) {
    return this.get<ReportDebugInfo | undefined>(`${getReportPath(reportId)}/debug/info`);
  }

  getDebugSqlQuery(reportId: string, settingsId: number) {
    return this.get<ReportDebugQuery[] | undefined>(`${getReportPath(reportId)}/debug/queries`, {
      settingsId,
    });
  }
}

export const ReportDebugService = new ReportDebugServiceClass();
