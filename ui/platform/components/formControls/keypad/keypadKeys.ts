import type { Mask } from '../masks/Mask';

export interface KeypadKey {
  kind: 'type' | 'negative' | 'clear-all' | 'backspace' | 'ok';
  /** The text that the keypad's key types. */
  text?: string;
  isDisabled?: boolean;
}

/** The separator of minutes or decimals, if the on-screen keypad has a key for it. */
export function getKeyboardSeparatorKey({ separator = '', fraction }: Mask) {
  return /^[.,:]$/.test(separator) && fraction !== 0 ? separator : null;
}

/** Whether a digit can be part of a number in the range that the field allows. */
function isDigitOffered(digit: number, { range, fraction }: Mask) {
  if (!range || fraction) return true;
  const most = Math.max(range.max, -range.min);
  return digit ? digit <= most : most >= 10 || (range.min <= 0 && range.max >= 0);
}

/** The keys of the keypad, row by row. Null stands for a cell without a key. */
export function listKeypadKeys(mask: Mask): (KeypadKey | null)[] {
  const digit = (value: number): KeypadKey => ({
    kind: 'type',
    text: String(value),
    isDisabled: !isDigitOffered(value, mask),
  });
  const separator = getKeyboardSeparatorKey(mask);
  return [
    digit(1),
    digit(2),
    digit(3),
    null,
    digit(4),
    digit(5),
    digit(6),
    { kind: 'clear-all' } as const,
    digit(7),
    digit(8),
    digit(9),
    { kind: 'backspace' } as const,
    separator ? { kind: 'type', text: separator } : null,
    digit(0),
    mask.negative ? { kind: 'negative', text: '-' } : null,
    { kind: 'ok' },
  ];
}
