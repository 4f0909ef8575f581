/*
 * Counts who joined and who left in each year, split into groups if the settings ask for a
 * breakdown, and adds a summary for the company and its employers. Both parts start from
 * listCountedPeople, so the same filter on cost centers applies to them. The choice of years
 * limits the rows but not the summary. Years are compared as plain numbers taken from the start of
 * the hire date, and the year of leaving is derived from the hire date and the account.
 */
import type { ReportSelector } from '../../../../ui/platform/services/reports/reportViewRecords';
import { getEmployer } from '../../data/companies';
import type { Employee } from '../../data/employees';
import { text } from '../../data/languages';
import { groupBy } from '../engine/groupBy';
import type { ReportRun } from '../engine/reportTypes';
import { createReport } from '../runReport';
import { listPeople } from '../selectors/people';
import {
  createTurnoverSettings,
  readTurnoverSettings,
  STORED_TURNOVER_SETTINGS,
} from './turnoverSettings';

interface Year {
  year: number;
  /** The group of employees that the row counts, such as a job. Empty without a breakdown. */
  group: string;
  joined: number;
  /**
   * Also part of those present in the same year, so it can't exceed the number that percent is
   * based on.
   */
  left: number;
  /** The share of employees who left, among all who were there during the year. */
  percent: number;
}

/** A report of the employees who joined and left, by year. */
export const turnoverReport = createReport<Year>({
  title: text('Turnover', 'Fluktuation', 'Rotation du personnel'),
  listSelectors: (run) => [createYearsSelector(run), createTurnoverSettings(run)],
  standard: { selectors: [STORED_TURNOVER_SETTINGS] },
  charts: {
    standard: [
      {
        title: text('Hires and exits', 'Ein- und Austritte', 'Arrivées et départs'),
        categories: [['Year', 'NONE']],
        metrics: [
          ['Joined', 'SUM'],
          ['Left', 'SUM'],
        ],
        show_metric_title: false,
      },
    ],
  },
  listColumns: (run) => [
    { name: 'Year', label: text('Year', 'Jahr', 'Année'), read: ({ year }) => String(year) },
    {
      name: 'Joined',
      label: text('Hires', 'Eintritte', 'Arrivées'),
      type: 'int',
      read: ({ joined }) => joined,
      isSummed: true,
    },
    {
      name: 'Left',
      label: text('Exits', 'Austritte', 'Départs'),
      type: 'int',
      read: ({ left }) => left,
      isSummed: true,
    },
    {
      name: 'Percent',
      label: text('Percent', 'Prozent', 'Pourcentage'),
      type: 'double',
      read: ({ percent }) => percent,
    },
    {
      name: 'Group',
      label: text('Group', 'Gruppe', 'Groupe'),
      // The row itself keeps the empty group, because the filter in listRows and the row's key
      // depend on it. Only the cell shows a word instead.
      read: ({ group }) => group || EVERYBODY[run.language],
    },
  ],
  listRows: (run) => {
    const people = listCountedPeople(run);
    const groups = groupBy(people, readTurnoverSettings(run).describeGroup);
    // The choice '0' becomes the number 0, which is falsy, and so turns into ALL_YEARS. Without a
    // choice it is 10, the default that the selector marks too.
    const years = Number(run.chosen.Years?.selectedValue ?? 10) || ALL_YEARS;
    const last = findLastYear(people, run);
    // No row lies before the first hire. With 2024 as the last year and five years chosen, the
    // start would be 2020, but if the earliest hire was in 2022, it is 2022. If nobody is counted,
    // the start is the current year and the last year is the one before, so the length below is 0
    // and there are no rows.
    const first = Math.max(
      last - years + 1,
      people.reduce((year, { hired_on }) => Math.min(year, getYear(hired_on)), run.today.year),
    );
    return Array.from({ length: last - first + 1 }, (_, index) =>
      [...groups]
        .map(([group, members]) => countYear(members, first + index, group))
        // Groups in which nobody has joined or left are left out.
        .filter(({ group, joined, left }) => !group || joined || left),
    ).flat();
  },
  // Without a breakdown the group is empty, and trim removes the space that would be left after
  // the year.
  getKey: ({ year, group }) => `${year} ${group}`.trim(),
  describe: ({ year, group }) => `${year} ${group}`.trim(),
  // The rows are ignored on purpose of scope: the figures cover all counted people, whatever years
  // are chosen.
  summarize: (_rows, run) => ({ turnover_summary: summarize(listCountedPeople(run), run) }),
});

