import { localize } from '@tovu/i18n';
import { StyledButton } from '../../../../../components/buttons/StyledButton';
import './texts';

interface EditDocumentToolbarProps {
  isLoading?: boolean;
  /** `onUpload` and `onSave` are `undefined` until the form has loaded. */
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
