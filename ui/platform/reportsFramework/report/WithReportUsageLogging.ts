/*
 * Wraps a report component so that mounting it sends one usage record, with the given type, the
 * report's key and the current address, while the props pass through unchanged.
 */
import { createElement, type FunctionComponent } from 'react';
import { getComponentDisplayName } from '../../core/react/getComponentDisplayName';
import { useEffectOnce } from '../../core/react/hooks/commonHooks';
import type { AnyComponent } from '../../core/react/wrapper';
import { Router } from '../../core/router/Router';
import { ReportUsageLogService } from '../../services/reports/ReportUsageLogService';

/** Counts each opening of a report. */
export const WithReportUsageLogging =
  ({ reportType }: { reportType: string }) =>
  (component: AnyComponent) => {
    const Inner = component as unknown as FunctionComponent<object>;
    function Outer(props: { reportKey: string }) {
      // Runs once per mounted component, so drawing it again with another `reportKey` sends no
      // second record.
      useEffectOnce(() => {
        const usage = { type: reportType, reportId: props.reportKey, url: Router.getRef() };
        // Nothing waits for the record. A failure is only logged, so it can't disturb the report.
        ReportUsageLogService.sendReportUsageLog(usage).catch((error) => {
          console.debug('The opening of a report was not counted.', error);
        });
      });
      return createElement(Inner, props);
    }
    Outer.displayName = `WithReportUsageLogging(${getComponentDisplayName(Inner)})`;
    return Outer;
  };
