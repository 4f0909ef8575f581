/*
 * Asks for a name and creates a saved list from the selection with the given id. The Save button
 * and submitting the form both end in the same save function, which validates the form first and
 * only then hands the request to the edited-popup hook. That hook's result also drives the shown
 * reasons, the buttons and closing, and its isApplying flag makes the form inert, so the name
 * can't change under a running request.
 */
import { localize } from '@tovu/i18n';
import { useRef, useState } from 'react';
import { Complaint } from '../../../core/http/Complaint';
import { isRefusal } from '../../../core/http/isRefusal';
import { SavedEmployeeListService } from '../../../services/selectorLists/SavedEmployeeListService';
import type { Id } from '../../../services/selectorLists/selectorTypes';
import { FormControl, type FormControlHandle } from '../../formControls/control/FormControl';
import { TextInputControl } from '../../formControls/inputs/TextInputControl';
import { LayoutColumns } from '../../layout/LayoutColumns';
import type { FormError } from '../../messages/FormError';
import { InlineMessages } from '../../messages/InlineMessages';
import { EditedPopupButtons } from '../../popups/EditedPopupButtons';
import { EditedPopupReasons } from '../../popups/EditedPopupReasons';
import { PopupWrapper } from '../../popups/PopupWrapper';
import { type EditedPopupProps, useEditedPopup } from '../../popups/useEditedPopup';
import './texts';

interface SaveListPopupProps extends EditedPopupProps {
  selectionId: Id;
  onSuccessSaveList: (message: string) => void;
}

const MAX_LENGTH = 35;

/** Saves a selection as a list under a name. */
export function SaveListPopup({ selectionId, onSuccessSaveList, ...props }: SaveListPopupProps) {
  const [name, setName] = useState('');
  // Filled from the form's changes even before the first submit, but shown only afterwards, so a
  // user who has just opened the popup isn't met by complaints. A change that reports no error
  // list keeps the previous one.
  const [errors, setErrors] = useState<FormError[]>([]);
  const [isSubmitted, setIsSubmitted] = useState(false);
  const form = useRef<FormControlHandle>(null);
  // The popup counts as edited while the name isn't empty, so deleting the text again makes it
  // unedited.
  const popup = useEditedPopup(props, name !== '');

  const create = async () => {
    try {
      await SavedEmployeeListService.create(selectionId, { name });
    } catch (error) {
      // A refusal is a definite answer and is passed on as it is. After any other error, such as a
      // lost connection, the list may have been created or not, so the message says that it may
      // exist instead of claiming that nothing was saved.
      throw isRefusal(error) ? error : new Complaint(localize('core.savedListMayExist'));
    }
    // Reached only once the service call has resolved, so a failed attempt never reports success
    // to the caller.
    onSuccessSaveList(localize('core.savedListSuccessMessage', { listName: name }));
  };
  const save = () => {
    // Without this check, a second submit during a running request could create the list twice.
    if (popup.isApplying) return;
    setIsSubmitted(true);
    form.current?.validate(({ valid }) => {
      if (valid) popup.apply(create);
      else form.current?.focus(true);
    });
  };
  return (
    <PopupWrapper onClose={popup.askToClose}>
      <PopupWrapper.Header title={localize('core.saveList')} />
      <PopupWrapper.Body>
        <EditedPopupReasons popup={popup} />
        <div inert={popup.isApplying}>
          <FormControl
            ref={form}
            displayErrors={isSubmitted}
            onSubmit={save}
            onChange={(_valid, _dirty, newErrors) => newErrors && setErrors(newErrors)}
          >
            {isSubmitted && (
              <InlineMessages isIncludeMargin>
                <InlineMessages.Validation errors={errors} />
              </InlineMessages>
            )}
            <LayoutColumns isForm layout={1}>
              <TextInputControl
                name="saved-list-name"
                label={localize('core.name')}
                value={name}
                maxlength={MAX_LENGTH}
                required
                onChange={setName}
              />
            </LayoutColumns>
          </FormControl>
        </div>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <EditedPopupButtons popup={popup} applyLabel={localize('actions.save')} onApply={save} />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
