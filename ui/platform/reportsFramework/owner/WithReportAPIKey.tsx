/*
 * Builds one string from the three values that identify a report and gives it to the wrapped
 * component, while the other props pass through.
 */
import { createElement } from 'react';
import { customWrapper } from '../../core/react/wrapper';
import { ReportKey } from '../model/ReportKey';

interface ReportPlace {
  reportId?: string | number;
  reportURI?: string;
  subId?: string;
  settingsId: number;
}

/** Another report begins anew; another view of the same doesn't. */
export const WithReportAPIKey = customWrapper(
  'WithReportAPIKey',
  function Keyed({ reportId, reportURI, subId, ...props }: ReportPlace, Inner) {
    const reportKey = new ReportKey({ reportId, reportURI, subId }).toString();
    // React keeps `key` for itself, so the component reads the same string from `reportKey`.
    return createElement(Inner, { ...props, key: reportKey, ...{ reportKey } });
  },
);
