import { localize } from '@tovu/i18n';
import type { ComponentType } from 'react';
import { explainFailure } from '../../../core/http/explainFailure';
import { messagePort } from '../../../core/http/messagePort';
import { SavedEmployeeListService } from '../../../services/selectorLists/SavedEmployeeListService';
import { Modal } from '../../modals/Modal';
import { ViewPopupService } from '../../popups/ViewPopupService';
import { EMPLOYEE_SELECTION_TYPES } from '../employeeSelectionTypes';
import type { EmployeeLookupPopupProps } from './EmployeeLookupPopup';
import type { SelectedEntity } from './sections/selectedEntities';
import type { SelectionDraft } from './selection/SelectionDraft';
import './texts';

interface SavedListOptions {
  /** The popup for selecting employees, in which the user edits a saved list of employees. */
  Popup: ComponentType<EmployeeLookupPopupProps>;
  list: SelectedEntity;
  /** The selection of employees that contains the saved list. Refreshed after the list has changed. */
  draft: SelectionDraft;
  onSaved: (message: string) => void;
}

/** Lets the user edit a saved list of employees in a second popup for selecting employees. */
export async function openSavedList({ Popup, list, draft, onSaved }: SavedListOptions) {
  const { id, name } = list;
  if (id === undefined) return;
  const endProgress = Modal.progress({
    id: 'saved_list_members',
    title: localize('core.processing'),
  });
  let members: Awaited<ReturnType<typeof SavedEmployeeListService.getGeneralSelectorsFromList>>;
  try {
    members = await SavedEmployeeListService.getGeneralSelectorsFromList(id);
  } catch (error) {
    messagePort.error({ content: explainFailure(error).join(' ') });
    return;
  } finally {
    endProgress();
  }
  const refresh = async () => {
    await draft.refresh();
    onSaved(localize('core.savedListSuccessMessage', { listName: name }));
  };
  ViewPopupService.showPopup({
    id: `EmployeeLookupPopup_${id}`,
    componentElement: (
      <Popup
        selectionType={EMPLOYEE_SELECTION_TYPES.REPORT_SELECTOR}
        savedList={{ id, name }}
        selection={members.account_ids.join(',')}
        onSave={() => void refresh().catch(() => {})}
        onUnanswered={() => void draft.refresh().catch(() => {})}
      />
    ),
  });
}
