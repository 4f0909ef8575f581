/*
 * Asks for one required name and passes it to the caller. Typing updates the name, while the form
 * reports its errors through `onChange`. Both Save and a submit of the form run the same function,
 * which validates first and then either calls `onSave` or moves the focus into the form. Closing,
 * the saving state and the reasons for a failed try are left to the caller, so the popup stays
 * open after `onSave` until the caller removes it.
 */
import { localize } from '@tovu/i18n';
import { useRef, useState } from 'react';
import { StyledButton } from '../buttons/StyledButton';
import { FormControl, type FormControlHandle } from '../formControls/control/FormControl';
import { TextInputControl } from '../formControls/inputs/TextInputControl';
import { LayoutColumns } from '../layout/LayoutColumns';
import type { FormError } from '../messages/FormError';
import { InlineMessages } from '../messages/InlineMessages';
import { type PopupWidth, PopupWrapper } from '../popups/PopupWrapper';
import './texts';

interface NamePopupProps {
  title: string;
  width?: PopupWidth;
  /** The name of the field in its form. */
  fieldName: string;
  /**
   * Handed to the text input only; `save` itself doesn't check the length.
   */
  maxlength?: number;
  /** Why the last try has failed. */
  failures: readonly string[];
  isSaving?: boolean;
  onSave: (name: string) => void;
  onClose: () => void;
}

/** A popup that asks for the name of something new. */
export function NamePopup({
  title,
  width,
  fieldName,
  maxlength,
  failures,
  isSaving,
  onSave,
  onClose,
}: NamePopupProps) {
  const [name, setName] = useState('');
  // Filled from the form's changes even before the first try to save, but rendered only once
  // `isSubmitted` is true.
  const [errors, setErrors] = useState<FormError[]>([]);
  const [isSubmitted, setIsSubmitted] = useState(false);
  const form = useRef<FormControlHandle>(null);
  const save = () => {
    // The Save button is only marked as busy, not disabled, so this check is what keeps a second
    // click or submit from calling `onSave` twice.
    if (isSaving) return;
    setIsSubmitted(true);
    form.current?.validate(({ valid }) => {
      // The name is passed on as typed, without trimming.
      if (valid) onSave(name);
      else form.current?.focus(true);
    });
  };
  return (
    <PopupWrapper width={width} onClose={onClose}>
      <PopupWrapper.Header title={title} />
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
              name={fieldName}
              label={localize('core.name')}
              value={name}
              maxlength={maxlength}
              required
              onChange={setName}
            />
          </LayoutColumns>
        </FormControl>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton label={localize('actions.cancel')} onClick={onClose} />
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
