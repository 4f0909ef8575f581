/*
 * Offers the settings of the hours report and turns a run's choices into functions that the report
 * applies to its days and totals. STANDARD supplies the settings for storing and reading alike.
 * The selector numbers its entries from 1, and listCounters later uses those numbers to find the
 * counters, so the order of the entries, COUNTERS and LISTS has to agree.
 */
import { text } from '../../data/languages';
import type { ReportRun } from '../engine/reportTypes';
import {
  type ChosenSettings,
  COST_CENTER_LEVELS,
  createSettingsSelector,
  describeCostCenters,
  readSettings,
  storeSettings,
} from '../selectors/settings';
import { EXTRA_PAY, type WorkedDay } from './workedDays';

const TYPE = 'DetailedHoursSettings';
/**
 * The index of the project level. It is treated apart from the others because a project comes from
 * the day, not from the employee's usual workplaces.
 */
const PROJECTS = 2;

const STANDARD = {
  ExtraPay: '1',
  RawTotal: '1',
  StartStopRaw: '1',
  [`weeklyOverviewCostCenter${PROJECTS}`]: '1',
  EmplTotals: '1',
  WeekTotals: '1',
  PageTotals: '1',
};

/** The counters that users can select, by the names of their columns. */
const COUNTERS = ['Hours', 'Overtime', 'Cost'];
/**
 * In the order of `list_counters` in createHoursSettings: list 1 is time, 2 is money, 3 is both.
 */
const LISTS = [['Hours', 'Overtime'], ['Cost'], COUNTERS];

export const STORED_HOURS_SETTINGS = storeSettings(TYPE, STANDARD);

export const createHoursSettings = (run: ReportRun) => {
  const { language } = run;
  // Ids are places counted from 1, so inserting a name in the middle changes what stored ids mean.
  const toEntries = (...names: Record<typeof language, string>[]) =>
    names.map((name, index) => ({ id: index + 1, display_name: name[language] }));
  return createSettingsSelector(run, TYPE, {
    cost_centers_list: COST_CENTER_LEVELS.map((level) => ({
      ...level,
      name: `costCenterNamePlaceHolder${level.index}`,
    })),
    misc_items: [{ show_counters: true, cc_supported_levels_count: 3 }],
    counter_settings_mode: toEntries(
      text('Some counters', 'Einzelne Zähler', 'Certains compteurs'),
      text('From a list', 'Die einer Liste', 'Ceux d’une liste'),
    ),
    custom_counters: toEntries(
      text('Hours', 'Stunden', 'Heures'),
      text('Overtime', 'Überstunden', 'Heures sup.'),
      text('Cost', 'Kosten', 'Coût'),
    ),
    list_counters: toEntries(
      text('Time', 'Zeit', 'Temps'),
      text('Money', 'Geld', 'Argent'),
      text('Time & money', 'Zeit & Geld', 'Temps et argent'),
    ).map((list, index) => ({ ...list, count: LISTS[index]?.length })),
  });
};

/** Calculated times are rounded to this number of minutes. */
const QUARTER = 15;
/**
 * Rounds to the nearest quarter: 487 minutes become 480, and 488 become 495.
 */
const toQuarters = (minutes: number) => Math.round(minutes / QUARTER) * QUARTER;

/** Reads the settings that change the values of each day. */
export function readHoursSettings(run: ReportRun) {
  const { isOn } = readSettings(run, STANDARD);
  const isLevelOn = [0, 1, 2].map((level) => isOn(`weeklyOverviewCostCenter${level}`));
  const [isRaw, isCalculated] = [isOn('StartStopRaw'), isOn('StartStopCalc')];
  // The raw total wins if both are on.
  const isTotalCalculated = isOn('CalcTotal') && !isOn('RawTotal');
  const hasExtraPay = isOn('ExtraPay');
  return {
    readTime: (minutes: number) => {
      // Raw times win over calculated ones. With neither chosen there is no time to show, hence
      // null.
      if (isRaw) return minutes;
      return isCalculated ? toQuarters(minutes) : null;
    },
    readMinutes: ({ minutes }: WorkedDay) => (isTotalCalculated ? toQuarters(minutes) : minutes),
    // Takes the extra pay out of a cost that already contains it. With 510 minutes, 60 of them
    // overtime, a cost of 180 is divided by 510 + 60 * 0.5 = 540 and multiplied by 510, which
    // gives 170.
    readCost: ({ cost, minutes, overtime }: WorkedDay) =>
      hasExtraPay
        ? cost
        : Math.round((cost * minutes * 100) / (minutes + overtime * EXTRA_PAY)) / 100,
    /** Names the day's cost centers. Employees change their project every week, so the day has its own. */
    describeCostCenter: ({ workplaces, project }: WorkedDay) =>
      [
        describeCostCenters(workplaces, (level) => level !== PROJECTS && isLevelOn[level] === true),
        isLevelOn[PROJECTS] ? project : '',
      ]
        .filter(Boolean)
        .join(' / '),
  };
}

const BLOCKS: Record<string, { flag: string; counters: string }> = {
  Person: { flag: 'EmplTotals', counters: 'EmplTotalsCounters' },
  Week: { flag: 'WeekTotals', counters: 'CountersTotals' },
  page: { flag: 'PageTotals', counters: 'PageTotalsCounters' },
};

/** Whether a column has a total for an employee, a week or a page, as the user has chosen. */
export function isHoursTotalShown(place: string, column: string, run: ReportRun) {
  const block = BLOCKS[place];
  const settings = readSettings(run, STANDARD);
  // Places without a block of settings show their totals whatever the user chose.
  if (!block) return true;
  if (!settings.isOn(block.flag)) return false;
  // Without a choice of counters, every column keeps its total.
  return !settings.isOn(block.counters) || listCounters(settings, block.counters).includes(column);
}

function listCounters({ read }: ChosenSettings, key: string) {
  // "1|3" becomes [1, 3]. An empty text becomes id 0, which matches no entry and so adds no
  // counter.
  const ids = read(`${key}_CustomIds`).split('|').map(Number);
  if (read(`${key}_Mode`) === '2') return ids.flatMap((id) => LISTS[id - 1] ?? []);
  return ids.flatMap((id) => COUNTERS[id - 1] ?? []);
}
