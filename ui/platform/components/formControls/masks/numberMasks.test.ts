/*
 * Runs texts through the three number masks and compares what is left in the field. Table rows
 * mark the caret or selection in a text, and typeInto turns such a row into one edit, while
 * typeText feeds keys singly and carries on with the old text after a refusal. What a mask makes
 * of a finished text is tested apart, through complete. The number format is global state, so it
 * is put back to English before each test, and a test that needs another one switches it before it
 * edits.
 */
import { Config, User } from '@tovu/runtime';
import { beforeEach, describe, expect, test } from 'vitest';
import { formatMoney } from '../../../core/numbers/currencyUtils';
import { CurrencyMask, type CurrencyMaskSettings } from './CurrencyMask';
import { DecimalMask } from './DecimalMask';
import { NumericMask, type NumericMaskSettings } from './NumericMask';
import { typeInto, typeText } from './typeInto';

/**
 * The French group separator is a narrow no-break space and the Swiss one a curly apostrophe.
 * Pasted texts often have a look-alike instead, so these two notations test matching by likeness
 * rather than by equality.
 */
const NOTATIONS = {
  en: { decimal_separator: '.', group_separator: ',' },
  de: { decimal_separator: ',', group_separator: '.' },
  fr: { decimal_separator: ',', group_separator: '\u202f' },
  ch: { decimal_separator: '.', group_separator: '’' },
};
function setNotation(notation: keyof typeof NOTATIONS) {
  // The decimal separator is kept in two places, the user's locale and the configuration, so a
  // switch of notation writes both.
  User.set({ locale: NOTATIONS[notation] });
  Config.set({ separator: NOTATIONS[notation].decimal_separator });
}
beforeEach(() => setNotation('en'));

