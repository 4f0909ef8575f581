/*
 * Supplies the actions that save a view or a copy of it, for callers that hold a report's props as
 * a flat record. A caller gets an action by its id and asks it whether it is visible and enabled.
 * The trigger doesn't repeat these checks: it opens a popup for the name, whose onSave calls
 * onSaveReportSettings.
 */
import { localize } from '@tovu/i18n';
import { ViewPopupService } from '../../components/popups/ViewPopupService';
import { SettingsAccessType } from '../../services/reports/reportTypes';
import type { ReportActionProps } from '../api/ReportActionProps';
import { canSaveView } from '../model/savedSettingRights';
import { SaveViewPopup } from './SaveViewPopup';
import './texts';

/** What an action of a report can be asked. Each takes any record that has what it reads. */
export interface ReportAction<Props = Partial<ReportActionProps>> {
  /**
   * Optional, so callers have to allow for an action that doesn't have it.
   */
  isVisible?(props: Props): boolean;
  isDisabled(props: Props): boolean;
  triggerAction(props: Props): void;
}

type SaveProps = Partial<ReportActionProps> &
  Pick<ReportActionProps, 'onSaveReportSettings' | 'uniqueReportInstanceId'>;

/**
 * Missing flags count as not busy.
 */
const isBusy = ({ isBackgroundExportInProcess, isExecuting }: Partial<ReportActionProps>) =>
  Boolean(isBackgroundExportInProcess || isExecuting);

const createSaveAction = (isCreateNew: boolean): ReportAction<SaveProps> => ({
  isVisible: ({ currentSettingsLinks }) => Boolean(currentSettingsLinks),
  // A running report or background export blocks both actions. Beyond that, a copy is refused only
  // if canSaveSetting is exactly false, so undefined allows it.
  isDisabled: (props) =>
    isBusy(props) || (isCreateNew ? props.canSaveSetting === false : !canSaveView(props)),
  triggerAction({ uniqueReportInstanceId, reportViewName, onSaveReportSettings }) {
    // The popup starts with an empty name for a copy and with the current name otherwise.
    ViewPopupService.openPopup({
      id: `${uniqueReportInstanceId}_${isCreateNew ? 'SAVE_AS' : 'SAVE'}`,
      componentElement: (
        <SaveViewPopup
          title={localize(isCreateNew ? 'reports.saveViewAs' : 'reports.saveView')}
          name={isCreateNew ? '' : reportViewName}
          onSave={(name) => {
            // A copy is the user's own, whoever shares its original.
            const access = isCreateNew ? { type: SettingsAccessType.PERSONAL } : undefined;
            // Returns the result of the save to the popup. Without a copy, access stays undefined
            // and no access type is set.
            return onSaveReportSettings({ settingsState: { name, isCreateNew, access } });
          }}
        />
      ),
    });
  },
});

/**
 * Both actions are created once, when the module loads, and keep no state, so all reports can
 * share them.
 */
const ACTIONS = { SAVE: createSaveAction(false), SAVE_AS: createSaveAction(true) };

/** The action with this id. */
export const getReportAction = (id: keyof typeof ACTIONS) => ACTIONS[id];
