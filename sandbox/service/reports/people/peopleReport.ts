/*
 * Lists employees as rows, with fixed columns for their data and columns for the hours of past
 * weeks that are built anew for each run. The chosen day has two uses: it leaves out people who
 * were hired later, and it sets the week from which the week columns count back. Both go through
 * readDay, so rows and columns agree on the day. The views refer to columns by name, so renaming a
 * column means changing them too.
 */
import { Temporal } from 'temporal-polyfill';
import type { ReportSelector } from '../../../../ui/platform/services/reports/reportViewRecords';
import { getEmployer } from '../../data/companies';
import { type Employee, nameOfEmployee } from '../../data/employees';
import { type Text, text } from '../../data/languages';
import { startOfWeek } from '../../data/timeOff';
import { countWeeks } from '../../data/workdays';
import { getDepartment } from '../../data/workplaces';
import { employeesOf, photoAddress } from '../../people';
import { type Hours, listWorkedDays, sumWeeks } from '../detailedHours/workedDays';
import type { ReportColumn, ReportRun } from '../engine/reportTypes';
import { showValue } from '../engine/showCell';
import { createReport } from '../runReport';
import {
  createPeopleSelector,
  getCurrency,
  getRate,
  listPeople,
  PERSON_PAGE,
} from '../selectors/people';

/** A report of the employees on a given day, by default today. */
export const peopleReport = createReport<Employee>({
  title: text('People', 'Personen', 'Personnes'),
  listSelectors: (run) => [
    createPeopleSelector(run),
    createDaySelector(run),
    createJobSelector(run),
  ],
  // The week columns depend on the chosen day and the user's language, so they can't be part of
  // the shared list.
  listColumns: (run) => [...COLUMNS, ...listWeekColumns(run)],
  listRows: (run) => {
    const day = readDay(run);
    // A missing job becomes an empty text, which the filter below takes as any job.
    const job = String(run.chosen.Job?.Position || '');
    // Both days are written as YYYY-MM-DD, so comparing them as text gives the order of time.
    // Someone hired on the chosen day is included.
    return listPeople(run).filter(
      (person) => person.hired_on <= day.toString() && (!job || String(person.job.id) === job),
    );
  },
  getKey: ({ account_id }) => account_id,
  describe: nameOfEmployee,
  listActions: ({ account_id }, { language }) => [
    {
      label: text('Open profile', 'Profil öffnen', 'Ouvrir le profil')[language],
      route: PERSON_PAGE + account_id,
    },
  ],
  charts: {
    standard: [
      {
        title: text('People by job', 'Personen nach Tätigkeit', 'Personnes par poste'),
        chart_type: 'HBAR',
        categories: [['Job', 'NONE']],
        metrics: [['RowCount', 'COUNT']],
      },
      {
        title: text('Hired by year', 'Eingestellt nach Jahr', 'Embauches par année'),
        categories: [['HiredOn', 'YEAR']],
        metrics: [['RowCount', 'COUNT']],
      },
    ],
  },
  views: [
    {
      name: 'By employer',
      settings: {
        groups: [{ level: 0, name: 'Employer', field_names: ['Employer'] }],
        orders: [{ field_name: 'Name', is_descending: false }],
      },
    },
    {
      name: 'Doing well',
      settings: {
        filters: [{ field_name: 'Rate', operator: { name: '>=' }, values: ['20'] }],
        custom_filter: {
          enabled: true,
          filter: {
            type: 'AND',
            children: [
              createCondition('Review', 'Last review', '>=', '3'),
              {
                type: 'OR',
                children: [
                  createCondition('Job', 'Job', 'like', 'e'),
                  createCondition('HiredOn', 'Hired on', 'is not null'),
                ],
              },
            ],
          },
        },
      },
    },
    {
      name: 'Without a bank account',
      settings: {
        fields: ['Name', 'Department', 'Job', 'HiredOn', 'Employer', 'BankAccount'],
        filters: [{ field_name: 'BankAccount', operator: { name: 'No' } }],
      },
    },
  ],
});

/**
 * Must stay a function declaration: the report above calls it while the module loads, which works
 * because declarations are hoisted. A constant would not be ready yet.
 */
