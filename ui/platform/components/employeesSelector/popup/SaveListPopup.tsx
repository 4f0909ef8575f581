import { localize } from '@tovu/i18n';
import { useRef, useState } from 'react';
import { explainFailure } from '../../../core/http/explainFailure';
import { isRefusal } from '../../../core/http/isRefusal';
import { SavedEmployeeListService } from '../../../services/selectorLists/SavedEmployeeListService';
import type { Id } from '../../../services/selectorLists/selectorTypes';
import { StyledButton } from '../../buttons/StyledButton';
import { FormControl, type FormControlHandle } from '../../formControls/control/FormControl';
import { TextInputControl } from '../../formControls/inputs/TextInputControl';
import { LayoutColumns } from '../../layout/LayoutColumns';
import type { FormError } from '../../messages/FormError';
import { InlineMessages } from '../../messages/InlineMessages';
import { PopupWrapper } from '../../popups/PopupWrapper';
import type { ShownInPopup } from '../../popups/ViewPopupService';
import './texts';

interface SaveListPopupProps extends ShownInPopup {
  selectionId: Id;
  onSuccessSaveList: (message: string) => void;
}

const MAX_LENGTH = 35;

/** Saves a selection as a list under a name. */
export function SaveListPopup({ selectionId, onSuccessSaveList, close }: SaveListPopupProps) {
  const [name, setName] = useState('');
  const [errors, setErrors] = useState<FormError[]>([]);
  const [isSubmitted, setIsSubmitted] = useState(false);
  const [isSaving, setIsSaving] = useState(false);
  const [failure, setFailure] = useState<readonly string[]>([]);
  const form = useRef<FormControlHandle>(null);

  const create = async () => {
    setIsSaving(true);
    setFailure([]);
    try {
      await SavedEmployeeListService.create(selectionId, { name });
      onSuccessSaveList(localize('core.savedListSuccessMessage', { listName: name }));
      close?.();
    } catch (error) {
      setFailure(isRefusal(error) ? explainFailure(error) : [localize('core.savedListMayExist')]);
    }
    setIsSaving(false);
  };
  const save = () => {
    if (isSaving) return;
    setIsSubmitted(true);
    form.current?.validate(({ valid }) => {
      if (valid) create();
      else form.current?.focus(true);
    });
  };
  return (
    <PopupWrapper onClose={() => close?.()}>
      <PopupWrapper.Header title={localize('core.saveList')} />
      <PopupWrapper.Body>
        <FormControl
          ref={form}
          displayErrors={isSubmitted}
          onSubmit={save}
          onChange={(_valid, _dirty, newErrors) => newErrors && setErrors(newErrors)}
        >
          <InlineMessages isIncludeMargin>
            {isSubmitted && <InlineMessages.Validation errors={errors} />}
            {failure.map((reason) => (
              <InlineMessages.Error key={reason}>{reason}</InlineMessages.Error>
            ))}
          </InlineMessages>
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
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton label={localize('actions.cancel')} onClick={() => close?.()} />
        <StyledButton
          label={localize('actions.save')}
          primary
          aria-busy={isSaving}
          onClick={save}
        />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
