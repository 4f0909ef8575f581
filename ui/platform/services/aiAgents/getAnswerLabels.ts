import { localize } from '@tovu/i18n';
import { isPlainObject } from '../../runtime/objects/objectUtils';
import './texts';

/** How the answers to a reply are called, by the action; agents can name them. */
export function getAnswerLabels(text: unknown): Record<string, string> {
  const response = isPlainObject(text) && isPlainObject(text.response) ? text.response : {};
  return {
    ACCEPT: readLabel(response.confirm_action) || localize('core.accept'),
    REJECT: readLabel(response.cancel_action) || localize('core.Reject'),
  };
}

const readLabel = (label: unknown) => (typeof label === 'string' ? label.trim() : '');
