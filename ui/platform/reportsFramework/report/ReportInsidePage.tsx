import { classicHost } from '../../core/navigation/classicHost';
import { useEffectOnce } from '../../core/react/hooks/commonHooks';
import type { InlineReportProps } from './layers/openedView';
import { useViewInPage } from './layers/useViewInPage';
import { ReportOnPage, type ReportOnPageProps } from './ReportOnPage';

/** What a host says of its report. What is open, and how, follows from that. */
export type ReportInsidePageProps = InlineReportProps &
  Partial<Omit<ReportOnPageProps, keyof InlineReportProps>>;

/** A report that shares its page with others. */
export function ReportInsidePage(props: ReportInsidePageProps) {
  useFrameOfClassicPage();
  const view = useViewInPage(props);
  return view ? <ReportOnPage {...props} {...view} /> : null;
}

/** Marks a page that an older one shows in a frame. */
function useFrameOfClassicPage() {
  useEffectOnce(() => {
    const page = classicHost.isInClassicHost() ? document.getElementById('_main') : null;
    page?.classList.add('iframe-view');
    return () => page?.classList.remove('iframe-view');
  });
}
