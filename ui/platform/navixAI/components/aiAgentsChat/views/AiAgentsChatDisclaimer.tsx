/*
 * Shows a short notice with a link to a documentation page that suits the user's locale. It
 * disappears together with the possibility to type.
 */
import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { SimpleLink } from '../../../../components/links/SimpleLink';
import { ExternalLinkOpener } from '../../../../core/device/ExternalLinkOpener';
import './AiAgentsChatDisclaimer.css';
import './texts';

export function AiAgentsChatDisclaimer({ isChatInputDisabled }: { isChatInputDisabled?: boolean }) {
  // A missing value counts as enabled, so the disclaimer is shown by default.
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

/**
 * Also the key of the fallback page, so LANDING_PAGES must keep an entry for it.
 */
const DEFAULT_LOCALE = 'en-US';

/** The service's pages about the assistant, by locale. */
const LANDING_PAGES: Readonly<Record<string, string>> = {
  [DEFAULT_LOCALE]: '/ta/documentation/assistant?locale=en-US',
  'fr-FR': '/ta/documentation/assistant?locale=fr-FR',
  'es-MX': '/ta/documentation/assistant?locale=es-MX',
  'de-DE': '/ta/documentation/assistant?locale=de-DE',
};

/**
 * Matches the whole locale, not just the language: fr-FR gets its own page, while fr-CA gets the
 * one for en-US.
 */
const getDisclaimerLink = (locale: string) =>
  LANDING_PAGES[locale] ?? LANDING_PAGES[DEFAULT_LOCALE];
