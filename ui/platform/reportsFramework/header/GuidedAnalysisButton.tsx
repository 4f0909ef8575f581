/*
 * Renders an icon button that opens the guided analysis in the global panel. The panel's code is
 * fetched only when the panel first renders, and a spinner stands in until it arrives. While
 * disabled, the button's accessible name says that there is no data.
 */
import { localize } from '@tovu/i18n';
import { lazy, Suspense } from 'react';
import { IconButton } from '../../components/buttons/IconButton';
import { Spinner } from '../../components/display/Spinner';
import { GlobalPanel } from '../../components/globalPanel/GlobalPanel';
import { classNames } from '../../core/dom/domUtils';
import { loadPart } from '../../runtime/loaders/loadPart';
import type { GuidedAnalysisPanelProps } from '../insightsExplorer/guidedAnalysis/GuidedAnalysisPanelContainer';
import './texts';

/**
 * `lazy` expects a default export, so the named one is wrapped. It stands outside the component
 * because a new lazy type on each render would remount the panel and lose its state.
 */
const GuidedAnalysisPanel = lazy(async () => {
  const part = await loadPart(
    import('../insightsExplorer/guidedAnalysis/GuidedAnalysisPanelContainer'),
  );
  return { default: part.GuidedAnalysisPanelContainer };
});

/**
 * The panel's props are passed on one by one, so a prop added to the panel must also be added to
 * the button's destructuring and to the panel element.
 */
interface GuidedAnalysisButtonProps extends GuidedAnalysisPanelProps {
  isDisabled?: boolean;
  modifiers?: string;
}

/** Opens the panel that makes views of a report from a few answers. */
export const GuidedAnalysisButton = ({
  isDisabled = false,
  modifiers,
  reportKey,
  onGetIsDirtyOrFilterChanged,
  onCustomNavigateWithDirtyCheck,
}: GuidedAnalysisButtonProps) => (
  <IconButton
    iconName="icon-pallo"
    modifiers={classNames('only-desktop', !isDisabled && 'm-status-pending', modifiers)}
    ariaLabel={localize(
      isDisabled ? 'reports.thereIsNoData' : 'reports.guidedAnalysis.featureName',
    )}
    isDisabled={isDisabled}
    trackingId="a1334976-d9f6-4095-9bbe-9c66167f1084"
    onClick={() =>
      GlobalPanel.open(
        <Suspense fallback={<Spinner />}>
          <GuidedAnalysisPanel
            {...{ reportKey, onGetIsDirtyOrFilterChanged, onCustomNavigateWithDirtyCheck }}
          />
        </Suspense>,
      )
    }
  />
);
GuidedAnalysisButton.displayName = 'GuidedAnalysisButton';
