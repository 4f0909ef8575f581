import { localize } from '@tovu/i18n';
import { escapeHTML } from '../text/escapeHTML';
import type { RawServerError } from './serverMessages';
import './texts';

/** Why a request has failed, in words for people: the service's own, where it has any. */
export function readReasons(failure: unknown) {
  const { errors } = (failure ?? {}) as Partial<RawServerError>;
  const messages = errors?.map(({ message }) => message) ?? [];
  return messages.length ? messages : [localize('core.serverError')];
}

/** The same as markup, for dialogs. */
export const listReasons = (failure: unknown) => readReasons(failure).map(escapeHTML);
