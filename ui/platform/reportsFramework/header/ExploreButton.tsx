import { localize } from '@tovu/i18n';
import { IconButton } from '../../components/buttons/IconButton';
import { classNames } from '../../core/dom/domUtils';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { ReportApiProps } from '../api/ReportApiProps';
import { openExplorerOfView } from '../insightsExplorer/openExplorerOfView';
import './texts';

interface ExploreButtonProps
  extends Pick<
    ReportApiProps,
    | 'reportKey'
    | 'settingsId'
    | 'onGetIsDirtyOrFilterChanged'
    | 'onCustomNavigateWithDirtyCheck'
    | 'onReset'
  > {
  isDisabled?: boolean;
  hasData?: boolean;
  modifiers?: string;
}

/** Leaves the report for the explorer, which pivots the data of its view. */
export function ExploreButton({
  reportKey,
  settingsId,
  isDisabled = false,
  hasData = false,
  modifiers,
  ...report
}: ExploreButtonProps) {
  // What was changed may have been saved as another view by then.
  const openExplorer = useEvent(() => openExplorerOfView(reportKey, settingsId));
  const leaveChanges = async () => {
    try {
      await report.onReset({ isReturnPromise: true, isLoadDataRequired: false });
    } catch (error) {
      console.error('The view could not be reset, so the report stays.', error);
      return;
    }
    openExplorer();
  };
  return (
    <IconButton
      iconName="icon-pivot"
      modifiers={classNames('only-desktop', modifiers)}
      buttonClasses={isDisabled ? undefined : 'm-status-pending'}
      ariaLabel={localize(getTitleKey(isDisabled, hasData))}
      isDisabled={isDisabled || !hasData}
      trackingId="3669626e-8882-4c8a-97b8-80b183a39f84"
      onClick={() => {
        if (!report.onGetIsDirtyOrFilterChanged()) openExplorer();
        else {
          report.onCustomNavigateWithDirtyCheck({
            isDirty: true,
            content: localize('core.positiveDirtyCheck.insightExplorerSaveConfirmation'),
            onProceed: leaveChanges,
          });
        }
      }}
    />
  );
}
ExploreButton.displayName = 'ExploreButton';

function getTitleKey(isDisabled: boolean, hasData: boolean) {
  if (isDisabled) return 'reports.disabledExplorerTooltip';
  return hasData ? 'reports.insightExplorer' : 'reports.thereIsNoData';
}
