import { classicHost } from '../../core/navigation/classicHost';
import { useEffectOnce } from '../../core/react/hooks/commonHooks';
import type { InlineReportProps } from './layers/openedView';
import { useViewInPage } from './layers/useViewInPage';
import { ReportOnPage, type ReportOnPageProps } from './ReportOnPage';

/** The props that a page sets for a report inside it. They also determine which view opens. */
export type ReportInsidePageProps = InlineReportProps &
  Partial<Omit<ReportOnPageProps, keyof InlineReportProps>>;

/** A report that shares its page with other content. */
export function ReportInsidePage(props: ReportInsidePageProps) {
  useFrameOfClassicPage();
  const view = useViewInPage(props);
  return view ? <ReportOnPage {...props} {...view} /> : null;
}

/** Marks the page for the style sheet if the classic site shows it in a frame. */
function useFrameOfClassicPage() {
  useEffectOnce(() => {
    const page = classicHost.isInClassicHost() ? document.getElementById('_main') : null;
    page?.classList.add('iframe-view');
    return () => page?.classList.remove('iframe-view');
  });
}
