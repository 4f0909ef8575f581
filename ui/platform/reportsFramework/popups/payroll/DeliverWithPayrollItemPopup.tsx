/*
 * Lets the user name a list and move items between the available and the selected ones, or just
 * look at them if it is read-only. The edited copy lives in state, while `opened` stays as the
 * baseline that tells whether anything has changed. The button and the form's submit event both go
 * through `apply`, which validates the name before it passes the list to `onSave`.
 */
import { localize } from '@tovu/i18n';
import { useRef, useState } from 'react';
import { AvailableCurrentMultiSelectComponent } from '../../../components/availableItems/AvailableCurrentMultiSelectComponent';
import { StyledButton } from '../../../components/buttons/StyledButton';
import {
  FormControl,
  type FormControlHandle,
} from '../../../components/formControls/control/FormControl';
import { TextInputControl } from '../../../components/formControls/inputs/TextInputControl';
import { EditedPopupButtons } from '../../../components/popups/EditedPopupButtons';
import { EditedPopupReasons } from '../../../components/popups/EditedPopupReasons';
import { PopupWrapper } from '../../../components/popups/PopupWrapper';
import { type EditedPopupProps, useEditedPopup } from '../../../components/popups/useEditedPopup';
import { buildMessage } from '../../../core/text/stringUtils';
import { deepEqual } from '../../../runtime/objects/objectUtils';
import type { EditedList } from './DeliverWithPayrollItemContainer';
import { PAYROLL_LISTS, type PayrollListType } from './payrollLists';
import './DeliverWithPayroll.css';
import './texts';

/**
 * Limits the text as typed, including spaces at the ends that are trimmed only when saving.
 */
const MAX_NAME_LENGTH = 180;

interface ItemPopupProps extends EditedPopupProps {
  title: string;
  type: PayrollListType;
  isReadOnly: boolean;
  /**
   * The list as it was loaded: the starting value, and what the edited list is compared with.
   */
  opened: EditedList;
  onSave: (list: EditedList) => Promise<unknown>;
}

export function DeliverWithPayrollItemPopup({
  title,
  type,
  isReadOnly,
  opened,
  onSave,
  ...props
}: ItemPopupProps) {
  // The name field and the item selection each update their own part of this object. They build on
  // the previous state, so neither overwrites a change by the other.
  const [list, setList] = useState(opened);
  const [isSubmitted, setIsSubmitted] = useState(false);
  const form = useRef<FormControlHandle>(null);
  // Compares contents, not references, so typing a letter and deleting it again leaves the popup
  // unchanged.
  const popup = useEditedPopup(props, !deepEqual(list, opened));
  const apply = () => {
    // Submitting the form can call this as well as the button, so a save that is still running has
    // to block a second one.
    if (popup.isApplying) return;
    // Name errors stay hidden until the first attempt, so a new list doesn't open with an error
    // for its empty name.
    setIsSubmitted(true);
    form.current?.validate(({ valid }) => {
      // Trims only the copy that is sent: "  Weekly " is saved as "Weekly", while the field keeps
      // its text if the save fails.
      if (valid) popup.apply(() => onSave({ ...list, name: list.name.trim() }));
      else form.current?.focus(true);
    });
  };
  // The name of the kind of items, put into both titles of the popup with available items.
  const name = localize(PAYROLL_LISTS[type].items);
  return (
    <PopupWrapper width="wide" onClose={popup.askToClose}>
      <PopupWrapper.Header title={title} />
      <PopupWrapper.Body>
        <div className="l-deliver-payroll-item" inert={popup.isApplying}>
          <div className="l-deliver-payroll-item__header">
            <EditedPopupReasons popup={popup} />
            <FormControl
              className="l-deliver-payroll-item__header-form"
              ref={form}
              displayErrors={isSubmitted}
              onSubmit={apply}
            >
              <TextInputControl
                name="name"
                label={localize('reports.listName')}
                required
                isReadOnly={isReadOnly}
                maxlength={MAX_NAME_LENGTH}
                value={list.name}
                onChange={(text) => setList((old) => ({ ...old, name: text }))}
              />
            </FormControl>
          </div>
          <div className="l-deliver-payroll-item__body">
            <AvailableCurrentMultiSelectComponent
              isViewMode={isReadOnly}
              availableItems={opened.available}
              currentItems={opened.selected}
              availableItemsPopupTitle={{
                view: buildMessage(localize('core.viewRemainingItems'), { name }),
                edit: buildMessage(localize('core.addAvailableItems'), { name }),
              }}
              onChange={(available, selected) =>
                setList((old) => ({ ...old, available, selected }))
              }
            />
          </div>
        </div>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        {isReadOnly ? (
          <StyledButton label={localize('actions.close')} onClick={popup.cancel} />
        ) : (
          <EditedPopupButtons popup={popup} onApply={apply} />
        )}
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
