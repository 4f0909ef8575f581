import { localize } from '@tovu/i18n';
import { StyledButton } from '../buttons/StyledButton';
import './texts';

/** Opens what can be put into a text. */
export const TagsButton = (props: {
  disabled: boolean;
  trackingId?: string;
  onClick: () => void;
}) => (
  <div className="c-tags-view m-reset-f">
    <StyledButton {...props} label={localize('core.addTags')} />
  </div>
);
