import { localize } from '@tovu/i18n';
import type { ButtonSize } from './buttonConstants';
import { StyledButton } from './StyledButton';
import './texts';

interface SelectButtonProps {
  isSelected?: boolean;
  /** Gets the wanted state. */
  onClick?: (isSelected: boolean) => void;
  isDisabled?: boolean;
  size?: ButtonSize;
  trackingId?: string;
}

/** Chooses something, such as a card in a list, and gives it up again. */
export const SelectButton = ({
  isSelected = false,
  onClick,
  isDisabled,
  size,
  trackingId,
}: SelectButtonProps) => (
  <StyledButton
    label={localize(isSelected ? 'core.SELECTED' : 'core.select')}
    primary={isSelected}
    iconClasses={isSelected ? 'icon-tick' : undefined}
    disabled={isDisabled}
    size={size}
    trackingId={trackingId}
    onClick={() => onClick?.(!isSelected)}
  />
);