function createCondition(name: string, label: string, operator: string, value?: string) {
  return { type: 'RepColumn', type_name: 'Column', name, label, operator, value };
}

const COLUMNS: ReportColumn<Employee>[] = [
  {
    name: 'Name',
    label: text('Name', 'Name', 'Nom'),
    read: nameOfEmployee,
    buildCell: ({ account_id }, label) => ({
      type: 'link',
      properties: { label, 'spa-href': PERSON_PAGE + account_id },
    }),
  },
  {
    name: 'Department',
    label: text('Department', 'Abteilung', 'Service'),
    read: (person) => getDepartment(person).display_name,
  },
  {
    name: 'Job',
    label: text('Job', 'Tätigkeit', 'Poste'),
    read: ({ job }) => job.display_name,
    form: {
      type: 'job-details',
      settings: { employer: false, number: false },
      // The names of these options are also the keys in settings and in the values that write
      // takes, so the three have to match.
      describe: (language) => ({
        options: [
          { name: 'employer', label: text('Employer', 'Arbeitgeber', 'Employeur')[language] },
          { name: 'number', label: text('Number', 'Nummer', 'Matricule')[language] },
        ],
      }),
      // Options that are off give false and are dropped with empty values, so no separator is left
      // over: 'Cook' with just the number 17 gives 'Cook · 17'.
      write: ({ ein_id, employee_id }, job, { employer, number }) =>
        [job, employer && getEmployer(ein_id).display_name, number && employee_id]
          .filter(Boolean)
          .join(' · '),
    },
  },
  {
    name: 'HiredOn',
    label: text('Hired on', 'Eingestellt am', 'Date d’embauche'),
    type: 'date',
    read: ({ hired_on }) => hired_on,
  },
  {
    name: 'Employer',
    label: text('Employer', 'Arbeitgeber', 'Employeur'),
    read: ({ ein_id }) => getEmployer(ein_id).display_name,
  },
  {
    name: 'Rate',
    label: text('Rate', 'Stundenlohn', 'Taux horaire'),
    type: 'zmoney',
    read: getRate,
    getCurrency,
  },
  {
    name: 'BankAccount',
    label: text('Bank account', 'Bankkonto', 'Compte bancaire'),
    type: 'boolean',
    read: ({ hasBankAccount }) => hasBankAccount,
  },
  {
    name: 'Active',
    label: text('Active', 'Aktiv', 'Actif'),
    type: 'boolean',
    // Turns the stored flag around, so that yes stands for people who still work here.
    read: ({ isTerminated }) => !isTerminated,
  },
  {
    name: 'Number',
    label: text('Employee number', 'Personalnummer', 'Matricule'),
    read: ({ employee_id }) => employee_id,
    // A form for the column's settings that the client can't find, to check that it handles this.
    form: { type: 'number-details', settings: {} },
  },
  {
    name: 'Photo',
    label: text('Photo', 'Foto', 'Photo'),
    type: 'image',
    alignment: 'center',
    read: photoAddress,
    // Without an address there is no image to build, so the cell gets null.
    buildCell: (employee, src) =>
      src ? { type: 'image-view', properties: { src, imageAlt: nameOfEmployee(employee) } } : null,
  },
  {
    name: 'SSN',
    label: text('SSN', 'Sozialvers.-Nr.', 'N° de sécu.'),
    type: 'ss',
    // Puts the account id behind the mask, without padding: 12 gives ***-**-12.
    read: ({ account_id }) => `***-**-${account_id}`,
  },
  {
    name: 'Review',
    label: text('Last review', 'Letzte Beurteilung', 'Dernière évaluation'),
    type: 'int',
    // A made-up grade from 1 to 5 that stays the same for a person: 13 leaves 3 and gives 4. The
    // view 'Doing well' asks for at least 3.
    read: ({ account_id }) => (account_id % 5) + 1,
    isExtra: true,
    isSecret: true,
  },
];

/** How many weeks users can add to a view as columns, each with hours, overtime and pay. */
const WEEKS = 100;
/**
 * Sets how many columns share the name Hours. These are in the report from the start, unlike the
 * extra ones counted by WEEKS.
 */
const REPEATED_WEEKS = 4;

