/*
 * Defines the settings of the turnover report and turns the chosen ones into functions: whether an
 * employee is included, which group they fall into, and from which day their service counts. Much
 * of what employees are grouped by is not stored but derived from their account or job number, so
 * the same person lands in the same group each time.
 */
import { Temporal } from 'temporal-polyfill';
import type { Employee } from '../../data/employees';
import { type Text, text } from '../../data/languages';
import { listWorkplaces } from '../../data/workplaces';
import type { ReportRun } from '../engine/reportTypes';
import {
  COST_CENTER_LEVELS,
  createSettingsSelector,
  readSettings,
  storeSettings,
} from '../selectors/settings';

const TYPE = 'TurnoverStatisticsSettings';
/**
 * '1' is neither of the two values that getStart looks for, so service counts from the hire date
 * by default.
 */
const STANDARD = { ServiceLength: '1' };

/**
 * Repeats the list over the numbers: with three texts, 1004 % 3 is 2 and gives the third. Adding
 * or reordering texts therefore moves employees to other groups.
 */
const choose = (texts: readonly Text[], number: number) => texts[number % texts.length];

const REASONS = [
  text('Resigned', 'Gekündigt', 'Démission'),
  text('Retired', 'Im Ruhestand', 'Retraite'),
  text('Contract ended', 'Vertrag beendet', 'Fin de contrat'),
];
const GENDERS = [text('Women', 'Frauen', 'Femmes'), text('Men', 'Männer', 'Hommes')];
const CLASSES = [
  text('Craft workers', 'Handwerk', 'Artisans'),
  text('Professionals', 'Fachkräfte', 'Cadres'),
  text('Office workers', 'Büro', 'Employés de bureau'),
];
const WORKERS = [
  text('Full time', 'Vollzeit', 'Temps plein'),
  text('Part time', 'Teilzeit', 'Temps partiel'),
];
/**
 * The lookup below uses account_id % 3, so this list must keep three entries.
 */
const MANAGERS = ['Amélie Novak', 'Jörg Weißmüller', 'Zoé Lefèvre-Dubois'];

/** What terminations can be broken down by. */
const BREAKDOWNS: Record<string, (person: Employee) => Text | string | undefined> = {
  b_TerminatedByTerminationReasons: ({ account_id }) => choose(REASONS, account_id),
  b_TerminatedByGender: ({ account_id }) => choose(GENDERS, account_id),
  b_TerminatedByManager_0: ({ account_id }) => MANAGERS[account_id % 3],
  b_TerminatedByManager_1: () => 'Callum Voss',
  b_TerminatedByJob: ({ job }) => job.display_name,
  b_TerminatedByEEO: ({ job }) => choose(CLASSES, job.id),
  // Dividing by 4 first gives four accounts in a row the same type: 1004 to 1007 become 251 and
  // are part time. Without it, the type would always coincide with the gender, which also has two
  // values.
  b_TerminatedByWorkerType: ({ account_id }) => choose(WORKERS, Math.floor(account_id / 4)),
};

export const STORED_TURNOVER_SETTINGS = storeSettings(TYPE, STANDARD);

export const createTurnoverSettings = (run: ReportRun) =>
  createSettingsSelector(run, TYPE, {
    cost_centers: COST_CENTER_LEVELS,
    managers: [
      text('manager', 'Vorgesetzten', 'responsable'),
      text('manager’s manager', 'deren Vorgesetzten', 'responsable du responsable'),
    ].map((name, index) => ({ index: String(index), display_name: name[run.language] })),
  });

export function readTurnoverSettings(run: ReportRun) {
  const { read, isOn } = readSettings(run, STANDARD);
  // One id for each level, in the order of COST_CENTER_LEVELS. A setting that is empty or no
  // number becomes falsy and doesn't restrict anything.
  const wanted = COST_CENTER_LEVELS.map(({ index }) => Number(read(`f_CostCenter${index + 1}`)));
  // Groups are named in the order of BREAKDOWNS, not in the order of choosing. Two breakdowns give
  // names such as "Women, Full time".
  const breakdowns = Object.keys(BREAKDOWNS).filter(isOn);
  return {
    // All chosen levels must match. An employee with no workplace at a chosen level is left out.
    isIncluded: (person: Employee) =>
      wanted.every((id, level) => !id || listWorkplaces(person)[level]?.id === id),
    /** The employee's group in the breakdown. Empty if the report isn't broken down. */
    describeGroup: (person: Employee) =>
      breakdowns
        .map((flag) => BREAKDOWNS[flag]?.(person) ?? '')
        .map((label) => (typeof label === 'string' ? label : label[run.language]))
        .join(', '),
    getStart: (person: Employee) => getStart(person, read('ServiceLength'), run.today),
  };
}

const SENIORITY_DATE = '2';
const LAST_HIRE_DATE = '3';

/** The day from which service counts. For some, `from` selects a later one than the hire date. */
function getStart({ hired_on, account_id }: Employee, from: string, today: Temporal.PlainDate) {
  const hired = Temporal.PlainDate.from(hired_on);
  // Only accounts divisible by 4 can have a later day. The others keep the hire date whatever the
  // setting.
  if (account_id % 4 || ![SENIORITY_DATE, LAST_HIRE_DATE].includes(from)) return hired;
  // For a hire on 2020-03-15, the first setting gives 2020-09-15 and the other 2021-09-15.
  const back = hired.add({ months: from === SENIORITY_DATE ? 6 : 18 });
  // A day that is today or still to come is not used, so the shift can't make the length of
  // service zero or negative.
  return Temporal.PlainDate.compare(back, today) < 0 ? back : hired;
}
