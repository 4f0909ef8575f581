import { DataService, EXPLAINED_IN_PLACE } from '../../../services/DataService';

/** What people may do with the background schedules of a report. */
class ScheduleReportServiceClass extends DataService {
  /** Whether the user has as many schedules as are allowed. */
  async getIsScheduleLimited(reportId: string) {
    const answer = await this.ask<{ limit_exceeded: boolean }>(reportId, 'schedule-report-limit');
    return answer.limit_exceeded;
  }

  getScheduleInfo(reportId: string) {
    return this.ask<{ show_never_expire_option?: boolean }>(reportId, 'schedule-info');
  }

  private ask<Answer>(reportId: string, question: string) {
    const path = `/ui/reports/${encodeURIComponent(reportId)}/settings/${question}`;
    return this.read<Answer>(path, undefined, undefined, EXPLAINED_IN_PLACE);
  }
}

export const ScheduleReportService = new ScheduleReportServiceClass();