interface WeekFact {
  name: string;
  label: Text;
  read: (hours: Hours) => number;
  /**
   * Makes the column an amount with the employee's currency. Without it the column is a length of
   * time.
   */
  isMoney?: boolean;
}

/**
 * Has a name of its own because the repeated columns use this fact alone, while WEEK_FACTS offers
 * it along with the others.
 */
const HOURS: WeekFact = {
  name: 'Hours',
  label: text('Hours', 'Stunden', 'Heures'),
  read: ({ minutes }) => minutes,
};

const WEEK_FACTS: WeekFact[] = [
  HOURS,
  {
    name: 'Overtime',
    label: text('Overtime', 'Überstunden', 'Heures sup.'),
    read: ({ overtime }) => overtime,
  },
  {
    name: 'Pay',
    label: text('Pay', 'Lohn', 'Salaire'),
    isMoney: true,
    read: ({ cost }) => cost,
  },
];

/** The column with the hours repeats for each of the last four weeks. Users can add earlier weeks. */
function listWeekColumns(run: ReportRun): ReportColumn<Employee>[] {
  // Called once per run and shared by the 304 columns below, 4 repeated and 300 extra ones, so the
  // days needn't be summed for each column.
  const getHours = sumWeeks(listWorkedDays(run));
  const monday = startOfWeek(readDay(run));
  // The number of the chosen day's week. The labels count back from monday and the values from
  // this number, so both must start from the same day or a column would show the hours of another
  // week.
  const week = countWeeks(monday);
  // Makes a column for the week that lies the given number of weeks back. With a monday of
  // 2024-03-11, 1 gives the week of 2024-03-04. The caller adds the name, since repeated and extra
  // columns are named differently.
  const create = ({ label, read, isMoney }: WeekFact, ago: number) => {
    const day = showValue({ type: 'date' }, monday.subtract({ weeks: ago }).toString(), run.locale);
    return {
      label: `${label[run.language]} ${day}`,
      type: isMoney ? ('zmoney' as const) : ('time(ms)' as const),
      read: (employee: Employee) => read(getHours(employee, week - ago)),
      isSummed: true,
      ...(isMoney && { getCurrency }),
    };
  };
  // The repeated columns run from the oldest week to the latest: index 0 is four weeks ago and
  // index 3 is last week. They share one name and differ by index. The extra ones run the other
  // way, from Hours_Week1 for last week to Pay_Week100. Neither kind includes the week of the
  // chosen day.
  return [
    ...Array.from({ length: REPEATED_WEEKS }, (_, index) => ({
      ...create(HOURS, REPEATED_WEEKS - index),
      name: HOURS.name,
      index,
    })),
    ...Array.from({ length: WEEKS }, (_, index) =>
      WEEK_FACTS.map((fact) => ({
        ...create(fact, index + 1),
        name: `${fact.name}_Week${index + 1}`,
        isExtra: true,
      })),
    ).flat(),
  ];
}

const createDaySelector = ({ language }: ReportRun): ReportSelector => ({
  name: 'AsOf',
  type: 'OneDay',
  is_visible: true,
  parameters: {},
  label: text('As of', 'Stand vom', 'Au')[language],
  options: { default_date: 'today' },
});

/** A field above the report, in which users select some of the jobs that employees have now. */
function createJobSelector({ service, request, language }: ReportRun): ReportSelector {
  const people = employeesOf(service, service.sessions.require(request));
  // The map keeps one entry per job id, so ten cooks give a single choice. Jobs that nobody has
  // are not offered.
  const jobs = new Map(people.map(({ job }) => [job.id, job.display_name]));
  return {
    name: 'Job',
    type: 'Position',
    is_visible: true,
    parameters: {},
    label: text('Job', 'Tätigkeit', 'Poste')[language],
    options: { items: [...jobs].map(([id, label]) => ({ id, label })) },
  };
}

/**
 * The selector's value can be missing or malformed, and the report should still open, so a day
 * that can't be read never causes an error.
 */
function readDay({ chosen, today }: ReportRun) {
  try {
    // A missing date turns into the text 'undefined', which from rejects just as it does
    // 2024-02-30. Both cases reach the catch below.
    return Temporal.PlainDate.from(String(chosen.AsOf?.date));
  } catch {
    return today;
  }
}