const EVERYBODY = text('Everybody', 'Alle', 'Tout le monde');
const ALL_YEARS = 100;
/**
 * Reads the settings anew from the run, so rows and summary can't differ in whom they include.
 */
const listCountedPeople = (run: ReportRun) =>
  listPeople(run).filter(readTurnoverSettings(run).isIncluded);
const getYear = (day: string) => Number(day.slice(0, 4));

/** The last year in the report. The current year counts once an employee has joined or left. */
function findLastYear(people: readonly Employee[], { today: { year } }: ReportRun) {
  const hasBegun = people.some(
    (person) => getYear(person.hired_on) === year || getLeavingYear(person) === year,
  );
  // Early in a year in which nobody has joined or left yet, the report ends with the year before.
  return hasBegun ? year : year - 1;
}

function countYear(people: readonly Employee[], year: number, group: string): Year {
  const joined = people.filter(({ hired_on }) => getYear(hired_on) === year).length;
  // A former employee hired in 2020 with the account 1004 left in 2022, because 1004 % 3 is 2.
  const left = people.filter((person) => getLeavingYear(person) === year).length;
  // Present are those hired in this year or earlier who had not left before it. Current employees
  // have no leaving year, so the year itself stands in and the test holds.
  const present = people.filter(
    (person) => getYear(person.hired_on) <= year && (getLeavingYear(person) ?? year) >= year,
  ).length;
  // Rounds to one decimal: 1 of 3 gives 333.3, then 333, then 33.3. With nobody present the result
  // is 0, which avoids a division by zero.
  return {
    year,
    group,
    joined,
    left,
    percent: present ? Math.round((left / present) * 1000) / 10 : 0,
  };
}

/** The year in which a former employee left. It is made up: at most two years after the hire date. */
export const getLeavingYear = ({ isTerminated, hired_on, account_id }: Employee) =>
  isTerminated ? getYear(hired_on) + (account_id % 3) : undefined;

/** Figures for the whole company, and for each employer. */
function summarize(people: readonly Employee[], run: ReportRun) {
  const employers = [...new Set(people.map(({ ein_id }) => ein_id))].sort();
  // The figures for the company stand at the top level, while those of an employer are nested in
  // items under its name.
  return [
    ...measure(people, run),
    ...employers.map((id) => ({
      label: getEmployer(id).display_name,
      items: measure(
        people.filter(({ ein_id }) => ein_id === id),
        run,
      ),
    })),
  ];
}

function measure(people: readonly Employee[], run: ReportRun) {
  const { language, today } = run;
  const { getStart } = readTurnoverSettings(run);
  const describe = (label: string, counted: readonly Employee[]) => {
    // Without a largest unit, until counts in days alone, so days holds the whole span and not a
    // remainder after months. 1460 days for two people give an average of 2.0 years.
    const days = counted.reduce((sum, person) => sum + getStart(person).until(today).days, 0);
    const share = people.length ? (counted.length / people.length) * 100 : 0;
    return {
      label,
      count: String(counted.length),
      percent: `${share.toFixed(1)}%`,
      // Leaves out the average length of service if there are no employees to count.
      ...(counted.length && { avg_length: (days / counted.length / 365).toFixed(1) }),
    };
  };
  // The two parts exclude each other and together make up people, so their shares add up to 100
  // percent apart from rounding.
  return [
    describe(
      text('Present', 'Anwesend', 'Présents')[language],
      people.filter(({ isTerminated }) => !isTerminated),
    ),
    describe(
      text('Left', 'Ausgetreten', 'Partis')[language],
      people.filter(({ isTerminated }) => isTerminated),
    ),
  ];
}

/**
 * The name Years and the values are what listRows reads from run.chosen. If the default changes
 * here, the fallback of 10 there has to change with it.
 */
const createYearsSelector = ({ language }: ReportRun): ReportSelector => ({
  name: 'Years',
  type: 'List',
  is_visible: true,
  parameters: {},
  label: text('Years', 'Jahre', 'Années')[language],
  options: {
    listOptions: [
      { value: '0', label: text('All', 'Alle', 'Toutes')[language] },
      ...['5', '10'].map((value) => ({
        value,
        isDefault: value === '10',
        label: text('The last {0}', 'Die letzten {0}', 'Les {0} dernières')[language].replace(
          '{0}',
          value,
        ),
      })),
    ],
  },
});
