import { createElement, useLayoutEffect } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { customWrapper } from '../../../core/react/wrapper';
import { Router } from '../../../core/router/Router';
import type { ReportApiInputProps } from '../../api/ReportApiProps';
import { type OpenedView, openViewOfPage } from './openedView';
import { useOpenedView } from './useOpenedView';

/** They are for the first opening, and a reload shows the view as it is stored. */
const ONE_SHOT = [
  ...['initialReportColumnFilters', 'initialReportGlobalFilters'],
  ...['showCharts', 'initialReportFiltersMode'],
];

type PageProps = Pick<OpenedView, 'reportId' | 'subId'> &
  Pick<ReportApiInputProps, 'dirtyCheckPluginRef'>;

/** For a report with a page of its own: its address names the report and the view. */
export const withReportQueryParams = customWrapper(
  'withReportQueryParams',
  function ReportOfPage(props: PageProps, Inner) {
    const { view, setView, supplied } = useOpenedView(props.dirtyCheckPluginRef, switchTo);
    const open = useEvent(() => {
      setView(openViewOfPage(props, Router.getParams()));
      Router.removeParams(ONE_SHOT);
    });
    useLayoutEffect(open, [open]);
    return view ? createElement(Inner, { ...props, ...view, ...supplied }) : null;
  },
);

function switchTo(view: OpenedView, settingsId: number): OpenedView {
  Router.addParams({ settingsId });
  return {
    ...view,
    settingsId,
    initialReportFiltersMode: undefined,
    initialReportColumnFilters: undefined,
    initialReportGlobalFilters: undefined,
  };
}
