import { localize } from '@tovu/i18n';
import { escapeHTML } from '../text/escapeHTML';
import type { RawServerError } from './serverMessages';
import './texts';

/** Why a request has failed, in words for people: the service's own, where it has any. */
export function listReasons(failure: unknown) {
  const { errors = [] } = (failure ?? {}) as Partial<RawServerError>;
  const messages = errors.map(({ message }) => escapeHTML(message));
  return messages.length ? messages : [localize('core.serverError')];
}
