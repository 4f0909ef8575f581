/*
 * Checks two things about the settings forms: how many settings each section reports as active,
 * and which parameters the pay statement form calculates before they are applied. Each table row
 * is a test of its own, with the samples supplying the options.
 */
import { expect, test } from 'vitest';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { AdditionalSettingsService } from './AdditionalSettingsService';
import { SETTINGS_FORMS } from './settingsForms';
import { settingsSamples } from './settingsSamples.example';
import type { AdditionalSettingsType } from './settingsTypes';

/**
 * Hides TypeScript's built-in `Parameters` type in this module. The values are `unknown` so that
 * rows can also contain null or undefined.
 */
type Parameters = Record<string, unknown>;

const select = (type: string, parameters: Parameters, options?: object): ReportSelector => ({
  name: type,
  type,
  parameters,
  options: options as ReportSelector['options'],
});

/**
 * Returns one count per section in the form's order, whether or not `isShown` would hide the
 * section. With `isOffered` false, the selector has no options at all.
 */
const countSections = (type: AdditionalSettingsType, parameters: Parameters, isOffered = true) => {
  const selector = select(type, parameters, isOffered ? settingsSamples[type].options : undefined);
  return SETTINGS_FORMS[type].sections.map(({ count }) => count(selector));
};

// Each row gives a type, its stored parameters and the expected count per section. For the input
// worksheet, `ShowAllCC` gives 1 in the second section and `NumBlankRows` 1 in the third, where
// `SSNFormat` "0" adds nothing.
test.each<[AdditionalSettingsType, Parameters, number[]]>([
  // A report's settings button shows how many are active. Font size and cost center levels don't count.
  [
    'Account_CC_PayStatement',
    {
      IncludeERTaxes: '1',
      ShowFinalizedOnly: '0',
      ViewType: 'Account',
      DisplayTotalType: '1',
      SSNFormat: '2',
      RepTotalSepPage: '1',
      FontSize: '5',
      GroupByCostCenter1Level: '2',
      DataTotalHeaderLeft: 'a',
      ReportTotalHeaderRight: 'b',
      GroupTotalHeaderLeft: '',
    },
    [3, 4],
  ],
  ['AnnualisedHoursSettings', { PlannedHoursSource: '1' }, [1, 0, 1, 1, 1]],
  ['AnnualisedHoursSettings', { Counter2: '7' }, [1, 1, 1, 0, 1]],
  [
    'DetailedHoursSettings',
    {
      ExtraPay: '1',
      Schedules: '1',
      CountersWeek: '0',
      CountersWeek_Mode: '1',
      weeklyOverviewCostCenter0: '1',
      weeklyOverviewCostCenter2: '1',
      EmplGroupByCostCenterLevel0: '2',
      PageGroupByCostCenter1: '1',
    },
    [4, 0, 0, 1],
  ],
  ['PayrollInputWorksheet', { ShowAllCC: '1', NumBlankRows: '5', SSNFormat: '0' }, [0, 1, 1]],
  // One active setting in each section: "0" (no grouping) counts, as does a checkbox that isn't offered.
  ['PayrollRegister', { GroupBy: '0', ShowFinalizedOnly: '1' }, [1, 1]],
  ['PayrollRegister', {}, [0, 0]],
  [
    'TurnoverStatisticsSettings',
    { f_CostCenter1: '7', f_CostCenter2: '0', b_TerminatedByManager_1: '1', ServiceLength: '1' },
    [1, 1, 1],
  ],
])('%s with %o has %o active settings', (type, parameters, counts) => {
  expect(countSections(type, parameters)).toEqual(counts);
  const selector = select(type, parameters, settingsSamples[type].options);
  // Only the first selector with additional settings may count. The last one has an active
  // `SSNFormat`, so adding it up as well would make the total too high by 1.
  const all = [select('Date', {}), selector, select('PayrollRegister', { SSNFormat: '1' })];
  // `reduce` has no initial value and would throw on an empty array, so each row needs at least
  // one count.
  expect(AdditionalSettingsService.countSettings(all)).toBe(counts.reduce((a, b) => a + b));
  // Counting the settings also works if the service hasn't sent any options for them.
  expect(() => countSections(type, parameters, false)).not.toThrow();
});

test.each<[Parameters, Parameters]>([
  [
    { ViewType: 'Account', GroupByCostCenter: '1' },
    { GroupByCostCenter: undefined, ShowFinalizedOnly: null },
  ],
  [{ ShowFinalizedOnly: '0' }, { GroupByCostCenter: '', CostCenterTreePriority: '' }],
  [
    {
      ViewType: 'CC',
      GroupByCostCenter0: '1',
      GroupByCostCenter1: '0',
      GroupByCostCenter2: '1',
      CCTreePriority1: '2',
      CCTreePriority2: '-1',
    },
    { ShowFinalizedOnly: null, GroupByCostCenter: '0,2', CostCenterTreePriority: '1=2&2=-1' },
  ],
])('of pay statements with %o follows %o', (parameters, expected) => {
  const type = 'Account_CC_PayStatement';
  const selector = select(type, parameters, settingsSamples[type].options);
  const completed = SETTINGS_FORMS[type].complete?.(selector);
  // `toEqual` ignores keys that are undefined, so an expected `undefined` means that the key is
  // gone or undefined. The check below rules out the latter.
  expect(completed).toEqual({ ...parameters, ...expected });
  // Empty parameters must not be `undefined`, which JSON leaves out: the service needs null.
  expect(Object.values(completed ?? {})).not.toContain(undefined);
});
