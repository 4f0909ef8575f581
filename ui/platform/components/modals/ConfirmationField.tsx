import { localize } from '@tovu/i18n';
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
