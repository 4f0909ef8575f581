/*
 * Builds two actions that save a view, one for the view itself and one for a copy, from a single
 * factory whose flag picks the id, the labels and the rules. A trigger first shows the view's
 * warnings, if it has some, and then a popup that asks for the name. The popup's onSave passes
 * that name to onSaveReportSettings.
 */
import { localize } from '@tovu/i18n';
import { questionModals } from '../../../components/modals/questionModals';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import { SettingsAccessType } from '../../../services/reports/reportTypes';
import type { ReportActionProps } from '../../api/ReportActionProps';
import { canSaveView } from '../../model/savedSettingRights';
import { SaveViewPopup } from '../SaveViewPopup';
import { createAction } from './ReportAction';
import '../texts';

/**
 * Props may be missing except the two that the popup can't do without: the callback that saves and
 * the id of the report's instance.
 */
type SaveProps = Partial<ReportActionProps> &
  Pick<ReportActionProps, 'onSaveReportSettings' | 'uniqueReportInstanceId'>;

const createSaveAction = (isCreateNew: boolean) =>
  createAction<SaveProps>({
    id: isCreateNew ? 'SAVE_AS' : 'SAVE',
    labelKey: isCreateNew ? 'reports.saveViewAs' : 'reports.saveView',
    // Where a host shows one chart, the view is its own.
    isVisible: ({ currentSettingsLinks, isSingleChartMode }) =>
      Boolean(currentSettingsLinks) && !(isCreateNew && isSingleChartMode),
    // A copy is refused only if canSaveSetting is exactly false, so a missing value allows it.
    // Saving the view itself goes by canSaveView.
    isDisabled: (props) => (isCreateNew ? props.canSaveSetting === false : !canSaveView(props)),
    triggerAction(props) {
      const { reportSaveViewWarnings: warnings = [] } = props;
      if (warnings.length === 0) openSavePopup(props, isCreateNew);
      else {
        questionModals.unsavedChanges({
          content: warnings.join(' '),
          // With warnings, the popup opens from here alone, so the user has to accept them first.
          onOk: () => openSavePopup(props, isCreateNew),
        });
      }
    },
  });

export const saveAction = createSaveAction(false);
export const saveAsAction = createSaveAction(true);

function openSavePopup(
  { uniqueReportInstanceId, reportViewName, onSaveReportSettings }: SaveProps,
  isCreateNew: boolean,
) {
  // The instance is part of the id, as in one_SAVE_AS for the instance one, which tells apart the
  // popups of several reports on a page.
  ViewPopupService.openPopup({
    id: `${uniqueReportInstanceId}_${isCreateNew ? 'SAVE_AS' : 'SAVE'}`,
    componentElement: (
      <SaveViewPopup
        title={localize(isCreateNew ? 'reports.saveViewAs' : 'reports.saveView')}
        name={isCreateNew ? '' : reportViewName}
        onSave={(name) => {
          // A copy is the user's own, whoever shares its original.
          const access = isCreateNew ? { type: SettingsAccessType.PERSONAL } : undefined;
          // For a view that isn't a copy, access is undefined, so no new access type is set. The
          // result is returned so that the popup can follow the saving.
          return onSaveReportSettings({ settingsState: { name, isCreateNew, access } });
        }}
      />
    ),
  });
}
