import { localize } from '@tovu/i18n';
import { formatNumber } from '../numbers/numberFormatUtils';
import { buildMessage } from './messages';

/** Says how many there are: a text with "{0}" for the number, or what makes it in the form that fits. */
export type CountText = string | ((count: number) => string);

/** The number goes in as the user writes it, and as it is, which chooses the form of the text. */
export const localizeCount =
  (key: string): CountText =>
  (count) =>
    localize(key, { 0: formatNumber(count), count });

export const fillCount = (text: CountText, count: number) =>
  typeof text === 'function' ? text(count) : buildMessage(text, formatNumber(count));
