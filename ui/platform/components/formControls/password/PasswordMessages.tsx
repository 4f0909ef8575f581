import { localize } from '@tovu/i18n';
import { classNames } from '../../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../../core/react/hooks/modifierHooks';
import { escapeHTML } from '../../../core/text/escapeHTML';
import { AriaLiveRegion } from '../../display/AriaLiveRegion';
import { HtmlContent } from '../../display/HtmlContent';
import { Icon } from '../../icons/Icon';
import { PasswordMessageStatus, type PasswordRule } from './passwordMessageStatus';
import './PasswordMessages.css';
import '../texts';

interface PasswordMessagesProps {
  /** The rules for a new password, with whether the typed password meets them. */
  messages?: readonly PasswordRule[];
  /** Whether to leave out the hints that are the same for every password. */
  isInformationHidden?: boolean;
  /** How many of the last passwords can't be used again. */
  lastUsedPasswordsCount?: number;
}

/** The rules for a new password. Screen readers announce when a rule is met, or no longer met. */
export function PasswordMessages({
  messages = [],
  isInformationHidden = false,
  lastUsedPasswordsCount = 24,
}: PasswordMessagesProps) {
  const criteria = localize('core.passwordInput.followCriteria');
  const limitation = localize('core.passwordInput.limitation', { length: lastUsedPasswordsCount });
  const rules = messages.map(({ type, text }) => `${getPrefix(type)} ${escapeHTML(text)}`);
  const spoken = isInformationHidden ? rules : [criteria, ...rules, limitation];
  return (
    <span className={classNames('c-password-messages', useBackgroundModifiers())}>
      {spoken.length > 0 && <AriaLiveRegion messages={spoken} />}
      {!isInformationHidden && <span className="c-password-messages__info">{criteria}</span>}
      {messages.length > 0 && (
        <ul className={classNames('c-password-messages__list', isInformationHidden && 'm-no-info')}>
          {messages.map((message) => (
            <PasswordMessage key={`${message.text}:${message.type}`} message={message} />
          ))}
        </ul>
      )}
      {!isInformationHidden && (
        <>
          <span className="c-password-messages__message-example" aria-hidden>
            {localize('core.passwordInput.example')}
          </span>
          <span className="c-password-messages__info">{limitation}</span>
        </>
      )}
    </span>
  );
}
PasswordMessages.displayName = 'PasswordMessages';

const getPrefix = (type: PasswordRule['type']) =>
  localize(
    type === PasswordMessageStatus.ERROR
      ? 'core.passwordInput.errorMetCriteria'
      : 'core.passwordInput.successMetCriteria',
  );

const PasswordMessage = ({ message: { type, text } }: { message: PasswordRule }) => (
  <li className={`c-password-messages__message m-${type}`}>
    <Icon icon={type === PasswordMessageStatus.ERROR ? 'icon-clear-field' : 'icon-success'} />
    <HtmlContent containerTag="span" content={text} />
  </li>
);
PasswordMessage.displayName = 'PasswordMessage';
