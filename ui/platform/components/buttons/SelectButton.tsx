import { localize } from '@tovu/i18n';
import type { ButtonSize } from './buttonConstants';
import { StyledButton } from './StyledButton';
import './texts';

interface SelectButtonProps {
  isSelected?: boolean;
  /** Receives the state after the click. The parent component stores it and passes it as `isSelected`. */
  onClick?: (isSelected: boolean) => void;
  isDisabled?: boolean;
  'aria-busy'?: boolean;
  size?: ButtonSize;
  trackingId?: string;
}

/** Selects and deselects an item, such as a card in a list. */
export const SelectButton = ({
  isSelected = false,
  onClick,
  isDisabled,
  ...props
}: SelectButtonProps) => (
  <StyledButton
    {...props}
    label={localize(isSelected ? 'core.SELECTED' : 'core.select')}
    primary={isSelected}
    iconClasses={isSelected ? 'icon-tick' : undefined}
    disabled={isDisabled}
    onClick={() => onClick?.(!isSelected)}
  />
);
