/*
 * Checks the logic behind the popup without showing it: how the list of columns changes, what is
 * handed back for saving, how columns are renamed by mode, and which errors the validator finds.
 * The state functions take a state with the settings and return the next state, so tests chain
 * them and compare the results. Small helpers build stored columns and shorten states to strings.
 * What the tests share is the company's currency setting in `User`, which is reset before each of
 * them.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { User } from '../../../runtime/stores/User';
import type { CustomColumn } from '../../model/reportRecords';
import { CustomColumnsStateService } from './CustomColumnsStateService';
import { CustomColumnValidator } from './CustomColumnValidator';
import { renameByModes } from './customColumnNames';
import type { CustomColumnAttributes, CustomColumnsPopupState } from './customColumnsState';
import { addFormatLists, addMoneyFormats } from './customColumnTypeUtils';

/**
 * The functions are taken off the service and called on their own, so they can't rely on `this`
 * being the service.
 */
const {
  initState,
  handleCreateNewCustomColumn: create,
  handleDeleteCustomColumn: remove,
  handleUpdateCustomColumn: update,
  handleToggleCustomColumnMode: toggleMode,
  convertCustomColumnFromInternalToExternal: toWire,
  hasAnyChanges,
  canSave,
} = CustomColumnsStateService;

/**
 * `max` also divides the names: with 5, the numbers 0 to 4 are basic and 5 to 9 advanced.
 */
const limits = (max: number, maxAdvanced = 2, maxLength = 5) => ({
  maxCustomColumnsPerReport: max,
  maxAdvancedCustomColumnsPerReport: maxAdvanced,
  maxAdvancedCustomColumnExpressionLength: maxLength,
});
/**
 * A `custom_column` in `format` replaces the default one as a whole, it isn't merged with it.
 */
const stored = (index: number, format: CustomColumn['format'] = {}): CustomColumn => ({
  name: `CustomColumn${index}`,
  position: index,
  format: { label: `L${index}`, custom_column: { enabled: true, data_type: 'char' }, ...format },
});
const open = (indexes: number[], settings = limits(5), opened?: string) =>
  initState(
    indexes.map((index) => stored(index)),
    opened,
    settings,
  );
/**
 * Shortens each column to its number, with `>` before an expanded one: `CustomColumn1` becomes
 * `>1` when open and `1` when closed.
 */
const namesOf = ({ customColumns }: CustomColumnsPopupState) =>
  customColumns.map(({ name, isExpanded }) => name.replace('CustomColumn', isExpanded ? '>' : ''));
const isChanged = ({ customColumns, customColumnsInitial }: CustomColumnsPopupState) =>
  hasAnyChanges(customColumns, customColumnsInitial);
const setMultiCurrency = (multi_currency_enabled: boolean) =>
  User.set({ company: { ...User.company, multi_currency_enabled } } as never);

// The validator isn't given this setting as an argument, so a test that turns it on would
// otherwise change the results of later ones.
beforeEach(() => setMultiCurrency(false));

