/*
 * Renders a report through a layout component that is requested by type with the
 * `LoadExtReportLayout` event. `getLayout` keeps one component per type for all reports, and
 * `LayoutImpl` feeds it the report's data, selectors and actions. Failures while loading and while
 * rendering show the same notice, and a source of resize events is added once the report is
 * mounted.
 */
import { localize } from '@tovu/i18n';
import { ask, Event } from '@tovu/runtime';
import { type ComponentType, useEffect, useState } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { Spinner } from '../../../components/display/Spinner';
import { ErrorBoundary } from '../../../components/messages/ErrorBoundary';
import { FailureNotice } from '../../../components/messages/FailureNotice';
import { classNames } from '../../../core/dom/domUtils';
import { onDemand } from '../../../core/react/onDemand';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { useReport, useReportActions, useReportFrame } from '../../api/useReport';
import { isLoadingPrevented, ReportLoadingState } from '../../model/ReportState';
import { LayoutResizeSource } from './LayoutResizeSource';
import '../../owner/texts';
import '../../../components/messages/texts';

interface LayoutProps {
  data: unknown;
  selectors: readonly ReportSelector[];
  isLoadingPrevented: boolean;
  onRunReport: () => void;
  isEmbeddedReport?: boolean;
}
type Layout = ComponentType<LayoutProps & { layoutImplResizeObserver?: LayoutResizeSource }>;

/**
 * Shared by all reports. Without it each render would create a new component type, and React would
 * unmount the layout and lose its state.
 */
const layouts = new Map<string, Layout>();

/** A layout for reports that another team builds. It is loaded once, and again only after a failure. */
function getLayout(type: string) {
  const load = async () => {
    const part = (await ask(Event.LoadExtReportLayout, { type })) as { default: Layout };
    return part.default;
  };
  const layout = layouts.get(type) ?? onDemand(load, () => <Spinner />, LayoutFailure);
  layouts.set(type, layout);
  return layout;
}

const LayoutFailure = ({ onRetry }: { onRetry: () => void }) => (
  <FailureNotice title={localize('core.notLoaded')} onTryAgain={onRetry} />
);

/** A report whose content is rendered by a layout that another team builds, and not as a table. */
export function LayoutImpl({ type }: { type: string }) {
  const { resizeObserver: reportResizeObserver, isEmbeddedReport } = useReportFrame();
  const { onRunReport } = useReportActions();
  // Set by the effect below, so a layout first renders without a resize source and must cope with
  // `undefined`.
  const [source, setSource] = useState<LayoutResizeSource>();
  const [tries, setTries] = useState(0);
  // `hasNoData` is split off because it only controls the button here; the rest of the state goes
  // to the layout as props.
  const { hasNoData, ...state } = useReport((newest) => ({
    data: newest.customData ?? NO_DATA,
    selectors: newest.selectors,
    isLoadingPrevented: isLoadingPrevented(newest),
    hasNoData: newest.isRunFailed && newest.loadingState === ReportLoadingState.LOADED,
  }));
  useEffect(() => {
    if (!reportResizeObserver) return undefined;
    const created = new LayoutResizeSource(reportResizeObserver);
    setSource(created);
    // Ends the subscription to the report when the observer changes or the layout unmounts.
    return () => created.destroy();
  }, [reportResizeObserver]);
  const tryAgain = () => {
    // Both steps are needed: deleting the entry makes `getLayout` build the layout anew, and the
    // new key remounts the boundary, which would otherwise keep showing its error.
    layouts.delete(type);
    setTries(tries + 1);
  };

  const Layout = getLayout(type);
  return (
    <div
      className={classNames('c-report-area-layout-impl', {
        'm-embedded-report': isEmbeddedReport,
      })}
    >
      {hasNoData && (
        <div className="c-report-area-layout-impl__no-data">
          <StyledButton label={localize('actions.tryAgain')} onClick={() => void onRunReport()} />
        </div>
      )}
      <ErrorBoundary key={tries} renderError={() => <LayoutFailure onRetry={tryAgain} />}>
        <Layout
          {...state}
          isEmbeddedReport={isEmbeddedReport}
          onRunReport={onRunReport}
          layoutImplResizeObserver={source}
        />
      </ErrorBoundary>
    </div>
  );
}

/**
 * One constant object, so a report without custom data passes the same reference at every render.
 */
const NO_DATA = {};
