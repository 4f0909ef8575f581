import { localize } from '@tovu/i18n';
import { TextInput } from '../formControls/inputs/TextInput';
import './texts';

interface ConfirmationFieldProps {
  confirmationText: string;
  typedText: string;
  setTypedText: (text: string) => void;
}

/** A field in which the user types a text to confirm that something is to be deleted. */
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
