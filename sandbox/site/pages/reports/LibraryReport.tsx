import { type ComponentProps, type ComponentType, type ReactNode, useState } from 'react';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { useIsMobileBreakpoint } from '../../../../ui/platform/core/react/hooks/modifierHooks';
import { useIsLessThanBreakPoint } from '../../../../ui/platform/core/react/hooks/windowResizeHooks';
import { Device } from '../../../../ui/platform/core/shell/Device';
import { FailureFrameContext } from '../../../../ui/platform/reportsFramework/owner/ReportFailure';
import { GenericReport } from '../../../../ui/platform/reportsFramework/report/GenericReport';
import { isExplorer, place } from '../../layout/place';
import { WaitingExplorer } from '../../layout/WaitingPage';
import { ReportPlace } from '../../parts/ReportPlace';
import { ReportPageHead } from '../../parts/WaitingReport';
import './LibraryReport.css';

/** The fields above the rows, for reports that users often run for other days or employees. */
const QUICK_FILTERS: Readonly<Record<string, readonly { name: string }[]>> = {
  DETAILED_HOURS: [{ name: 'Period' }, { name: 'AccountList' }, { name: 'CostCenters' }],
  MONTHLY_HOURS: [{ name: 'Months' }],
};

type Pieces = Parameters<
  NonNullable<ComponentProps<typeof GenericReport>['onExposeBoundComponents']>
>[0];

/** A report that can't be loaded doesn't render the page's header. */
const addHead = (notice: ReactNode) => (
  <>
    <ReportPageHead />
    {notice}
  </>
);

/** A report of the library on a page of its own. The report renders the page's header itself. */
export function LibraryReport({ id }: { id: string }) {
  const [pieces, setPieces] = useState<Pieces>();
  const [isExplored] = useState(() => isExplorer(place.value));
  const isNarrow = useIsMobileBreakpoint();
  // On phones, the app already fills the screen, and its header shows the report's title.
  const isInPhoneApp = isNarrow && Device.hybrid;
  const config = QUICK_FILTERS[id];
  // Only wide screens show the fields above the report, so others don't load the fields' large code.
  const hasRoom = !useIsLessThanBreakPoint(1200);
  const Filters = pieces?.EXTERNAL_GLOBAL_FILTERS as
    | ComponentType<{ config: typeof config }>
    | null
    | undefined;
  return (
    <PageLayout isDisplayContentOnly>
      <PageLayout.Header title="" />
      <PageLayout.Content>
        <ReportPlace skeleton={isExplored ? <WaitingExplorer /> : undefined}>
          <FailureFrameContext value={addHead}>
            <GenericReport
              reportId={id}
              isRenderMobileVersion={isNarrow}
              isShowReportTitle={!isInPhoneApp}
              isShowFullScreenButton={!isInPhoneApp}
              aboveRows={
                hasRoom &&
                config && (
                  <div className="s-quick-filters">{Filters && <Filters config={config} />}</div>
                )
              }
              parametersAboveRows={config?.map(({ name }) => name)}
              boundComponents={config && ['EXTERNAL_GLOBAL_FILTERS']}
              onExposeBoundComponents={setPieces}
            />
          </FailureFrameContext>
        </ReportPlace>
      </PageLayout.Content>
    </PageLayout>
  );
}
