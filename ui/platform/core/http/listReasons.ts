import { localize } from '@tovu/i18n';
import { Session } from '../session/Session';
import { escapeHTML } from '../text/escapeHTML';
import type { AbortedRequest } from './requestTypes';
import type { RawServerError } from './serverMessages';
import './texts';

/**
 * Why a request has failed, in words for people: the service's own, where it has any, or else the
 * caller's.
 */
export function readReasons(failure: unknown, otherwise = localize('core.serverError')) {
  const { errors, isHttpRequestAborted } = (failure ?? {}) as Partial<
    RawServerError & AbortedRequest
  >;
  if (isHttpRequestAborted && Session.isEnded()) {
    // A dialog has told of it, and this stays when that is gone.
    const isSwitched = Session.getState() === 'SWITCHED';
    return [localize(isSwitched ? 'core.companySwitched.title' : 'core.sessionEnded.title')];
  }
  const messages = Array.isArray(errors) ? errors.map(({ message }) => message) : [];
  return messages.length ? messages : [otherwise];
}

/** The same as markup, for dialogs. */
export const listReasons = (failure: unknown) => readReasons(failure).map(escapeHTML);
