import { localize } from '@tovu/i18n';
import { questionModals } from '../../../components/modals/questionModals';
import { openPart } from '../../../components/popups/openPart';
import type { OwnedReport } from '../../api/useReport';
import { canSaveView } from '../../model/savedSettingRights';
import type { SaveViewOptions } from '../../popups/views/showSaveViewPopup';
import { createAction } from './ReportAction';
import '../texts';

export const saveAction = createAction({
  id: 'SAVE',
  labelKey: 'reports.saveView',
  isVisible: ({ getState }) => Boolean(getState().currentSettingsLinks),
  isDisabled: ({ getState }) => !canSaveView(getState()),
  triggerAction: (report) => openSaveView(report),
});

export const saveAsAction = createAction({
  id: 'SAVE_AS',
  labelKey: 'reports.saveViewAs',
  // Hidden if the page shows a single chart of the report, since such a page manages the view itself.
  isVisible: ({ getState, getHost }) =>
    Boolean(getState().currentSettingsLinks) && !getHost().isSingleChartMode,
  isDisabled: ({ getState }) => !getState().currentSettingsLinks?.create,
  triggerAction: (report) => openSaveView(report, { isCreateNew: true }),
});

/** Opens the popup that saves the view. If the view has warnings, the user has to confirm them first. */
export function openSaveView(
  report: Pick<OwnedReport, 'getState' | 'getHost' | 'actions'>,
  options?: SaveViewOptions,
) {
  const { reportSaveViewWarnings: warnings } = report.getState();
  const open = () =>
    void openPart(import('../../popups/views/showSaveViewPopup'), ({ showSaveViewPopup }) =>
      showSaveViewPopup(report, options),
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
}
