/*
 * Describes the form for pay statements, grouped by account or by cost centers. The Data section
 * picks what is shown and, for groupings other than by account, lists the cost center trees with a
 * level and a priority each; the Display section covers font size, number format and header texts.
 * The tree keys are derived from an index, and rows, counts and completion share these helpers so
 * that they agree. Before edited settings are sent, `completeParameters` sums up the trees in two
 * joined parameters.
 */
import { localize } from '@tovu/i18n';
import { readNumber } from '../../../selectors/parameterValues';
import type {
  FieldOf,
  Settings,
  SettingsFormDescription,
  SettingsOption,
  SettingsRow,
} from '../settingsFields';
import {
  countSet,
  isNumberOn,
  isSet,
  listOptions,
  readEntries,
  readSetting,
} from '../settingsValues';
import { createFlags, nameByRow } from './fields';
import '../texts';

const BY_ACCOUNT = 'Account';
/**
 * Stored when no particular number is chosen. The level field shows it as the last level, the
 * priority field as a blank entry.
 */
const NONE = '-1';
const FONT_SIZES = [4, 5, 5.5, 6, 6.5, 7, 7.5, 8, 9];

/** The parameters that store the headers of a pay statement's totals, and the ids of their labels. */
const HEADERS = {
  DataTotalHeaderLeft: 'reports.leftHeader',
  DataTotalHeaderRight: 'reports.rightHeader',
  GroupTotalHeaderLeft: 'reports.leftGroupTotalHeader',
  GroupTotalHeaderRight: 'reports.rightGroupTotalHeader',
  ReportTotalHeaderLeft: 'reports.leftReportTotalHeader',
  ReportTotalHeaderRight: 'reports.rightReportTotalHeader',
};

const readLevels = (settings: Settings) => readEntries(settings, 'cost_centers');
/**
 * Index '0' gives `GroupByCostCenter0Level`: unlike in the form for detailed hours, the index
 * stands before the word "Level".
 */
const getLevelKey = (index: string) => `GroupByCostCenter${index}Level`;
const getPriorityKey = (index: string) => `CCTreePriority${index}`;
/**
 * Parameters are compared as text, so numbers such as 5.5 become '5.5' both as value and as label.
 */
const toOptions = (values: readonly (string | number)[]): SettingsOption[] =>
  values.map((value) => ({ value: String(value), label: String(value) }));

/** Settings for pay statements by account or cost center. */
export const payStatementForm: SettingsFormDescription = {
  name: 'AccountCCPayStatementContainer',
  getWarning: (settings) =>
    readSetting(settings, 'ViewType') === BY_ACCOUNT
      ? undefined
      : localize('reports.reportLatencyWarning'),
  sections: [
    {
      titleKey: 'reports.data',
      // Adds the checkboxes that are on, the choices that have a value and the trees that are set.
      // With `ShowFinalizedOnly` on, a `ViewType` and two trees, the count is 4.
      count: (settings) =>
        ['IncludeERTaxes', 'ShowFinalizedOnly'].filter((key) => isNumberOn(settings, key)).length +
        ['ViewType', 'DisplayTotalType'].filter((key) => readSetting(settings, key)).length +
        countSet(
          settings,
          readLevels(settings).map(({ index }) => `GroupByCostCenter${index}`),
        ),
      // The trees only appear once a grouping other than by account is stored. An empty `ViewType`
      // hides them too, in line with the fallback of that field.
      listRows: (settings) => [
        ...createFlags({
          ShowFinalizedOnly: 'reports.showOnlyFinalizedPayroll',
          IncludeERTaxes: 'reports.includeERTaxes',
        }),
        {
          kind: 'choice',
          key: 'DisplayTotalType',
          label: localize('reports.show'),
          options: listOptions(settings, 'show_list', 'index'),
          fallback: '1',
        },
        {
          kind: 'choice',
          key: 'ViewType',
          label: localize('reports.SelectDataGroupBy'),
          options: listOptions(settings, 'group_by', 'index'),
          fallback: BY_ACCOUNT,
        },
        ...(['', BY_ACCOUNT].includes(readSetting(settings, 'ViewType'))
          ? []
          : readLevels(settings).map((level) => createLevelRow(settings, level))),
      ],
    },
    {
      titleKey: 'reports.display',
      // `RepTotalSepPage` is added as a number: '1' counts as one and a missing value as 0.
      // Together with a set `SSNFormat` and two header texts, that makes 4. The font size is not
      // counted.
      count: (settings) =>
        Number(isSet(settings, 'SSNFormat')) +
        (readNumber(settings.parameters.RepTotalSepPage) ?? 0) +
        Object.keys(HEADERS).filter((key) => readSetting(settings, key)).length,
      listRows: (settings) => [
        ...createFlags({ RepTotalSepPage: 'reports.showReportTotalSeparate' }),
        {
          kind: 'choice',
          key: 'FontSize',
          label: localize('reports.fontSize'),
          options: toOptions(FONT_SIZES),
        },
        {
          kind: 'choice',
          key: 'SSNFormat',
          label: localize('reports.ssnFormatSelector'),
          options: listOptions(settings, 'ssn_format', 'index'),
        },
        ...Object.entries(HEADERS).map(
          ([key, labelKey]): FieldOf<'text'> => ({ kind: 'text', key, label: localize(labelKey) }),
        ),
      ],
    },
  ],
  complete: completeParameters,
};

