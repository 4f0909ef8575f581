import { localize } from '@tovu/i18n';
import { Icon } from '../../icons/Icon';
import '../texts';

/** Marks a time that was entered by hand. */
export const ManualIconComponent = () => (
  <span className="c-manual-icon" role="img" aria-label={localize('time.editedTime')}>
    <Icon icon="icon-edit" />
  </span>
);
