/*
 * Asks for a name in a small popup, creates an empty list under it, and replaces itself with the
 * list's editor. Saving first validates the form, and only a valid form goes on to `create`. If a
 * request fails, the popup stays open with the reasons, and the user can save again. `createOne`
 * lives as long as the popup, so that a repeated attempt can continue with a list that was already
 * made.
 */
import { localize } from '@tovu/i18n';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyledButton } from '../../../../../components/buttons/StyledButton';
import {
  FormControl,
  type FormControlHandle,
} from '../../../../../components/formControls/control/FormControl';
import { useFormFocus } from '../../../../../components/formControls/control/useFormFocus';
import { TextInputControl } from '../../../../../components/formControls/inputs/TextInputControl';
import { LayoutColumns } from '../../../../../components/layout/LayoutColumns';
import type { FormError } from '../../../../../components/messages/FormError';
import { InlineMessages } from '../../../../../components/messages/InlineMessages';
import { Modal } from '../../../../../components/modals/Modal';
import { POPUP_WIDTH, PopupWrapper } from '../../../../../components/popups/PopupWrapper';
import type { ShownInPopup } from '../../../../../components/popups/ViewPopupService';
import { explainFailure } from '../../../../../core/http/explainFailure';
import { LeaveGuard } from '../../../../../core/unsavedChanges/LeaveGuard';
import { CostCenterListService } from '../../../../../services/costCenters/CostCenterListService';
import { CostCenterService } from '../../../../../services/costCenters/CostCenterService';
import { createOnce } from '../../../../../services/createOnce';
import { EXPLAINED_IN_PLACE } from '../../../../../services/DataService';
import { openListEditor } from './openListEditor';
import '../texts';

interface CreateCostCenterListPopupProps {
  ccIndex: string | number;
  canEdit?: boolean;
  onRefreshList?: () => void;
  /**
   * Receives the id as soon as the list exists, before its editor opens.
   */
  onCreated?: (id: string | number) => void;
}

/** Asks for the name of a new list, creates the list, and opens its editor. */
export function CreateCostCenterListPopup({
  ccIndex,
  canEdit,
  onRefreshList,
  onCreated,
  close,
  ref,
}: CreateCostCenterListPopupProps & ShownInPopup & { ref?: Ref<object> }) {
  const [name, setName] = useState('');
  const [errors, setErrors] = useState<FormError[]>([]);
  // Holds back the validation messages until the first attempt to save, so an untouched form shows
  // no errors.
  const [isSubmitted, setIsSubmitted] = useState(false);
  const [failures, setFailures] = useState<readonly string[]>([]);
  const form = useRef<FormControlHandle>(null);
  // Read by `componentClose` when `create` closes the popup, which may happen before the next
  // render. State would still have its old value then.
  const isSaved = useRef(false);
  useFormFocus(form);
  // Once the list is saved, closing returns at once. Until then, every close goes through the
  // leave guard, even if no name was typed.
  useImperativeHandle(ref, () => ({
    componentClose: () => (isSaved.current ? undefined : LeaveGuard.leavePopup()),
  }));

  // The function is created once and kept in the state. A new one on each render would lose what
  // it knows about earlier attempts.
  const [createOne] = useState(() =>
    createOnce(async () => {
      // Reads the saved lists of this tree, with an empty array where the answer has no `list`.
      const { list = [] } = await CostCenterService.getCCList(ccIndex, {}, EXPLAINED_IN_PLACE);
      return list;
    }),
  );
  const create = async () => {
    // Removes the reasons of the previous attempt, so that they don't stand beside the progress of
    // this one.
    setFailures([]);
    const endProgress = Modal.progress({ id: 'MODAL_ID', title: localize('core.processing') });
    try {
      const update = { name, treeIndex: ccIndex, ids: [] };
      // Without `madeId` there is no list yet, and one is created. With an id such as 12, that
      // list is updated to the name typed now and 12 is returned, so a second attempt doesn't
      // leave two lists behind.
      const listId = await createOne(name, async (madeId) => {
        if (madeId === undefined) return CostCenterListService.createList(update);
        await CostCenterListService.updateList(madeId, update, EXPLAINED_IN_PLACE);
        return madeId;
      });
      // Set before `close`, so that the guard doesn't ask about a list that was just saved.
      isSaved.current = true;
      onCreated?.(listId);
      openListEditor({ canEdit, listId, ccIndex, listName: name, onRefreshList });
      close?.();
    } catch (error) {
      console.error(error);
      // The name and the popup are kept, so the user can read the reasons and press save again.
      setFailures(explainFailure(error));
      // Loads the saved cost center lists again, since the new one may exist although its request failed.
      onRefreshList?.();
    } finally {
      // Ends the progress display after success and failure alike.
      endProgress();
    }
  };
  const save = () => {
    setIsSubmitted(true);
    // The result arrives in a callback. An invalid form gets the focus back instead of sending a
    // request.
    form.current?.validate(({ valid }) => {
      // Not awaited: `create` catches its own failures and shows them in the popup.
      if (valid) create();
      else form.current?.focus(true);
    });
  };
  return (
    <PopupWrapper width={POPUP_WIDTH.SMALL} onClose={() => close?.()}>
      <PopupWrapper.Header title={localize('core.addList')} />
      <PopupWrapper.Body>
        <FormControl
          ref={form}
          displayErrors={isSubmitted}
          onSubmit={save}
          onChange={(_valid, _dirty, newErrors) => newErrors && setErrors(newErrors)}
        >
          <InlineMessages isIncludeMargin>
            {isSubmitted && <InlineMessages.Validation errors={errors} />}
            {failures.map((reason) => (
              <InlineMessages.Error key={reason}>{reason}</InlineMessages.Error>
            ))}
          </InlineMessages>
          <LayoutColumns isForm layout={1}>
            <TextInputControl
              name="listName"
              label={localize('core.name')}
              value={name}
              required
              onChange={setName}
            />
          </LayoutColumns>
        </FormControl>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton label={localize('actions.cancel')} onClick={() => close?.()} />
        <StyledButton label={localize('actions.save')} primary onClick={save} />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
