/*
 * Describes the form for worked time as four similar sections, each generated from an entry in
 * `BLOCKS`. `createSection` turns an entry into a count and a list of rows: checkboxes from the
 * entry, cost centers from the report's options, and counters if the report offers them. The keys
 * of cost centers and counters are composed from the entry's prefix and counter key, so equal
 * fields in different sections store separate parameters.
 */
import { localize } from '@tovu/i18n';
import { readFlag, readNumber, readRecords } from '../../../selectors/parameterValues';
import type {
  Settings,
  SettingsFormDescription,
  SettingsRow,
  SettingsSection,
} from '../settingsFields';
import { countSet, listOptions, readEntries, readSetting } from '../settingsValues';
import { listCounterRows } from './counters';
import { createFlags, nameByRow } from './fields';
import '../texts';

interface Block {
  titleKey: string;
  flags: Record<string, string>;
  /** Checkboxes that stand below the cost centers. */
  lateFlags?: Record<string, string>;
  /**
   * The parameter of the checkbox for counters. With `_Mode` and `_CustomIds` appended, it also
   * names the parameters for their details.
   */
  countersKey: string;
  /** The prefix of the parameters for the cost centers in this section of the form. */
  prefix?: string;
  /**
   * Adds a choice of level beside each cost center. It also puts the counters before the cost
   * centers and leaves out `lateFlags`, so a block should not have both.
   */
  hasLevels?: boolean;
}

const BLOCKS: readonly Block[] = [
  {
    titleKey: 'reports.weeklyOverview',
    flags: {
      ExtraPay: 'time.EXTRA_PAY',
      RawTotal: 'time.RAW_TOTAL',
      CalcTotal: 'time.calcTime',
      CalcDetailed: 'time.calcTimeDetailed',
      StartStopRaw: 'time.startEndTimeRaw',
      StartStopCalc: 'time.startEndTimeCalc',
    },
    lateFlags: {
      DailyNotes: 'time.dailyNotes',
      Schedules: 'core.schedules',
      ShowEditedPunchEntriesIndicator: 'time.showEditedPunchEntriesIndicator',
    },
    countersKey: 'CountersWeek',
    prefix: 'weeklyOverviewCostCenter',
  },
  {
    titleKey: 'time.employeeTotals',
    flags: {
      EmplTotals: 'time.showEmployeeTotals',
      EmplTotalsTimeOff: 'time.includeTimeOff',
      EmplTotalsPerShift: 'time.withShifts',
    },
    countersKey: 'EmplTotalsCounters',
    prefix: 'EmplGroupByCostCenter',
    hasLevels: true,
  },
  {
    titleKey: 'time.weeklyTotals',
    flags: {
      WeekTotals: 'time.showWeeklyTotals',
      WeekTotalsTimeOff: 'time.includeTimeOff',
      WeekTotalsPerShift: 'time.withShifts',
    },
    countersKey: 'CountersTotals',
  },
  {
    titleKey: 'core.pageTotals',
    flags: {
      PageTotals: 'time.showPageTotals',
      PageTotalsTimeOff: 'time.includeTimeOff',
      Percentages: 'time.printSettingsLabels.percentages',
      PageTotalsPerShift: 'time.withShifts',
    },
    countersKey: 'PageTotalsCounters',
    prefix: 'PageGroupByCostCenter',
    hasLevels: true,
  },
];

/** Settings for a report about worked time: the details and totals to show. */
export const detailedHoursForm: SettingsFormDescription = {
  name: 'DetailedHoursSettingsContainer',
  sections: BLOCKS.map(createSection),
};

/**
 * Called while the module loads, before this point is reached, so it has to remain a hoisted
 * function declaration. The constants it uses further down are only read later, when a section is
 * counted or listed.
 */
