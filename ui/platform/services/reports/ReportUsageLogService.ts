import { BaseService } from '../../core/http/BaseService';

interface ReportUsage {
  /** The composition in which the report stands. */
  type: string;
  /** The text of its key. */
  reportId: string;
  /** The page, without its query. */
  url: string;
}

/** Counts which reports are opened, and where. Nobody waits for it, or hears if it fails. */
class ReportUsageLogServiceClass extends BaseService {
  sendReportUsageLog({ type, reportId, url }: ReportUsage) {
    const record = { report_id: reportId, type, url };
    return this.post('/ui/reports/_stat/event', record, undefined, { isBackground: true });
  }
}

export const ReportUsageLogService = new ReportUsageLogServiceClass();
