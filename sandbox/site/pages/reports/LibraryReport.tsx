import { type ComponentProps, type ComponentType, useState } from 'react';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { useIsMobileBreakpoint } from '../../../../ui/platform/core/react/hooks/modifierHooks';
import { useIsLessThanBreakPoint } from '../../../../ui/platform/core/react/hooks/windowResizeHooks';
import { FailureHeadContext } from '../../../../ui/platform/reportsFramework/owner/ReportFailure';
import { GenericReport } from '../../../../ui/platform/reportsFramework/report/GenericReport';
import { ReportPlace } from '../../parts/ReportPlace';
import { ReportPageHead } from '../../parts/WaitingReport';
import './LibraryReport.css';

/** The parameters that stand above the rows, of reports that most people open for other days. */
const QUICK_FILTERS: Readonly<Record<string, readonly { name: string }[]>> = {
  DETAILED_HOURS: [{ name: 'Period' }, { name: 'AccountList' }, { name: 'CostCenters' }],
  MONTHLY_HOURS: [{ name: 'Months' }],
};

type Pieces = Parameters<
  NonNullable<ComponentProps<typeof GenericReport>['onExposeBoundComponents']>
>[0];

/** A report of the library, at an address of its own. It has a head of its own, too. */
export function LibraryReport({ id }: { id: string }) {
  const [pieces, setPieces] = useState<Pieces>();
  const isNarrow = useIsMobileBreakpoint();
  const config = QUICK_FILTERS[id];
  // Their editors are a good deal to load for what isn't shown there.
  const hasRoom = !useIsLessThanBreakPoint(1200);
  const Filters = pieces?.EXTERNAL_GLOBAL_FILTERS as
    | ComponentType<{ config: typeof config }>
    | null
    | undefined;
  return (
    <PageLayout isDisplayContentOnly>
      <PageLayout.Header title="" />
      <PageLayout.Content>
        <ReportPlace>
          <FailureHeadContext value={<ReportPageHead />}>
            <GenericReport
              reportId={id}
              isRenderMobileVersion={isNarrow}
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
          </FailureHeadContext>
        </ReportPlace>
      </PageLayout.Content>
    </PageLayout>
  );
}
