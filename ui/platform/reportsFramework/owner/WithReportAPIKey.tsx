import { createElement, type FunctionComponent } from 'react';
import { getComponentDisplayName } from '../../core/react/getComponentDisplayName';
import { ReportKey } from '../model/ReportKey';

interface ReportPlace {
  reportId?: string | number;
  reportURI?: string;
  subId?: string;
  settingsId: number;
}

/** Another report begins anew; another view of the same doesn't. */
export function WithReportAPIKey<Props extends object>(
  component: FunctionComponent<Props & { reportKey: string; settingsId: number }>,
) {
  const Inner = component as FunctionComponent<object>;
  function Outer({ reportId, reportURI, subId, ...props }: Omit<Props, 'reportKey'> & ReportPlace) {
    const reportKey = new ReportKey({ reportId, reportURI, subId }).toString();
    return createElement(Inner, { ...props, key: reportKey, ...{ reportKey } });
  }
  Outer.displayName = `WithReportAPIKey(${getComponentDisplayName(Inner)})`;
  return Outer;
}
