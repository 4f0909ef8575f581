import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { explainFailure } from '../../../core/http/explainFailure';
import { isRefusal } from '../../../core/http/isRefusal';
import { SavedEmployeeListService } from '../../../services/selectorLists/SavedEmployeeListService';
import type { Id } from '../../../services/selectorLists/selectorTypes';
import { NamePopup } from '../../popupLayouts/NamePopup';
import type { ShownInPopup } from '../../popups/ViewPopupService';
import './texts';

interface SaveListPopupProps extends ShownInPopup {
  selectionId: Id;
  onSuccessSaveList: (message: string) => void;
}

const MAX_LENGTH = 35;

/** Saves a selection as a list under a name. */
export function SaveListPopup({ selectionId, onSuccessSaveList, close }: SaveListPopupProps) {
  const [isSaving, setIsSaving] = useState(false);
  const [failures, setFailures] = useState<readonly string[]>([]);

  const create = async (name: string) => {
    setIsSaving(true);
    setFailures([]);
    try {
      await SavedEmployeeListService.create(selectionId, { name });
      onSuccessSaveList(localize('core.savedListSuccessMessage', { listName: name }));
      close?.();
    } catch (error) {
      setFailures(isRefusal(error) ? explainFailure(error) : [localize('core.savedListMayExist')]);
    }
    setIsSaving(false);
  };
  return (
    <NamePopup
      title={localize('core.saveList')}
      fieldName="saved-list-name"
      maxlength={MAX_LENGTH}
      failures={failures}
      isSaving={isSaving}
      onSave={create}
      onClose={() => close?.()}
    />
  );
}
