import { localize } from '@tovu/i18n';
import { questionModals } from '../../../components/modals/questionModals';
import { openPart } from '../../../components/popups/openPart';
import type { ReportActionProps } from '../../api/ReportActionProps';
import { canSaveView } from '../../model/savedSettingRights';
import type { SaveViewOptions } from '../../popups/views/showSaveViewPopup';
import { createAction } from './ReportAction';
import '../texts';

type SaveProps = Partial<ReportActionProps> & SaveViewOptions;

const createSaveAction = (isCreateNew: boolean) =>
  createAction<SaveProps>({
    id: isCreateNew ? 'SAVE_AS' : 'SAVE',
    labelKey: isCreateNew ? 'reports.saveViewAs' : 'reports.saveView',
    // Where a host shows one chart, the view is its own.
    isVisible: ({ currentSettingsLinks, isSingleChartMode }) =>
      Boolean(currentSettingsLinks) && !(isCreateNew && isSingleChartMode),
    isDisabled: (props) => (isCreateNew ? props.canSaveSetting === false : !canSaveView(props)),
    triggerAction(props) {
      const { reportSaveViewWarnings: warnings = [] } = props;
      const open = () =>
        void openPart(import('../../popups/views/showSaveViewPopup'), ({ showSaveViewPopup }) =>
          showSaveViewPopup(props, isCreateNew),
        );
      if (warnings.length === 0) open();
      else {
        questionModals.confirm({
          title: localize('core.whoops'),
          content: warnings.join(' '),
          okLabel: localize('actions.ok'),
          onOk: open,
        });
      }
    },
  });

export const saveAction = createSaveAction(false);
export const saveAsAction = createSaveAction(true);
