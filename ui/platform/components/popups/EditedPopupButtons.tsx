/*
 * Renders the cancel and apply buttons for the object that useEditedPopup returns. Cancelling
 * calls that object directly, while applying goes through the caller's onApply, and the object
 * only tells whether applying is under way. The bare import of the texts is needed for its side
 * effect.
 */
import { localize } from '@tovu/i18n';
import { StyledButton } from '../buttons/StyledButton';
import './texts';
import type { useEditedPopup } from './useEditedPopup';

interface EditedPopupButtonsProps {
  popup: ReturnType<typeof useEditedPopup>;
  onApply: () => void;
  isApplyDisabled?: boolean;
  applyLabel?: string;
  cancelTrackingId?: string;
  applyTrackingId?: string;
}

/** The buttons of a popup that applies all its changes at once. */
export const EditedPopupButtons = ({
  popup,
  onApply,
  isApplyDisabled,
  applyLabel = localize('core.apply'),
  cancelTrackingId,
  applyTrackingId,
}: EditedPopupButtonsProps) => (
  <>
    <StyledButton
      label={localize('actions.cancel')}
      trackingId={cancelTrackingId}
      onClick={popup.cancel}
    />
    <StyledButton
      primary
      label={applyLabel}
      trackingId={applyTrackingId}
      disabled={isApplyDisabled}
      aria-busy={popup.isApplying}
      onClick={onApply}
    />
  </>
);
