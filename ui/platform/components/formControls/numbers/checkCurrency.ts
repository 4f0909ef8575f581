import { ERROR_CODE } from '../../LibraryConstants';
import type { Candidate } from '../control/checks';
import type { FieldErrors } from '../control/fieldErrors';
import { MAX_CURRENCY_VALUE, MIN_CURRENCY_VALUE } from '../masks/CurrencyMask';

/** Checks that a value is within the range of its field. A missing value is valid. */
export function checkRange(value: unknown, min?: number, max?: number): FieldErrors {
  if (typeof value !== 'number') return null;
  if (max !== undefined && value > max) return [ERROR_CODE.MAX_VALUE_VIOLATION];
  return min !== undefined && value < min ? [ERROR_CODE.MIN_VALUE_VIOLATION] : null;
}

export const checkCurrency = ({ value, props }: Candidate<{ min?: number; max?: number }>) =>
  checkRange(value, props.min ?? MIN_CURRENCY_VALUE, props.max ?? MAX_CURRENCY_VALUE);
