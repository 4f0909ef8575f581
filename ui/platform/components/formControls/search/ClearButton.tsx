/*
 * Renders a button that holds just an icon, so its accessible name comes from aria-label. The type
 * "button" keeps a click from submitting a surrounding form.
 */
import { localize } from '@tovu/i18n';
import { Icon } from '../../icons/Icon';
import '../texts';

interface ClearButtonProps {
  className: string;
  trackingId: string;
  isDisabled?: boolean;
  onClick: () => void;
}

export const ClearButton = ({ className, trackingId, isDisabled, onClick }: ClearButtonProps) => (
  <button
    type="button"
    className={className}
    aria-label={localize('actions.clearSearch')}
    data-tracking-id={trackingId}
    disabled={isDisabled}
    onClick={onClick}
  >
    <Icon icon="icon-reject" />
  </button>
);
