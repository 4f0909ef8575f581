/*
 * Renders the popup's two buttons, Cancel and the one that finishes the work. It holds no state:
 * both act through the handlers it is given, and both are disabled while something is loading.
 */
import { localize } from '@tovu/i18n';
import { StyledButton } from '../../../../../components/buttons/StyledButton';
import './texts';

interface EditDocumentToolbarProps {
  isLoading?: boolean;
  /** Uploads a new document. `undefined` until the document's form has loaded, like `onSave`. */
  onUpload?: () => void;
  onSave?: () => void;
  isAddMode?: boolean;
  onClose?: () => void;
}

export function EditDocumentToolbar({
  isLoading = false,
  isAddMode = false,
  onClose,
  onUpload,
  onSave,
}: EditDocumentToolbarProps) {
  // A new document is uploaded and an existing one saved; without the matching handler the button
  // stays disabled.
  const finish = isAddMode ? onUpload : onSave;
  return (
    <>
      <StyledButton label={localize('actions.cancel')} disabled={isLoading} onClick={onClose} />
      <StyledButton
        primary
        label={isAddMode ? localize('core.upload') : localize('actions.save')}
        disabled={isLoading || !finish}
        onClick={finish}
      />
    </>
  );
}
