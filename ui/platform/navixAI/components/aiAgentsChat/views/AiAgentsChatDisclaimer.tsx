import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { SimpleLink } from '../../../../components/links/SimpleLink';
import { ExternalLinkOpener } from '../../../../core/device/ExternalLinkOpener';
import { getDisclaimerLink } from './disclaimerLink';
import './AiAgentsChatDisclaimer.css';
import './texts';

export function AiAgentsChatDisclaimer({ isChatInputDisabled }: { isChatInputDisabled?: boolean }) {
  if (isChatInputDisabled) return null;
  return (
    <div className="c-agents-chat__disclaimer">
      <p className="c-agents-chat__disclaimer-text">
        {localize('navixAI.disclaimerText')}{' '}
        <SimpleLink
          classNames="c-agents-chat__disclaimer-link"
          href={getDisclaimerLink(User.locale?.id ?? 'en-US')}
          shouldHandleClickWithHref
          onClick={ExternalLinkOpener.open}
          attrs={{ target: '_blank', rel: 'noopener noreferrer' }}
        >
          {localize('navixAI.learnMore')}
        </SimpleLink>
      </p>
    </div>
  );
}