describe('which columns there are', () => {
  test('a new one takes the lowest free number, and is open', () => {
    // The new column fills the gap at 1 but is added at the end, so the order of the list isn't
    // the order of the numbers.
    expect(namesOf(create(open([0, 2]), limits(5)))).toEqual(['0', '2', '>1']);
    expect(namesOf(open([0, 1], limits(5), 'CustomColumn1'))).toEqual(['0', '>1']);
    const full = open([0, 1], limits(2));
    // At the limit, creating a column changes nothing and raises no error.
    expect([full.canCreateNewCustomColumn, create(full, limits(2))]).toEqual([false, full]);
  });

  test('without any there is an empty one, which is never saved', () => {
    const empty = open([], limits(1));
    expect([isChanged(empty), canSave(empty.customColumns)]).toEqual([false, true]);
    // The empty column takes up the single place there is.
    expect(empty.canCreateNewCustomColumn).toBe(false);
    // Adding a column turns the empty one into an ordinary one, so from then on its missing label
    // is an error.
    const two = create(open([]), limits(5));
    expect(two.customColumns.map(({ isTemplate }) => isTemplate)).toEqual([false, false]);
    expect(two.customColumns[0]?.errors.map(({ field }) => field)).toEqual(['label']);
    const none = remove(open([3]), 'CustomColumn3', limits(5));
    // The empty column is back, but this time it counts as a change, since a stored column is
    // gone.
    expect([none.customColumns[0]?.isTemplate, isChanged(none)]).toEqual([true, true]);
  });

  test('when the open one goes, the first opens', () => {
    const state = open([0, 1, 2], limits(5), 'CustomColumn1');
    expect(namesOf(remove(state, 'CustomColumn1', limits(5)))).toEqual(['>0', '2']);
    expect(namesOf(remove(state, 'CustomColumn0', limits(5)))).toEqual(['>1', '2']);
  });
});

describe('what goes back', () => {
  // Includes values that the editor has no attributes for, such as `width` and the inner
  // `position`. They have to survive a save. The blank label is shown as "Custom column 1", the
  // number in the name plus one.
  const format = {
    label: '',
    width: 90,
    currency_code: 'EUR',
    custom_column: { enabled: true, data_type: 'double', expression: 'Net', position: 4 },
  };
  const column = stored(0, format);
  // Applies the edits one after another to a freshly opened column. Without arguments, it returns
  // the state as opened.
  const change = (...changes: Partial<CustomColumnAttributes>[]) =>
    changes.reduce(
      (state, attributes) => update({ state, name: column.name, attributes }, limits(5)),
      initState([column], undefined, limits(5)),
    );
  const getWire = ({ customColumns }: CustomColumnsPopupState) => customColumns.map(toWire);

  test('what nobody changed is as it came', () => {
    expect(getWire(change())).toEqual([column]);
    // Typing the default title again equals the state at the start, so the label goes back blank
    // as it was stored.
    const undone = change({ label: 'Mine' }, { label: 'Custom column 1' });
    expect([getWire(undone), isChanged(undone)]).toEqual([[column], false]);
  });

  test('changes are laid over the rest', () => {
    expect(getWire(change({ expression: 'Gross', label: 'Mine' }))).toEqual([
      {
        ...column,
        format: {
          ...format,
          label: 'Mine',
          custom_column: { ...format.custom_column, expression: 'Gross' },
        },
      },
    ]);
    // The stored column has no `do_sum`, and `false` isn't the same as missing, so switching it on
    // and off leaves a change.
    expect(isChanged(change({ do_sum: true }, { do_sum: false }))).toBe(true);
    const [advanced] = getWire(change({ isAdvancedMode: true }));
    // A change of mode writes out the default title, although the stored label is blank and nobody
    // edited it.
    expect(advanced?.format.label).toBe('Custom column 1');
  });

  test('a column moves to a name of its mode, the first one to the lowest', () => {
    const modes = { CustomColumn0: 'ADVANCED', CustomColumn1: 'ADVANCED', CustomColumn5: 'BASIC' };
    const { position: _, ...added } = stored(1);
    // With a maximum of 4, advanced names start at 4. The first column gets 4. The second finds 5
    // still taken by the third and gets 6. The third then gets 0, which the first has given up.
    // Another order of columns would give other names.
    const { columns, newNames } = renameByModes([stored(0), added, stored(5)], modes as never, 4);
    expect(columns.map(({ name }) => name)).toEqual([
      'CustomColumn4',
      'CustomColumn6',
      'CustomColumn0',
    ]);
    // The new column isn't included, since the view has no sorting or filters for it yet.
    expect(newNames).toEqual({ CustomColumn0: 'CustomColumn4', CustomColumn5: 'CustomColumn0' });
  });
});

