/*
 * Renders one password rule as a list item. Its type sets both the class, such as m-error, and the
 * icon, and HtmlContent renders the text because it can contain HTML.
 */
import { HtmlContent } from '../../display/HtmlContent';
import { Icon } from '../../icons/Icon';
import { PasswordMessageStatus, type PasswordRule } from './passwordMessageStatus';

/** One rule for a new password, met or not. */
export const PasswordMessage = ({ message: { type, text } }: { message: PasswordRule }) => (
  <li className={`c-password-messages__message m-${type}`}>
    <Icon icon={type === PasswordMessageStatus.ERROR ? 'icon-clear-field' : 'icon-success'} />
    <HtmlContent containerTag="span" content={text} />
  </li>
);
PasswordMessage.displayName = 'PasswordMessage';
