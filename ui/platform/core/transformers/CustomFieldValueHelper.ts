import { isNumericString, isValidTime } from '../CoreUtils';

type Value = string | number | boolean | null | undefined;

const FORMATTERS: Record<string, (value: Value) => Value> = {
  INT: toNumericText,
  NUMERIC: toNumericText,
  CURRENCY: (value) => toNumericText(typeof value === 'string' ? value.replaceAll(',', '') : value),
  ACCOUNT: (value) => (typeof value === 'string' ? '' : value),
  TIME: (value) => (isValidTime(value) ? value : ''),
};

function toNumericText(value: Value) {
  return isNumericString(value) ? String(value) : '';
}

/** Prepares the values of company custom fields for inputs and for the service. */
export const CustomFieldValueHelper = {
  formatInputValue(value: Value = '', type = '', isRaw = false) {
    if (isRaw) return String(value);
    const format = FORMATTERS[type];
    return format ? format(value) : value;
  },

  convertFieldToPayload(
    value: Value = '',
    type = '',
    index: number | string = 0,
    isWithoutType = false,
  ) {
    return isWithoutType ? { index, value } : { index, value, type };
  },

  /** Sorts the options in place, by default in descending order. */
  getSortedOptions<T extends { value: string | number }>(options: T[] = [], isAscending = false) {
    const direction = isAscending ? 1 : -1;
    return options.sort((a, b) => {
      if (a.value === b.value) return 0;
      return a.value > b.value ? direction : -direction;
    });
  },

  /** Converts an amount with or without commas to a number; `undefined` for an empty text. */
  normalizeCurrencyValue(value: unknown) {
    if (typeof value === 'number') return value;
    if (typeof value !== 'string' || !value) return undefined;
    return Number(value.replaceAll(',', ''));
  },
};