function createSection(block: Block): SettingsSection {
  const { titleKey, flags, lateFlags = {}, countersKey } = block;
  // The parameters known in advance. Cost centers depend on the report's options, so `count` adds
  // their keys for each call.
  const ownKeys = [...Object.keys(flags), ...Object.keys(lateFlags), countersKey];
  return {
    titleKey,
    count: (settings) =>
      countSet(settings, [...ownKeys, ...listCostCenters(settings, block).map(({ key }) => key)]),
    listRows(settings) {
      const costCenters = listCostCenterRows(settings, block);
      const counters = listCounters(settings, block);
      return [
        ...createFlags(flags),
        ...(block.hasLevels
          ? [...counters, ...costCenters]
          : [...costCenters, ...createFlags(lateFlags), ...counters]),
      ];
    },
  };
}

/**
 * The part of a cost center's name that stands for the section. The name
 * `costCenterNamePlaceHolder1` becomes `EmplGroupByCostCenter1` for the totals of employees and
 * `PageGroupByCostCenter1` for those of pages.
 */
const PLACEHOLDER = 'costCenterNamePlaceHolder';

/** The levels of cost centers, each with its parameter for this section of the form. */
const listCostCenters = (settings: Settings, { prefix }: Block) =>
  prefix
    ? readEntries(settings, 'cost_centers_list').map(({ name, label }) => ({
        key: name.replace(PLACEHOLDER, prefix),
        label,
      }))
    : [];

/**
 * Lists a checkbox per cost center, with a level beside it if the block has levels. The level's
 * key gets "Level" right after the prefix: `EmplGroupByCostCenter1` leads to
 * `EmplGroupByCostCenterLevel1`. This relies on the key starting with the prefix.
 */
function listCostCenterRows(settings: Settings, block: Block): SettingsRow[] {
  const { prefix = '', hasLevels } = block;
  // Fills the number in the text with nothing, which can leave a space at the edge; that is why
  // the label is trimmed below.
  const level = localize('reports.level', ['']);
  const options = [{ value: '-1', label: localize('reports.last') }, ...listLevels(settings)];
  return listCostCenters(settings, block).map(({ key, label }) => {
    const box = { kind: 'flag' as const, key, label, isAnyNumber: true };
    if (!hasLevels) return box;
    return [
      box,
      {
        kind: 'choice',
        key: `${key.slice(0, prefix.length)}Level${key.slice(prefix.length)}`,
        label: level.trim(),
        ariaLabel: nameByRow(level, label),
        options,
      },
    ];
  });
}

interface Extras {
  show_counters?: unknown;
  cc_supported_levels_count?: unknown;
}

/**
 * The extras come as a list, of which the first record counts. Without one, the empty object makes
 * counters disappear and leaves no numbered levels.
 */
const readExtras = ({ options }: Settings): Extras =>
  readRecords<Extras>(options?.misc_items)[0] ?? {};

function listLevels(settings: Settings) {
  // A missing count becomes 0 and a negative one is raised to 0, since `Array.from` would
  // otherwise get a meaningless length. A count of 3 gives the levels '1', '2' and '3'.
  const length = Math.max(0, readNumber(readExtras(settings).cc_supported_levels_count) ?? 0);
  return Array.from({ length }, (_, index) => String(index + 1)).map((value) => ({
    value,
    label: value,
  }));
}

/**
 * Returns nothing if the report doesn't offer counters. Otherwise there is a checkbox, and only
 * while it is stored as '1' do the mode and its counters follow, under keys such as
 * `PageTotalsCounters_Mode`. The section's title goes into their accessible names, because several
 * sections can show these fields together.
 */
function listCounters(settings: Settings, { titleKey, countersKey }: Block): SettingsRow[] {
  if (!readFlag(readExtras(settings).show_counters)) return [];
  const isOn = readSetting(settings, countersKey) === '1';
  return [
    ...createFlags({ [countersKey]: 'core.counters' }),
    ...(isOn
      ? listCounterRows(settings, {
          modeKey: `${countersKey}_Mode`,
          idsKey: `${countersKey}_CustomIds`,
          modes: listOptions(settings, 'counter_settings_mode', 'id'),
          lists: 'list_counters',
          place: localize(titleKey),
        })
      : []),
  ];
}
