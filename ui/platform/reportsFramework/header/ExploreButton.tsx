/*
 * Renders the button that leads from a report to the pivot explorer. It needs a link to the
 * explorer in the current settings and at least one row; otherwise it is disabled and its title
 * says why. A click on an unchanged report navigates at once. With changes, the user is asked
 * first, then the view is reset, and only after that the explorer opens.
 */
import { localize } from '@tovu/i18n';
import { IconButton } from '../../components/buttons/IconButton';
import { classNames } from '../../core/dom/domUtils';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { useOwnedReport, useReport } from '../api/useReport';
import { openExplorerOfView } from '../insightsExplorer/openExplorerOfView';
import './texts';

interface ExploreButtonProps {
  /** Whether the button that opens the pivot explorer has a label beside its icon. */
  hasLabel?: boolean;
  modifiers?: string;
}

/** Opens the pivot explorer with the data of the report's current view. */
export function ExploreButton({ hasLabel, modifiers }: ExploreButtonProps) {
  const { getHost, actions } = useOwnedReport();
  const { settingsId, settingsName, hasData, isDisabled } = useReport((state) => ({
    settingsId: state.settingsId,
    settingsName: state.settingsName,
    hasData: state.data.length > 0,
    isDisabled: !state.currentSettingsLinks?.insight_explorer_view,
  }));
  // Reads the latest `settingsId` when called, since the user may have just saved a new view.
  const openExplorer = useEvent(() => openExplorerOfView(getHost().reportKey, settingsId));
  const leaveChanges = async () => {
    try {
      // Must finish before the explorer opens, so that the changes are gone by then.
      await actions.onReset({ isLoadDataRequired: false });
    } catch (error) {
      console.error('The view could not be reset, so the report stays.', error);
      // Without this return, a failed reset would still lead away from the report, with its
      // changes in place.
      return;
    }
    openExplorer();
  };
  const title = localize(getTitleKey(isDisabled, hasData));
  return (
    <IconButton
      iconName="icon-pivot"
      modifiers={classNames('only-desktop', modifiers)}
      buttonClasses={isDisabled ? undefined : 'm-status-pending'}
      ariaLabel={title}
      title={title}
      isDisabled={isDisabled || !hasData}
      trackingId="3669626e-8882-4c8a-97b8-80b183a39f84"
      onClick={() => {
        // Asked at the time of the click, not while rendering, so changes that caused no new
        // render count as well.
        if (!actions.onGetIsDirtyOrFilterChanged()) openExplorer();
        else {
          actions.onCustomNavigateWithDirtyCheck({
            isDirty: true,
            content: localize('core.positiveDirtyCheck.insightExplorerSaveConfirmation', [
              settingsName,
            ]),
            onProceed: leaveChanges,
          });
        }
      }}
    >
      {hasLabel && localize('reports.explorer')}
    </IconButton>
  );
}
ExploreButton.displayName = 'ExploreButton';

/**
 * The missing link takes precedence over missing rows: (true, false) gives the tooltip about the
 * view, not the one about the data.
 */
function getTitleKey(isDisabled: boolean, hasData: boolean) {
  if (isDisabled) return 'reports.disabledExplorerTooltip';
  return hasData ? 'reports.insightExplorer' : 'reports.thereIsNoData';
}
