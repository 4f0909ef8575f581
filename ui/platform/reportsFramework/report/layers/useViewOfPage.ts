import { useLayoutEffect } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { Router } from '../../../core/router/Router';
import type { ReportApiInputProps } from '../../api/ReportApiProps';
import { openViewOfPage, type PageOfReport } from './openedView';
import { useOpenedView } from './useOpenedView';

/** Parameters that are removed from the address once they have set the view that opens first. */
const ONE_SHOT = [
  'initialReportColumnFilters',
  'initialReportGlobalFilters',
  'showCharts',
  'initialReportFiltersMode',
];

type PageProps = PageOfReport & Pick<ReportApiInputProps, 'dirtyCheckPluginRef'>;

/** The view of a report with its own page, whose address contains the report and the view. */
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
