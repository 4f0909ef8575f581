import { localize } from '@tovu/i18n';
import { StyledButton } from '../buttons/StyledButton';
import './texts';

/** The button that opens the tags or placeholders for a text. */
export const TagsButton = (props: {
  disabled: boolean;
  trackingId?: string;
  onClick: () => void;
}) => (
  <div className="c-tags-view m-reset-f">
    <StyledButton {...props} label={localize('core.addTags')} />
  </div>
);
