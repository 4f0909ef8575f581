import { createElement, type FunctionComponent } from 'react';
import { getComponentDisplayName } from '../../core/react/getComponentDisplayName';
import type { AnyComponent } from '../../core/react/wrapper';
import { ReportKey } from '../model/ReportKey';

interface ReportPlace {
  reportId?: string | number;
  reportURI?: string;
  subId?: string;
  settingsId: number;
}

/** Another report begins anew; another view of the same doesn't. */
export function WithReportAPIKey(component: AnyComponent) {
  const Inner = component as unknown as FunctionComponent<object>;
  function Outer({ reportId, reportURI, subId, ...props }: ReportPlace) {
    const reportKey = new ReportKey({ reportId, reportURI, subId }).toString();
    return createElement(Inner, { ...props, key: reportKey, ...{ reportKey } });
  }
  Outer.displayName = `WithReportAPIKey(${getComponentDisplayName(Inner)})`;
  return Outer;
}
