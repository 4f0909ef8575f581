import { useLayoutEffect } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { Router } from '../../../core/router/Router';
import type { ReportApiInputProps } from '../../api/ReportApiProps';
import { openViewOfPage, type PageOfReport } from './openedView';
import { useOpenedView } from './useOpenedView';

/** They are for the first opening, and a reload shows the view as it is stored. */
const ONE_SHOT = [
  'initialReportColumnFilters',
  'initialReportGlobalFilters',
  'showCharts',
  'initialReportFiltersMode',
];

type PageProps = PageOfReport & Pick<ReportApiInputProps, 'dirtyCheckPluginRef'>;

/** For a report with a page of its own: its address names the report and the view. */
export function useViewOfPage(props: PageProps) {
  const { view, setView, supplied } = useOpenedView(props.dirtyCheckPluginRef, switchTo);
  const open = useEvent(() => {
    setView(openViewOfPage(props, Router.getParams()));
    Router.removeParams(ONE_SHOT);
  });
  useLayoutEffect(open, [open]);
  return view && { ...view, ...supplied };
}

type ViewOfPage = ReturnType<typeof openViewOfPage>;

function switchTo(view: ViewOfPage, settingsId: number): ViewOfPage {
  Router.addParams({ settingsId });
  return {
    ...view,
    settingsId,
    initialReportFiltersMode: undefined,
    initialReportColumnFilters: undefined,
    initialReportGlobalFilters: undefined,
  };
}
