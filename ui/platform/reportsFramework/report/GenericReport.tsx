/*
 * Shows a report on a page of its own in two steps: useViewOfPage finds the view to open, and
 * ReportOnPage renders it. Nothing is rendered as long as there is no view.
 */
import { withDirtyStateWarning } from '../../components/wrappers/withDirtyStateWarning';
import type { ReportApiInputProps } from '../api/ReportApiProps';
import type { PageOfReport } from './layers/openedView';
import { useViewOfPage } from './layers/useViewOfPage';
import { ReportOnPage } from './ReportOnPage';
import type { ReportLook } from './ReportProps';

export interface GenericReportProps
  extends PageOfReport,
    Pick<
      ReportApiInputProps,
      'boundComponents' | 'isRenderMobileVersion' | 'onExposeBoundComponents'
    >,
    Pick<
      ReportLook,
      'aboveRows' | 'isShowFullScreenButton' | 'isShowReportTitle' | 'parametersAboveRows'
    > {
  reportURI?: string;
}

/** A report with a page of its own, whose address contains the report and its view. */
export const GenericReport = withDirtyStateWarning()(function GenericReport(
  props: GenericReportProps,
) {
  const view = useViewOfPage(props);
  if (!view) return null;
  // The order matters: values of the view replace props of the same name, and the fixed settings
  // below replace both, so a caller can't change the layout type or the usage type.
  return (
    <ReportOnPage
      {...props}
      {...view}
      isNavigationApiEnabled
      outerLayoutType="PAGE"
      usageType="GenericReport"
    />
  );
});
