import { useEffectOnce } from '../../../core/react/hooks/commonHooks';
import { Router } from '../../../core/router/Router';
import { ReportUsageLogService } from '../../../services/reports/ReportUsageLogService';

/** Counts each opening of a report, by the type of its host. Without one, nothing is counted. */
export function useUsageLog(type: string | undefined, reportId: string) {
  useEffectOnce(() => {
    if (!type) return;
    const usage = { type, reportId, url: Router.getRef() };
    ReportUsageLogService.sendReportUsageLog(usage).catch((error) => {
      console.debug('The opening of a report was not counted.', error);
    });
  });
}
