/*
 * Describes the settings forms of two payroll reports as data: each section has a title, a
 * function that counts its active settings and one that lists its rows. Fields come partly from
 * fixed names and partly from lists in the report's options, such as `cost_centers` and `misc`. A
 * field's `key` is the parameter name under which its value is stored, so a count is right only if
 * it looks up the same keys that the rows use.
 */
import { localize } from '@tovu/i18n';
import type { FieldOf, Settings, SettingsFormDescription, SettingsRow } from '../settingsFields';
import { countSet, isSet, listOptions, readEntries, readSetting } from '../settingsValues';
import { createFlags, nameByRow } from './fields';
import '../texts';

/** The index that stands for all cost centers. */
const ALL = '10';

/**
 * Index "1" gives the key `ShowCC1`, but "10" gives `ShowAllCC`. The comparison is with a text
 * because `readEntries` passes each index through `readText`.
 */
const listCostCenters = (settings: Settings): FieldOf<'flag'>[] =>
  readEntries(settings, 'cost_centers').map(({ index, label }) => ({
    kind: 'flag',
    key: index === ALL ? 'ShowAllCC' : `ShowCC${index}`,
    label,
  }));

const listFurtherFlags = (settings: Settings): FieldOf<'flag'>[] =>
  readEntries(settings, 'misc').map(({ field, label }) => ({ kind: 'flag', key: field, label }));

const countCostCenters = (settings: Settings) =>
  countSet(
    settings,
    listCostCenters(settings).map(({ key }) => key),
  );

/**
 * Stored as an index into `ssn_format`. "0" is a valid choice here, yet `isSet` treats it as
 * inactive, so it adds nothing to a section's count.
 */
const createNumberFormat = (settings: Settings, fallback?: string): FieldOf<'choice'> => ({
  kind: 'choice',
  key: 'SSNFormat',
  label: localize('reports.ssnFormatSelector'),
  options: listOptions(settings, 'ssn_format', 'index'),
  fallback,
});

/** A checkbox that adds blank rows, and a field for the number of these rows. */
function createBlankRows(flag: string, number: string, label: string): SettingsRow {
  // Several rows use this same short label, so the checkbox also gets an accessible name made with
  // the row's label. Returning both fields in one array places them in a single row.
  const show = localize('reports.show');
  return [
    { kind: 'flag', key: flag, label: show, ariaLabel: nameByRow(show, label) },
    { kind: 'number', key: number, label },
  ];
}

const PRINT = {
  PrintCoverSheet: 'reports.printCoverSheet',
  PrintPortrait: 'reports.printPortrait',
};
const PEOPLE = { ShowAddress: 'reports.showAddress', ShowAllActive: 'reports.showActiveEmp' };
/**
 * The same names are passed to `createBlankRows` below and must match. Checkbox and number count
 * separately: `ShowBlankRows` "1" with `NumBlankRows` "5" makes two active settings.
 */
const BLANK = ['ShowBlankRows', 'NumBlankRows', 'ShowBlankEms', 'NumBlankEmps'];

/** Settings for a worksheet into which hours and amounts are written by hand. */
export const inputWorksheetForm: SettingsFormDescription = {
  name: 'InputWorksheetContainer',
  sections: [
    {
      titleKey: 'reports.print',
      count: (settings) => countSet(settings, Object.keys(PRINT)),
      listRows: () => createFlags(PRINT),
    },
    { titleKey: 'reports.costCenters', count: countCostCenters, listRows: listCostCenters },
    {
      titleKey: 'reports.miscellaneous',
      count: (settings) =>
        countSet(settings, [
          ...Object.keys(PEOPLE),
          ...listFurtherFlags(settings).map(({ key }) => key),
          ...BLANK,
          'SSNFormat',
        ]),
      listRows: (settings) => [
        ...createFlags(PEOPLE),
        ...listFurtherFlags(settings),
        createNumberFormat(settings, '0'),
        createBlankRows('ShowBlankRows', 'NumBlankRows', localize('reports.blankRows')),
        createBlankRows('ShowBlankEms', 'NumBlankEmps', localize('reports.blankEmployees')),
      ],
    },
  ],
};

/**
 * These names are fixed, so a stored flag counts even if `misc` doesn't list it. A further flag
 * from `misc` is counted only once it is added here.
 */
const REGISTER_FLAGS = ['IncludeERTaxes', 'RepTotalSepPage', 'ShowFinalizedOnly'];

/** Settings for a report about payments. */
export const payrollRegisterForm: SettingsFormDescription = {
  name: 'PayrollRegisterSettingsContainer',
  sections: [
    {
      titleKey: 'reports.costCenters',
      isShown: ({ options }) => Boolean(options?.cost_centers || options?.group_by_cc),
      // The value "0", for no grouping, also counts as a setting.
      count: (settings) =>
        countCostCenters(settings) + Number(readSetting(settings, 'GroupBy') !== ''),
      // `createGroupChoice` is a constant defined further down. That works because this function
      // runs only when the rows are requested, after the module has loaded.
      listRows: (settings) => [
        ...(settings.options?.group_by_cc ? [createGroupChoice(settings)] : []),
        ...listCostCenters(settings),
      ],
    },
    {
      titleKey: 'reports.miscellaneous',
      count: (settings) =>
        countSet(settings, REGISTER_FLAGS) + Number(isSet(settings, 'SSNFormat')),
      listRows: (settings) => [createNumberFormat(settings), ...listFurtherFlags(settings)],
    },
  ],
};

const createGroupChoice = (settings: Settings): FieldOf<'choice'> => ({
  kind: 'choice',
  key: 'GroupBy',
  label: localize('reports.SelectDataGroupBy'),
  options: listOptions(settings, 'group_by_cc', 'index'),
  isRequired: true,
});