describe('money', () => {
  // The columns are the text before, the input, the text after (null if refused) and the settings.
  // Backspace after a group separator takes the digit before it along: "1,|234" becomes "|234".
  // With min 10, "1" passes because "12" could follow, but "1." is refused, since decimals can't
  // lift it to 10. With min 0.01, "0.0" is still a beginning of the bound and "0.00" is not. A
  // whole pasted number and a deletion may leave the range: "500" goes in despite max 100.
  test.each<[string, string, string | null, CurrencyMaskSettings?]>([
    ['123|', '4', '1,234|'],
    ['1,234|', '.', '1,234.|'],
    ['1,234.56|', '7', null],
    ['|', '.', '0.|'],
    ['-|', '.', '-0.|'],
    ['1,2|34.50', '9', '12,9|34.50'],
    ['12,9|34.50', '55', '1,295,5|34.50'],
    ['1,|234', '<', '|234'],
    ['1|,234', '>', '1|34'],
    ['1,[234.5]0', '7', '17|0'],
    ['1,234|', ',', null],
    ['1[,2]34', ',', null],
    ['1[,2]34', ' ', null],
    ['12|', 'a', null],
    ['1,234|', '-', null],
    ['|1,234', '-', '-|1,234'],
    ['|', '-', '-|', { min: 0 }],
    ['-|', '5', null, { min: 0 }],
    ['-|', '.', null, { min: 0 }],
    ['-|', '0', null, { min: 0 }],
    ['|', '-5', '-5|', { min: 0 }],
    ['|', '-', '-|', { min: 1 }],
    ['12.|', '5', null, { decimalLength: 0 }],
    // Pasted numbers can have group separators and more decimals.
    ['|', '$1,234,567.899', '1,234,567.89|'],
    ['|', '12.345 €', '12.34|'],
    ['|', '1,23', null],
    ['|', '-$1,234', '-1,234|'],
    ['|', 'EUR 12.5', '12.5|'],
    ['|', '12 kr', '12|'],
    ['|', '€', null],
    ['|', '12 m', null],
    ['|', '12$50', null],
    // Typed numbers have to be within the range, or still be able to reach it with further digits.
    ['|', '1', '1|', { min: 10 }],
    ['1|', '.', null, { min: 10 }],
    ['|', '.', '0.|', { min: 0.01 }],
    ['0.|', '0', '0.0|', { min: 0.01 }],
    ['0.0|', '0', null, { min: 0.01 }],
    ['|.50', '3', '3|.50', { min: 10 }],
    ['10|', '1', null, { max: 100 }],
    ['|', '500', '500|', { max: 100 }],
    ['500|', '<', '50|', { max: 10 }],
    ['5|0', '<', '|0', { min: 10 }],
    ['999,999,999,999|', '9', null],
    ['1,234|', '5', null, { maxlength: 4 }],
  ])('%s, then "%s": %s', (marked, input, expected, settings) => {
    expect(typeInto(new CurrencyMask(settings), marked, input)).toBe(expected);
  });

  test.each([
    { id: 'da-DK', currency_code: 'DKK', currency_symbol: 'kr.' },
    { id: 'fr-FR', currency_code: 'EUR', currency_symbol: '€', use_currency_code: true },
    { id: 'nl-NL', currency_code: 'EUR', currency_symbol: '€' },
    { id: 'pl-PL', currency_code: 'PLN', currency_symbol: 'zł' },
    { id: 'pt-BR', currency_code: 'BRL', currency_symbol: 'R$' },
  ])('an amount as $id shows it can be pasted', (locale) => {
    // The rows bring no separators of their own, so even the French row keeps the German ones.
    // That is why one expected text fits them all.
    User.set({ locale: { ...NOTATIONS.de, ...locale } });
    // This amount has a minus sign, a thousands group and a decimal to pad, so one paste covers
    // all three, wherever the locale puts its currency.
    const amount = formatMoney(-1234.5, locale.currency_code);
    expect(typeInto(new CurrencyMask(), '|', amount)).toBe('-1.234,50|');
  });

  test('notations are never mixed up', () => {
    setNotation('de');
    const mask = new CurrencyMask();
    expect(typeText(mask, '1234,5')).toBe('1.234,5|');
    // A point counts as grouping only between one to three digits and full groups of three, as in
    // "1.234,50". "1234.50" doesn't fit that pattern, and is refused rather than taken for 123450.
    expect(
      ['1234.50', '1,234.50', '1.234,50', '.234'].map((text) => typeInto(mask, '|', text)),
    ).toEqual([null, null, '1.234,50|', null]);
    // Without digits before it, a point is the decimal separator, not a group separator.
    expect(['.5', '-.5', '1.5'].map((keys) => typeText(mask, keys))).toEqual([
      '0,5|',
      '-0,5|',
      '15|',
    ]);
    // Completing pads the decimals to two and keeps the groups.
    expect(mask.complete('1.234,5')).toBe('1.234,50');
    setNotation('fr');
    // A typed point becomes a comma, since the numeric keypad of French keyboards has only a point.
    expect(typeText(new CurrencyMask(), '1234.5')).toBe('1\u202f234,5|');
    // Whatever space the pasted text has between its groups, the result has the separator of the
    // locale.
    expect(typeInto(new CurrencyMask(), '|', '1 234,50')).toBe('1\u202f234,50|');
    // Swiss keyboards have a plain apostrophe, while the group separator is a curly one.
    setNotation('ch');
    expect(typeInto(new CurrencyMask(), '|', "CHF 1'234.50")).toBe('1’234.50|');
    // A plain number field understands groups in a pasted text, too, but shows the number without
    // them.
    expect(typeInto(new NumericMask(), '|', "1'234.50")).toBe('1234.50|');
  });

  test('a text that is no number completes to nothing', () => {
    const mask = new CurrencyMask();
    // The last two texts are numbers, for contrast: they get their missing decimals, and ".5" its
    // leading 0.
    expect(['', '-', '12a', '1,234.5', '.5'].map((text) => mask.complete(text))).toEqual([
      '',
      '',
      '',
      '1,234.50',
      '0.50',
    ]);
    // Without decimals there is no separator to add either.
    expect(new CurrencyMask({ decimalLength: 0 }).complete('12')).toBe('12');
  });
});

