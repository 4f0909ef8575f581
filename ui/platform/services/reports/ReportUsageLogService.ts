import { BaseService } from '../../core/http/BaseService';

interface ReportUsage {
  /** The component that shows the report, such as "InlineReport". */
  type: string;
  /** The report's key as a text. */
  reportId: string;
  /** The route of the page that contains the report, without its query. */
  url: string;
}

/** Logs which reports are opened, and where. Runs in the background, so errors aren't shown. */
class ReportUsageLogServiceClass extends BaseService {
  sendReportUsageLog({ type, reportId, url }: ReportUsage) {
    const record = { report_id: reportId, type, url };
    return this.post('/ui/reports/_stat/event', record, undefined, { isBackground: true });
  }
}

export const ReportUsageLogService = new ReportUsageLogServiceClass();
