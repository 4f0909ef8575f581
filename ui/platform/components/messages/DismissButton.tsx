/*
 * Renders a close button that shows only an icon, so `ariaLabel` has to give it its name.
 */
import { localize } from '@tovu/i18n';
import { Button } from '../buttons/Button';
import { Icon } from '../icons/Icon';
import './texts';

export const DismissButton = ({ onDismiss }: { onDismiss: () => void }) => (
  <Button
    noPresetStyles
    buttonClasses="c-inline-messages__dismiss-btn"
    ariaLabel={localize('core.close')}
    onClick={onDismiss}
  >
    <Icon icon="icon-waived" />
  </Button>
);
