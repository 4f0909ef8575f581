import { BUTTON_VARIANT } from '../buttons/buttonConstants';
import type { ModalButton } from './modalTypes';

type Look = Pick<ModalButton, 'primary' | 'variant'>;

export const PLAIN: Look = { primary: false };
export const PRIMARY: Look = { primary: true };
export const DESTRUCTIVE: Look = { variant: BUTTON_VARIANT.DESTRUCTIVE };
export const DESTRUCTIVE_SECONDARY: Look = { variant: BUTTON_VARIANT.DESTRUCTIVE_SECONDARY };

/** Creates a dialog's buttons. Their tracking ids consist of the given root and the button's role. */
export function trackedButtons(root = 'default') {
  return (role: string, label: string, onClick?: () => void, look = PLAIN): ModalButton => ({
    label,
    onClick,
    trackingId: `${root}_modal_${role}_button`,
    ...look,
  });
}
