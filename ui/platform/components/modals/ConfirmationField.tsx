import { localize } from '@tovu/i18n';
import { foldCase } from '../../core/text/stringUtils';
import { TextInput } from '../formControls/inputs/TextInput';
import './texts';

interface ConfirmationFieldProps {
  confirmationText: string;
  typedText: string;
  setTypedText: (text: string) => void;
}

/** Has something typed before it is destroyed. */
export const ConfirmationField = ({
  confirmationText,
  typedText,
  setTypedText,
}: ConfirmationFieldProps) => (
  <div className="confirmation-wrapper">
    <TextInput
      label={localize('modals.typeToConfirm', { confirmationText })}
      isLabelWrap
      placeholder={confirmationText}
      value={typedText}
      onChange={setTypedText}
    />
  </div>
);

/** Neither blanks nor capitals matter. */
export function isConfirmed(typedText: string, confirmationText = '') {
  return normalize(typedText) === normalize(confirmationText) || !confirmationText;
}

const normalize = (text: string) => foldCase(text).replace(/\s/g, '');