/** A cost center tree, such as "Department", that can group pay statements by one of its levels. */
function createLevelRow(
  settings: Settings,
  { index, name, label }: ReturnType<typeof readLevels>[number],
): SettingsRow {
  const box: FieldOf<'flag'> = { kind: 'flag', key: name, label, isAnyNumber: true };
  // Level and priority only make sense for a tree that groups the statements, so an unticked tree
  // is just its checkbox.
  if (!isNumberOn(settings, name)) return box;
  const [level, priority] = [localize('reports.level', ['']), localize('reports.priority')];
  return [
    box,
    {
      kind: 'choice',
      key: getLevelKey(index),
      label: level.trim(),
      ariaLabel: nameByRow(level, label),
      options: [{ value: NONE, label: localize('reports.last') }, ...toOptions([1, 2, 3, 4, 5])],
    },
    {
      kind: 'choice',
      key: getPriorityKey(index),
      label: priority,
      ariaLabel: nameByRow(priority, label),
      options: [{ value: NONE, label: '' }, ...toOptions([1, 2, 3])],
    },
  ];
}

/** Adds missing parameters: the service distinguishes a missing value, null and an empty text. */
function completeParameters(settings: Settings) {
  // Takes out the two joined parameters, so that values from an earlier Apply can't outlive the
  // ticks they came from. They are built again below if there are trees to sum up.
  const { GroupByCostCenter: _, CostCenterTreePriority: __, ...parameters } = settings.parameters;
  // Grouping by account uses no trees. The empty list then keeps both joined parameters out of the
  // result altogether, rather than sending them as empty texts.
  const levels = readSetting(settings, 'ViewType') === BY_ACCOUNT ? [] : readLevels(settings);
  // An empty `ShowFinalizedOnly` is sent as null. With trees '0' and '2' ticked and priorities '1'
  // and '3', the joined values are '0,2' and '0=1&2=3'. Priorities are taken from all trees,
  // ticked or not; only empty ones are dropped, so a stored '-1' is sent as well.
  return {
    ...parameters,
    ShowFinalizedOnly: readSetting(settings, 'ShowFinalizedOnly') || null,
    ...(levels.length > 0 && {
      GroupByCostCenter: levels
        .filter(({ name }) => readSetting(settings, name) === '1')
        .map(({ index }) => index)
        .join(','),
      CostCenterTreePriority: levels
        .map(({ index }) => [index, readSetting(settings, getPriorityKey(index))])
        .filter(([, priority]) => priority)
        .map((pair) => pair.join('='))
        .join('&'),
    }),
  };
}
