import { localize } from '@tovu/i18n';
import { Session } from '../session/Session';
import { escapeHTML } from '../text/escapeHTML';
import type { AbortedRequest } from './requestTypes';
import type { RawServerError } from './serverMessages';
import './texts';

/**
 * Why a request has failed: the service's reasons, where it gave any, or else the caller's. They are
 * plain text, so what draws markup has to escape them.
 */
export function explainFailure(failure: unknown, otherwise = localize('core.serverError')) {
  const { errors, response, isHttpRequestAborted } = (failure ?? {}) as Partial<
    RawServerError & AbortedRequest
  >;
  if (isHttpRequestAborted && Session.isEnded()) {
    // A dialog has told of it, and this stays when that is gone.
    const isSwitched = Session.getState() === 'SWITCHED';
    return [localize(isSwitched ? 'core.companySwitched.title' : 'core.sessionEnded.title')];
  }
  if (!Array.isArray(errors) || !errors.length) return [otherwise];
  // Only messages to users may hold markup. In others, "<" is a sign like any other.
  const isMarkup = Boolean(Object(response).user_messages);
  return errors.map(({ message }) => (isMarkup ? escapeHTML(message) : message));
}
