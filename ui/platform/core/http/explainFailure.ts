import { localize } from '@tovu/i18n';
import { Session } from '../session/Session';
import { escapeHTML } from '../text/escapeHTML';
import type { AbortedRequest } from './requestTypes';
import type { RawServerError } from './serverMessages';
import './texts';

/**
 * The reasons for a failed request: the service's messages, or else `otherwise`. They are plain text, so code
 * that renders markup has to escape them.
 */
export function explainFailure(failure: unknown, otherwise = localize('core.serverError')) {
  const { errors, response, isHttpRequestAborted } = (failure ?? {}) as Partial<
    RawServerError & AbortedRequest
  >;
  if (isHttpRequestAborted && Session.isEnded()) {
    // Only says that the session has ended. A dialog has already told the user why.
    const isSwitched = Session.getState() === 'SWITCHED';
    return [localize(isSwitched ? 'core.companySwitched.title' : 'core.sessionEnded.title')];
  }
  if (!Array.isArray(errors) || !errors.length) return [otherwise];
  // Only texts in `user_messages` may hold markup. In other messages, "<" is an ordinary character.
  const isMarkup = Boolean(Object(response).user_messages);
  return errors.map(({ message }) => (isMarkup ? escapeHTML(message) : message));
}