describe('what keeps a column from being applied', () => {
  const formats = (type: string, ...values: string[]) => ({
    items: values.map((value, rowKey) => ({ type, value, rowKey })),
  });
  // Numbers get one format, and the other requested types get empty lists. The difference matters:
  // an empty list makes a chosen format an error, while a list that isn't there, as for
  // `time(ms)`, leaves it unjudged.
  const loaded = addFormatLists(
    undefined,
    ['NUMERIC', 'DATE', 'DATE_TIME', 'MONEY'],
    formats('NUMERIC', '0.00'),
  );
  // Stored under the key `MONEY EUR`, so the plain `MONEY` list stays empty.
  const withEuro = addMoneyFormats(loaded, 'EUR', formats('MONEY', '€0'));
  const attributes = { label: 'L', data_type: 'char', isAdvancedMode: false };
  const money = { data_type: 'zmoney', currency_code: 'EUR' };

  // Each row has a title, the changes to a valid column, and the fields expected to have errors.
  // The limit of 5 characters applies in advanced mode alone: 5 pass, 6 don't.
  test.each<[string, Partial<CustomColumnAttributes>, string[]]>([
    ['all is well', {}, []],
    ['a blank label', { label: '  ' }, ['label']],
    ['no type', { data_type: '' }, ['data_type']],
    ['a known format', { data_type: 'double', format_string: '0.00' }, []],
    ['a format that is gone', { data_type: 'double', format_string: '0' }, ['format_string']],
    ['a type whose list is empty', { data_type: 'date', format_string: 'y' }, ['format_string']],
    ['a list that isn’t there', { data_type: 'time(ms)', format_string: 'h' }, []],
    ['a text with a format', { format_string: '0.00' }, ['format_string']],
    ['a long basic expression', { expression: '123456' }, []],
    ['an advanced expression', { expression: '12345', isAdvancedMode: true }, []],
    ['a long one', { expression: '123456', isAdvancedMode: true }, ['expression']],
  ])('%s', (_, changes, fields) => expect(validate(changes)).toEqual(fields));

  test('amounts have a currency, and one of its formats', () => {
    // With a single currency, an amount needs no currency code.
    expect(validate({ data_type: 'zmoney' })).toEqual([]);
    setMultiCurrency(true);
    expect(validate({ data_type: 'zmoney' })).toEqual(['currency_code']);
    expect(validate({ ...money, format_string: '€0' })).toEqual([]);
    expect(validate({ ...money, format_string: '$0' })).toEqual(['format_string']);
    // No formats of USD are loaded, so the chosen one can't be called wrong yet.
    expect(validate({ ...money, currency_code: 'USD', format_string: '$0' })).toEqual([]);
  });

  function validate(changes: Partial<CustomColumnAttributes>) {
    const item = { attributes: { ...attributes, ...changes } };
    const { errors } = CustomColumnValidator.validateCustomColumn(item, limits(5), withEuro);
    return errors.map(({ field }) => field);
  }
});

test('the advanced columns are counted', () => {
  const settings = limits(3, 1);
  // The mode follows from the name: with a maximum of 3, CustomColumn3 is the first advanced one
  // and uses up the single advanced place.
  const state = open([0, 3], settings);
  expect(state.customColumns.map(({ attributes }) => attributes.isAdvancedMode)).toEqual([
    false,
    true,
  ]);
  expect(state).toMatchObject({
    canCreateNewAdvancedCustomColumn: false,
    advancedCustomColumnsLimitLabel: '1 of 1 used',
  });
  // Switching it to basic frees that place, and without advanced columns the label is empty
  // instead of "0 of 1 used".
  const basic = toggleMode({ state, name: 'CustomColumn3', newMode: 'BASIC' }, settings);
  expect(basic).toMatchObject({
    canCreateNewAdvancedCustomColumn: true,
    advancedCustomColumnsLimitLabel: '',
  });
});
