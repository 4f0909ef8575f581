/*
 * Edits one field's value in a popup and closes once that value is stored. FieldInput picks the
 * control by the field's render type and reports changes to the state in FieldPopup. Saving
 * validates twice, first through the form control and then through the field's model, and calls
 * onSave when both agree. A refusal or newer input keeps the popup open.
 */
import { localize } from '@tovu/i18n';
import { useEffect, useRef, useState } from 'react';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import {
  FormControl,
  type FormControlHandle,
} from '../../../../ui/platform/components/formControls/control/FormControl';
import { DatePickerControl } from '../../../../ui/platform/components/formControls/dates/DatePickerControl';
import { TextAreaUnifiedControl } from '../../../../ui/platform/components/formControls/inputs/TextAreaUnifiedControl';
import { TextInputControl } from '../../../../ui/platform/components/formControls/inputs/TextInputControl';
import { CurrencyInputControl } from '../../../../ui/platform/components/formControls/numbers/CurrencyInputControl';
import { NumInputControl } from '../../../../ui/platform/components/formControls/numbers/NumInputControl';
import { TimeInputControl } from '../../../../ui/platform/components/formControls/time/TimeInputControl';
import { InlineMessages } from '../../../../ui/platform/components/messages/InlineMessages';
import { POPUP_WIDTH, PopupWrapper } from '../../../../ui/platform/components/popups/PopupWrapper';
import type { ShownInPopup } from '../../../../ui/platform/components/popups/ViewPopupService';
import { SelectUnifiedControl } from '../../../../ui/platform/components/selection/SelectUnifiedControl';
import { explainFailure } from '../../../../ui/platform/core/http/explainFailure';
import { useEvent } from '../../../../ui/platform/core/react/hooks/commonHooks';
import { CustomFormModel } from '../../../../ui/platform/forms/customForms/CustomFormModel';
import type {
  CustomFormField,
  CustomFormValue,
} from '../../../../ui/platform/forms/customForms/customFormTypes';
import '../../../../ui/platform/components/modals/texts';
import './texts';

interface FieldPopupProps extends ShownInPopup {
  field: CustomFormField;
  /** Rejects when the service refuses the value. */
  onSave: (value: CustomFormValue) => Promise<unknown>;
}

/** Lets the user enter the value of a field on a scanned form. */
export function FieldPopup({ field, onSave, close }: FieldPopupProps) {
  // A missing value becomes null, which FieldInput treats as empty. Stored values such as 0 or
  // false are kept.
  const [value, setValue] = useState(field.value ?? null);
  const [errors, setErrors] = useState<readonly string[]>([]);
  const [isSaving, setIsSaving] = useState(false);
  // Stays true after the first attempt to save, so the form control isn't told to display errors
  // while the user first types.
  const [isTried, setIsTried] = useState(false);
  const form = useRef<FormControlHandle>(null);
  // The popup focuses itself when it opens, so the field is focused afterwards.
  useEffect(() => {
    const timer = setTimeout(() => form.current?.focus());
    return () => clearTimeout(timer);
  }, []);

  /** Whether the saved value is still the latest. The user can type on while it is being saved. */
  const isNewest = useEvent((sent: CustomFormValue) => sent === value);

  // Works with the value of the render in which it was called, even if the user types on during
  // the awaits. A failed check puts the focus back in the field and sends nothing.
  const save = async () => {
    setIsTried(true);
    let isValid = false;
    // The callback delivers the result, so it must have run before isValid is read. If the form
    // control isn't mounted, isValid stays false and nothing is saved.
    await form.current?.validate(({ valid }) => {
      isValid = valid;
    });
    // The model check gets the field as it would be after the change. An empty value becomes ''
    // here, because String(null) would be the text "null".
    const changed = { ...field, value, unMaskedInput: String(value ?? '') };
    const isRight = !CustomFormModel.validateFieldModel([changed], changed);
    // Adds the general message when the model alone objects. If the form control is invalid, the
    // list is emptied, which also removes messages of an earlier attempt.
    setErrors(isValid && !isRight ? [localize('site.forms.wrong')] : []);
    if (!isValid || !isRight) return form.current?.focus();
    setIsSaving(true);
    try {
      await onSave(value);
      // A direct comparison here would see the same old value on both sides. If "Zoë" was sent and
      // the field now holds "Zoë Novak", the popup stays open and the longer text waits for
      // another save.
      if (!isNewest(value)) return setIsSaving(false);
      await form.current?.markAsClean();
      close?.();
    } catch (failure) {
      setErrors(explainFailure(failure));
      // Ends the busy state but keeps the popup and its value, so the user can correct it and save
      // again.
      setIsSaving(false);
    }
  };
  return (
    <PopupWrapper width={POPUP_WIDTH.SMALL} onClose={() => close?.()}>
      <PopupWrapper.Header title={field.label} />
      <PopupWrapper.Body>
        {errors.length > 0 && (
          <InlineMessages isIncludeMargin>
            {errors.map((text) => (
              <InlineMessages.Error key={text}>{text}</InlineMessages.Error>
            ))}
          </InlineMessages>
        )}
        <FormControl ref={form} displayErrors={isTried} onSubmit={save}>
          <FieldInput field={field} value={value} onChange={setValue} />
        </FormControl>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton label={localize('actions.cancel')} onClick={() => close?.()} />
        <StyledButton
          primary
          label={localize('actions.save')}
          aria-busy={isSaving}
          onClick={save}
        />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}

interface FieldInputProps {
  field: CustomFormField;
  value: CustomFormValue;
  onChange: (value: CustomFormValue) => void;
}

/**
 * Adapts the one stored value to what each control takes: text, a number, or the raw value for a
 * selection.
 */
function FieldInput({ field, value, onChange }: FieldInputProps) {
  const { label, required, renderType, type, max_length } = field;
  const common = { label, required, onChange };
  const text = value === null ? '' : String(value);
  // Number(null) and Number('') are both 0, so without this check an empty amount would appear as
  // zero.
  const number = value === null || value === '' ? null : Number(value);
  switch (renderType) {
    case 'DATE':
      return <DatePickerControl {...common} value={text} />;
    case 'TIME':
      return <TimeInputControl {...common} value={text} />;
    case 'NUMERIC':
      return <NumInputControl {...common} value={number} />;
    case 'MONEY':
      return <CurrencyInputControl {...common} value={number} />;
    case 'TEXT_AREA':
      return <TextAreaUnifiedControl {...common} value={text} />;
    // The onChange after the spread replaces the one from `common`, so the order of these props
    // matters.
    case 'SELECT':
      return (
        <SelectUnifiedControl
          {...common}
          options={field.renderList as { label: string; value: number }[]}
          allowEmpty={field.allow_empty}
          value={value}
          onChange={(chosen) => onChange(chosen as string)}
        />
      );
    // Render types without a case of their own, such as INPUT, get a plain text input, which turns
    // into an email input for fields of type EMAIL.
    default:
      return (
        <TextInputControl
          {...common}
          type={type === 'EMAIL' ? 'email' : 'text'}
          maxlength={max_length}
          value={text}
        />
      );
  }
}
