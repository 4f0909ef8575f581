/*
 * Builds a wrapper that sends a usage record with the given type, the report's key and the current
 * address from a one-time effect.
 */
import { useEffectOnce } from '../../../core/react/hooks/commonHooks';
import { wrapper } from '../../../core/react/wrapper';
import { Router } from '../../../core/router/Router';
import { ReportUsageLogService } from '../../../services/reports/ReportUsageLogService';

/** Counts each opening of a report. */
export const WithReportUsageLogging = ({ reportType }: { reportType: string }) =>
  wrapper('WithReportUsageLogging', logOpenings(reportType));

const logOpenings = (type: string) =>
  function useUsageLog({ reportKey: reportId }: { reportKey: string }) {
    useEffectOnce(() => {
      const usage = { type, reportId, url: Router.getRef() };
      // Catching the failure here keeps it from becoming an unhandled rejection; the report isn't
      // affected.
      ReportUsageLogService.sendReportUsageLog(usage).catch((error) => {
        console.debug('The opening of a report was not counted.', error);
      });
    });
    return {};
  };
