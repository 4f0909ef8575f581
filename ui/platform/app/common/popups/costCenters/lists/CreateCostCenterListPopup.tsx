import { localize } from '@tovu/i18n';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyledButton } from '../../../../../components/buttons/StyledButton';
import {
  FormControl,
  type FormControlHandle,
} from '../../../../../components/formControls/control/FormControl';
import { TextInputControl } from '../../../../../components/formControls/inputs/TextInputControl';
import { LayoutColumns } from '../../../../../components/layout/LayoutColumns';
import type { FormError } from '../../../../../components/messages/FormError';
import { InlineMessages } from '../../../../../components/messages/InlineMessages';
import { Modal } from '../../../../../components/modals/Modal';
import { POPUP_WIDTH, PopupWrapper } from '../../../../../components/popups/PopupWrapper';
import type { ShownInPopup } from '../../../../../components/popups/ViewPopupService';
import { LeaveGuard } from '../../../../../core/unsavedChanges/LeaveGuard';
import { CostCenterListService } from '../../../../../services/costCenters/CostCenterListService';
import { openListEditor } from './openListEditor';
import '../texts';

interface CreateCostCenterListPopupProps {
  ccIndex: string | number;
  canEdit?: boolean;
  onRefreshList?: () => void;
}

/** Asks for the name of a new list, and goes on to fill it. */
export function CreateCostCenterListPopup({
  ccIndex,
  canEdit,
  onRefreshList,
  close,
  ref,
}: CreateCostCenterListPopupProps & ShownInPopup & { ref?: Ref<object> }) {
  const [name, setName] = useState('');
  const [errors, setErrors] = useState<FormError[]>([]);
  const [isSubmitted, setIsSubmitted] = useState(false);
  const form = useRef<FormControlHandle>(null);
  const isSaved = useRef(false);
  useImperativeHandle(ref, () => ({
    componentClose: () => (isSaved.current ? undefined : LeaveGuard.leavePopup()),
  }));

  const create = async () => {
    const endProgress = Modal.progress({ id: 'MODAL_ID', title: localize('core.processing') });
    try {
      const listId = await CostCenterListService.createList({ name, treeIndex: ccIndex, ids: [] });
      isSaved.current = true;
      openListEditor({ canEdit, listId, ccIndex, listName: name, onRefreshList });
      close?.();
    } catch (error) {
      console.error(error);
      // The client tells of a request that failed, but not of an answer that names no list.
      if (error instanceof Error) Modal.error({ content: localize('core.listNotSaved') });
      // The list may have been made all the same.
      onRefreshList?.();
    } finally {
      endProgress();
    }
  };
  const save = () => {
    setIsSubmitted(true);
    form.current?.validate(({ valid }) => {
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
