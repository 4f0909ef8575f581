import { localize } from '@tovu/i18n';
import { useId } from 'react';

interface ConfirmationFieldProps {
  confirmationText: string;
  typedText: string;
  setTypedText: (text: string) => void;
}

/** Has something typed before it is destroyed. */
export function ConfirmationField({
  confirmationText,
  typedText,
  setTypedText,
}: ConfirmationFieldProps) {
  const id = useId();
  return (
    <div className="confirmation-wrapper">
      <label htmlFor={id}>{localize('modals.typeToConfirm', { confirmationText })}</label>
      <input
        id={id}
        placeholder={confirmationText}
        value={typedText}
        autoComplete="off"
        autoCapitalize="off"
        spellCheck={false}
        onChange={({ target }) => setTypedText(target.value)}
      />
    </div>
  );
}

/** Neither blanks nor capitals matter. */
export function isConfirmed(typedText: string, confirmationText = '') {
  return normalize(typedText) === normalize(confirmationText) || !confirmationText;
}

const normalize = (text: string) => text.toLowerCase().replace(/\s/g, '');
