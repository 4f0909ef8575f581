import { useEffectOnce } from '../../../core/react/hooks/commonHooks';
import { Router } from '../../../core/router/Router';
import { ReportUsageLogService } from '../../../services/reports/ReportUsageLogService';

/** Logs each opening of a report under a type such as "InlineReport". Without one, nothing is logged. */
export function useUsageLog(type: string | undefined, reportId: string) {
  useEffectOnce(() => {
    if (!type) return;
    const usage = { type, reportId, url: Router.getRef() };
    ReportUsageLogService.sendReportUsageLog(usage).catch((error) => {
      console.debug('The opening of a report was not counted.', error);
    });
  });
}
