import { localize } from '@tovu/i18n';
import { formatNumber } from '../numbers/numberFormatUtils';
import { buildMessage } from './messages';

/** A text with a number: a template with "{0}", or a function that returns the right plural form. */
export type CountText = string | ((count: number) => string);

/** A text with a number: "{0}" is the number in the user's format, and `count` decides on the plural form. */
export const localizeCount =
  (key: string): CountText =>
  (count) =>
    localize(key, { 0: formatNumber(count), count });

export const fillCount = (text: CountText, count: number) =>
  typeof text === 'function' ? text(count) : buildMessage(text, formatNumber(count));
