/*
 * Builds the choices for the selects in the number format form. Each option pairs the value stored
 * in the format with the text the user sees, which is a translation, the pattern itself, or the
 * pattern with the currency filled in. The lists come from functions, so translations and the
 * current currency symbol are looked up when the form renders.
 */
import { localize } from '@tovu/i18n';
import { listPlainFormats } from '../../contract/aggregations';
import type { MetricFormat, MetricFormatType } from '../../contract/tableRecords';
import { orderCurrencyPattern } from '../../formats/formatNumbers';
import './texts';

interface Option<Value> {
  value: Value;
  label: string;
}

/**
 * For patterns and signs that need no translation, where the stored value is also the text.
 */
const asTheyAre = (patterns: readonly string[]): Option<string>[] =>
  patterns.map((value) => ({ value, label: value }));

const named = <Value>(options: readonly (readonly [Value, key: string])[]): Option<Value>[] =>
  options.map(([value, key]) => ({ value, label: localize(key) }));

/** In patterns "1" stands for the number, and "$" for the currency. */
const withSymbol = (patterns: readonly string[], format: MetricFormat) =>
  patterns.map((value) => ({
    value,
    label: orderCurrencyPattern(value, format).replace('$', () => format.currencySymbol ?? ''),
  }));

/** The format types that the user can select. Counts can only be plain numbers. */
export const getFormatTypeOptions = (aggregation?: string) => {
  // A missing result means that the aggregation sets no limit, so all four types are offered.
  const plain = listPlainFormats(aggregation);
  const options = named<MetricFormatType>([
    ['NUMBER', 'employee.number'],
    ['MONEY', 'employee.currency'],
    ['PERCENT', 'core.percent'],
    ['TIME', 'reports.timeFormat'],
  ]);
  return plain ? options.filter(({ value }) => plain.includes(value)) : options;
};

/** The selects in the form for number formats, in their order, with their options. */
export const FORMAT_SELECTS = {
  textAlign: {
    label: 'reports.textAlignment',
    getOptions: () =>
      named([
        ['left', 'reports.left'],
        ['right', 'reports.right'],
        ['center', 'reports.center'],
      ]),
  },
  thousandsSeparator: {
    label: 'reports.groupSeparator',
    // The apostrophe is stored as an HTML entity and only its label is the plain character, so a
    // comparison with the stored value has to use the entity.
    getOptions: () => [
      ...named([
        ['', 'core.none'],
        [' ', 'reports.space'],
      ]),
      ...asTheyAre([',', '.']),
      { value: '&#39;', label: "'" },
    ],
  },
  decimalSeparator: {
    label: 'reports.decimalSeparator',
    getOptions: () => asTheyAre(['.', ',', '|']),
  },
  decimalPlaces: {
    label: 'reports.decimalPlaces',
    // The values are strings, as the select needs them, and FormatSelect turns the chosen one into
    // a number.
    getOptions: () => [
      ...named([['-1', 'reports.decimalPlacesAsNeeded']]),
      ...asTheyAre(['0', '1', '2', '3']),
    ],
  },
  positiveCurrencyFormat: {
    label: 'reports.positiveCurrencyFormat',
    // Only the label gets the symbol. With "kr", the option for "$1" reads "kr1" but still stores
    // "$1", so a later change of currency leaves the chosen pattern valid.
    getOptions: (format) => withSymbol(['$1', '1$'], format),
  },
  negativeCurrencyFormat: {
    label: 'reports.negativeCurrencyFormat',
    getOptions: (format) =>
      withSymbol(['-$1', '-1$', '$-1', '$1-', '1-$', '1$-', '($1)', '(1$)'], format),
  },
  negativeNumberFormat: {
    label: 'reports.negativeNumberFormat',
    getOptions: () => asTheyAre(['-1', '- 1', '1-', '1 -', '(1)']),
  },
} satisfies Record<string, { label: string; getOptions(format: MetricFormat): Option<string>[] }>;

/**
 * Since satisfies checks the object without widening it, this is the union of the exact setting
 * names above.
 */
export type FormatSelectField = keyof typeof FORMAT_SELECTS;