describe('numbers', () => {
  // A refused key is skipped and the next one is tried on the unchanged text. With min 1.2, "1.12"
  // loses its second 1, because "1.1" can't grow into 1.2 or more, and the 2 then gives "1.2".
  // With max 50, "60" stops at "6". If negative numbers are excluded, the minus sign stays but the
  // 5 after it is refused; with maxlength 1 as well, the sign is dropped and the 5 stays.
  test.each<[string, string, NumericMaskSettings?]>([
    ['12a.345', '12.34|'],
    ['1..2', '1.2|'],
    ['12,55', '12,55|'],
    ['1.2345', '1.2345|', { isFixedFraction: false }],
    ['1.5', '15|', { fraction: 0 }],
    ['60', '6|', { min: 10, max: 50 }],
    ['5.05', '5.0|', { min: 0, max: 5 }],
    ['11', '1|', { min: 5, max: 10 }],
    ['-11', '-1|', { min: -10, max: -5 }],
    ['1.12', '1.2|', { min: 1.2, max: 5 }],
    ['.5', '.5|', { min: 0.25 }],
    ['-0.5', '-0.5|', { min: -0.5 }],
    ['-5', '-|', { min: 0 }],
    ['-5', '-|', { min: 1 }],
    ['-5', '-|', { negative: false }],
    ['-5', '5|', { negative: false, maxlength: 1 }],
    ['12', '1|', { min: 0, max: 9, fraction: 0, maxlength: 1 }],
  ])('%s is taken as %s', (keys, expected, settings) => {
    expect(typeText(new NumericMask(settings), keys)).toBe(expected);
  });

  // Unlike the money mask, which cuts surplus decimals off a paste, this one refuses "1.234".
  // Deleting the point of "12.5" is refused with max 100, as 125 would be left. In a range from 5
  // to 50, Backspace at the end may leave "1", but in the middle of "12" it may not leave "2".
  test.each<[string, string, string | null, NumericMaskSettings?]>([
    ['|', '1,234.5', '1234.5|'],
    ['|', '1.234', null],
    ['12|.50', '<', '1|.50'],
    ['1|2', '<', null, { min: 5, max: 50 }],
    ['12|', '<', '1|', { min: 5, max: 50 }],
    ['12|.5', '>', null, { max: 100 }],
    ['[12].5', '3', '3|.5', { min: 10 }],
    ['12|345', '.', null],
  ])('%s, then "%s": %s', (marked, input, expected, settings) => {
    expect(typeInto(new NumericMask(settings), marked, input)).toBe(expected);
  });

  // Completing also corrects the value: 6 with min 10 becomes "10.00". Either separator is
  // understood in the text, and the one from the settings is written.
  test.each<[string, string, NumericMaskSettings?]>([
    ['12.3', '12.30'],
    ['12,5', '12.50'],
    ['12.5', '12,50', { separator: ',' }],
    ['6', '10.00', { min: 10 }],
    ['1.2345', '1.2345', { isFixedFraction: false }],
    ['-', ''],
    ['', ''],
  ])('%s completes to %s', (text, expected, settings) => {
    expect(new NumericMask(settings).complete(text)).toBe(expected);
  });

  test('a free decimal can begin with its point, and can be pasted and deleted', () => {
    // The second point is dropped, while the digits after it all stay, since the number of
    // decimals is free here.
    expect(typeText(new DecimalMask(), '-.12.3456')).toBe('-.123456|');
    expect(new DecimalMask().complete('.5')).toBe('0.5');
    const mask = new DecimalMask({ min: 5 });
    expect(typeInto(mask, '|', '12.5')).toBe('12.5|');
    // The remaining 2 is below min, yet this deletion passes.
    expect(typeInto(mask, '1|2', '<')).toBe('|2');
    expect(mask.complete('7.125')).toBe('7.125');
  });
});
