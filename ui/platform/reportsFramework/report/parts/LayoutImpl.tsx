import { localize } from '@tovu/i18n';
import { ask, Event } from '@tovu/runtime';
import { type ComponentType, lazy, memo, Suspense, useEffect, useState } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { Spinner } from '../../../components/display/Spinner';
import { ErrorBoundary } from '../../../components/messages/ErrorBoundary';
import { FailureNotice } from '../../../components/messages/FailureNotice';
import { classNames } from '../../../core/dom/domUtils';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import type { ReportResizeObserver } from '../../api/ReportResizeObserver';
import { useReport } from '../../api/useReport';
import { ReportLoadingState } from '../../model/ReportState';
import { LayoutResizeSource } from './LayoutResizeSource';
import '../../owner/texts';

interface LayoutProps {
  data: unknown;
  selectors: readonly ReportSelector[];
  isLoadingPrevented: boolean;
  onRunReport: () => void;
  isEmbeddedReport?: boolean;
}
type Layout = ComponentType<LayoutProps & { layoutImplResizeObserver?: LayoutResizeSource }>;

interface LayoutImplProps extends LayoutProps {
  /** By this, the modules of the page know it. */
  type: string;
  reportResizeObserver?: ReportResizeObserver;
}

const layouts = new Map<string, Layout>();

/** Each is asked for once. One that has failed can be asked for again. */
function getLayout(type: string) {
  const load = () => ask(Event.LoadExtReportLayout, { type }) as Promise<{ default: Layout }>;
  const layout = layouts.get(type) ?? lazy(load);
  layouts.set(type, layout);
  return layout;
}

/** A report that isn't drawn as a table, by a layout from a module. */
export const LayoutImpl = memo(function LayoutImpl({
  type,
  reportResizeObserver,
  ...props
}: LayoutImplProps) {
  const [source, setSource] = useState<LayoutResizeSource>();
  const [tries, setTries] = useState(0);
  const hasNoData = useReport(
    ({ isRunFailed, loadingState }) => isRunFailed && loadingState === ReportLoadingState.LOADED,
  );
  useEffect(() => {
    if (!reportResizeObserver) return undefined;
    const created = new LayoutResizeSource(reportResizeObserver);
    setSource(created);
    return () => created.destroy();
  }, [reportResizeObserver]);
  const tryAgain = () => {
    layouts.delete(type);
    setTries(tries + 1);
  };

  const Layout = getLayout(type);
  return (
    <div
      className={classNames('c-report-area-layout-impl', {
        'm-embedded-report': props.isEmbeddedReport,
      })}
    >
      {hasNoData && (
        <div className="c-report-area-layout-impl__no-data">
          <StyledButton label={localize('actions.tryAgain')} onClick={() => props.onRunReport()} />
        </div>
      )}
      <ErrorBoundary
        key={tries}
        renderError={() => (
          <FailureNotice onTryAgain={tryAgain}>
            {localize('core.difficultyRetrievingData')}
          </FailureNotice>
        )}
      >
        <Suspense fallback={<Spinner />}>
          <Layout {...props} layoutImplResizeObserver={source} />
        </Suspense>
      </ErrorBoundary>
    </div>
  );
});
