/*
 * Checks which column and grouping settings get repaired, which keys are reported for them, and
 * what reaches the console. The repairs are called directly, without rendering a table, so the
 * hook that combines them isn't covered here.
 */
import { expect, test, vi } from 'vitest';
import { fixColumnsConfig, fixGroupingConfig, logMisconfigurations } from './columnsConfig';

const groupCellRender = () => 'total';
const grouping = { groupRowKey: 'id', groupDataPropName: 'name', subItemsPropName: 'rows' };

test('columns that are all as narrow as their content share the room after all', () => {
  const narrow = { isWidthByContent: true };
  // Each case pairs columns with whether a repair is expected. In the fourth, no column is left on
  // phones, and an empty list must not count as "all narrow". On the desktop, only one of its two
  // columns is narrow.
  const cases: [object[], boolean][] = [
    [[narrow, narrow], true],
    [[narrow, {}], false],
    // Phones keep only the first column in the row, so it can't be as narrow as its content.
    [[narrow, { isTransformOnMobile: true }], true],
    [[{ isTransformOnMobile: true }, { isTransformOnMobile: true, ...narrow }], false],
    [[], false],
  ];
  for (const [columns, isRepaired] of cases) {
    const named = columns.map((column, index) => ({ name: `${index}`, ...column }));
    const result = fixColumnsConfig(named);
    expect(result.misconfigurations).toEqual(isRepaired ? ['isWidthByContent'] : []);
    if (isRepaired) {
      // `Reflect.get` reads a setting that the inferred type of the columns doesn't have.
      expect(result.columns.some((column) => Reflect.get(column, 'isWidthByContent'))).toBe(false);
    }
  }
});

test('a column that sums up groups shows totals, unless it says otherwise', () => {
  // The first column lacks the flag and gets it. The second says `false`, which is a valid choice
  // and has to survive.
  const given = [
    { name: 'a', groupCellRender },
    { name: 'b', groupCellRender, isGroupCellTotals: false },
  ];
  const { columns, misconfigurations } = fixColumnsConfig(given);
  expect(columns.map((column) => Reflect.get(column, 'isGroupCellTotals'))).toEqual([true, false]);
  expect(misconfigurations).toEqual(['isGroupCellTotals']);
  // The repair has to work on copies, since the given columns belong to the caller.
  expect(given[0]).toEqual({ name: 'a', groupCellRender });
});

test('buttons in a head row make way for what the columns say there', () => {
  const renderActions = () => 'Approve';
  const faulty = fixGroupingConfig([{ name: 'a', groupCellRender }], {
    ...grouping,
    renderActions,
  });
  expect(faulty.grouping.renderActions).toBeUndefined();
  const right = fixGroupingConfig([{ name: 'a' }], { ...grouping, renderActions });
  expect(right.grouping.renderActions).toBe(renderActions);

  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  // The unknown key must be skipped without an error, so exactly one message is expected.
  logMisconfigurations([...faulty.misconfigurations, 'unknown']);
  expect(error.mock.calls).toEqual([
    [
      'Invalid columns configuration: If "groupCellRender" in grouping settings is applied than "renderActions" property will not work. The "renderActions" has been dropped for all the columns. Please, render actions using groupCellRender property.',
    ],
  ]);
  error.mockRestore();
});
