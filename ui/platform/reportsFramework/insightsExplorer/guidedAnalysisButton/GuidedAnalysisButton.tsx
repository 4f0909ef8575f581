/*
 * Shows the button that opens guided analysis. Its own props are split from those of the panel,
 * which go to openGuidedAnalysis on a click.
 */
import { localize } from '@tovu/i18n';
import { IconButton } from '../../../components/buttons/IconButton';
import { classNames } from '../../../core/dom/domUtils';
import type { GuidedAnalysisPanelProps } from '../guidedAnalysis/GuidedAnalysisPanelContainer';
import { openGuidedAnalysis } from './openGuidedAnalysis';
import './texts';

interface GuidedAnalysisButtonProps extends GuidedAnalysisPanelProps {
  isDisabled?: boolean;
  /** Whether the button that opens guided analysis has a label beside its icon. */
  hasLabel?: boolean;
  /**
   * These are added to 'only-desktop', which the button has in any case.
   */
  modifiers?: string;
}

export const GuidedAnalysisButton = ({
  isDisabled = false,
  hasLabel,
  modifiers,
  ...panel
}: GuidedAnalysisButtonProps) => {
  // Serves as both tooltip and accessible name. A disabled button tells the reason, that there is
  // no data, while its visible label, if any, remains the feature's name.
  const title = localize(
    isDisabled ? 'reports.thereIsNoData' : 'reports.guidedAnalysis.featureName',
  );
  return (
    <IconButton
      iconName="icon-pallo"
      modifiers={classNames('only-desktop', modifiers)}
      buttonClasses={isDisabled ? undefined : 'm-status-pending'}
      ariaLabel={title}
      title={title}
      isDisabled={isDisabled}
      trackingId="a1334976-d9f6-4095-9bbe-9c66167f1084"
      onClick={() => openGuidedAnalysis(panel)}
    >
      {hasLabel && localize('reports.guidedAnalysis.featureName')}
    </IconButton>
  );
};
GuidedAnalysisButton.displayName = 'GuidedAnalysisButton';
