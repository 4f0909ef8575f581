import { localize } from '@tovu/i18n';
import { isPlainObject } from '../../runtime/objects/objectUtils';
import './texts';

/** The labels of the user's possible answers to a reply, by action. Agents can define their own labels. */
export function getAnswerLabels(text: unknown): Record<string, string> {
  const response = isPlainObject(text) && isPlainObject(text.response) ? text.response : {};
  return {
    ACCEPT: readLabel(response.confirm_action) || localize('core.accept'),
    REJECT: readLabel(response.cancel_action) || localize('core.Reject'),
  };
}

const readLabel = (label: unknown) => (typeof label === 'string' ? label.trim() : '');
