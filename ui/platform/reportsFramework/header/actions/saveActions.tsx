import { localize } from '@tovu/i18n';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import { SettingsAccessType } from '../../../services/reports/reportTypes';
import type { ReportActionProps } from '../../api/ReportActionProps';
import { canSaveView } from '../../model/savedSettingRights';
import { SaveViewPopup } from '../SaveViewPopup';
import { createAction } from './ReportAction';
import '../texts';

type SaveProps = Partial<ReportActionProps> &
  Pick<ReportActionProps, 'onSaveReportSettings' | 'uniqueReportInstanceId'>;

const createSaveAction = (isCreateNew: boolean) =>
  createAction<SaveProps>({
    id: isCreateNew ? 'SAVE_AS' : 'SAVE',
    labelKey: isCreateNew ? 'reports.saveViewAs' : 'reports.saveView',
    isVisible: ({ currentSettingsLinks }) => Boolean(currentSettingsLinks),
    isDisabled: (props) => (isCreateNew ? props.canSaveSetting === false : !canSaveView(props)),
    triggerAction({ uniqueReportInstanceId, reportViewName, onSaveReportSettings }) {
      ViewPopupService.openPopup({
        id: `${uniqueReportInstanceId}_${isCreateNew ? 'SAVE_AS' : 'SAVE'}`,
        componentElement: (
          <SaveViewPopup
            title={localize(isCreateNew ? 'reports.saveViewAs' : 'reports.saveView')}
            name={isCreateNew ? '' : reportViewName}
            onSave={(name) => {
              // A copy is the user's own, whoever shares its original.
              const access = isCreateNew ? { type: SettingsAccessType.PERSONAL } : undefined;
              return onSaveReportSettings({ settingsState: { name, isCreateNew, access } });
            }}
          />
        ),
      });
    },
  });

export const saveAction = createSaveAction(false);
export const saveAsAction = createSaveAction(true);
