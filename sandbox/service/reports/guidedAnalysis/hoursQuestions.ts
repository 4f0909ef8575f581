/*
 * Defines the guided questions for the report on hours. Each question lists its prompts in the
 * user's language, and its `answer` turns the texts that come back into selectors, filters and a
 * pivot slice. Selectors set the report's own parameters, such as the period, the employees or the
 * tree of cost centers, while filters compare the values of columns. Where people are chosen by
 * team or length of service, they are looked up when the question is answered, so the new view
 * holds a fixed list of accounts.
 */
import type { PromptRecord } from '../../../../ui/platform/orvantis/contract/promptRecords';
import { accountGroups } from '../../data/accountGroups';
import { costCenterTrees, departments } from '../../data/costCenters';
import { allJobs } from '../../data/jobNames';
import { text } from '../../data/languages';
import { employeesOf } from '../../people';
import { STORED_HOURS_SETTINGS } from '../detailedHours/hoursSettings';
import type { ReportRun } from '../engine/reportTypes';
import { createPeriodSelector } from '../selectors/periods';
import {
  type Answers,
  isAnyOf,
  MEASURES,
  type Question,
  readList,
  readRecord,
  sumOf,
  toOptions,
} from './Question';

const HOURS = text('Hours', 'Stunden', 'Heures');
const OVERTIME = text('Overtime', 'Überstunden', 'Heures sup.');
const COST_USD = text('Cost (USD)', 'Kosten (USD)', 'Coût (USD)');
const COST_EUR = text('Cost (EUR)', 'Kosten (EUR)', 'Coût (EUR)');
/**
 * The keys are names of the report's columns, and answers pass them to `sumOf` unchanged. A key
 * that starts with "Cost" is also listed under money rather than time.
 */
const FIGURES = { Hours: HOURS, Overtime: OVERTIME, Cost_USD: COST_USD, Cost_EUR: COST_EUR };
const DEPARTMENT = text('Department', 'Abteilung', 'Service');
const JOB = text('Job', 'Tätigkeit', 'Poste');
const PERSON = text('Person', 'Person', 'Personne');

/**
 * The job's name serves as its value too, since the filter on `Job` gets the answer as it is.
 */
const listJobs = () => allJobs.map(({ display_name: name }) => ({ value: name, label: name }));
const PERIOD = text('Period', 'Zeitraum', 'Période');

/** Lets the user set a period in guided analysis. It counts from today, so the view stays up to date. */
const createPeriodPrompt = (run: ReportRun): PromptRecord => ({
  name: 'period',
  type: 'reportDateSelector',
  label: PERIOD[run.language],
  settings: {
    options: createPeriodSelector(run).options,
    parameters: {
      RangeType: '1',
      CalendarType: '45',
      CalendarNWeeks: '12',
      CalendarNWeeksIncludeCurrent: '0',
    },
  },
  validationRules: { errors: true, maxDays: 366 },
});

/**
 * The prompt's answer also tells whether the input had errors. Those two fields are no parameters
 * of the period, so they are taken out and the rest is passed on as it came. Without an answer,
 * the parameters are empty.
 */
function readPeriod({ period }: Answers) {
  const { hasErrors: _, errors: __, ...parameters } = readRecord(period);
  return { name: 'Period', parameters };
}

/** Limits a view to these employees. "0" selects nobody, while an empty text would select all. */
const toPeople = (accounts: readonly number[]) => ({
  name: 'AccountList',
  parameters: { accounts: accounts.join(',') || '0' },
});

const overtime: Question = {
  name: 'overtime',
  title: text(
    'Who works the most overtime?',
    'Wer macht die meisten Überstunden?',
    'Qui fait le plus d’heures supplémentaires ?',
  ),
  // The names of the prompts are the keys under which `answer` finds the replies, so both have to
  // change together. Only the number of people is required; the other answers may be missing.
  listPrompts: (run) => [
    {
      name: 'people',
      type: 'int',
      settings: { default: 10 },
      required: true,
      label: text('Number of people', 'Anzahl der Personen', 'Nombre de personnes')[run.language],
      validationRules: { required: true, min: 1, max: 50 },
    },
    {
      name: 'least',
      type: 'double',
      settings: { default: 0.5, fraction: 2 },
      label: text(
        'Minimum overtime per day, in hours',
        'Überstunden an einem Tag, mindestens',
        'Heures sup. par jour, au moins',
      )[run.language],
      validationRules: { min: 0.25, max: 12 },
    },
    createPeriodPrompt(run),
    {
      name: 'jobs',
      type: 'multiselect',
      settings: { options: listJobs() },
      label: text('Only these jobs', 'Nur diese Tätigkeiten', 'Seulement ces postes')[run.language],
    },
  ],
  answer(answers) {
    // The filter on `Overtime` gets a time such as "0:30", while the user enters decimal hours:
    // 0.5 is 30 minutes, and 1.75 is 105 minutes or "1:45". Rounding comes before the split, so
    // the minutes can't reach 60: 1.999 hours are 119.94 minutes, rounded to 120 and written as
    // "2:00". A missing answer gives "0:00".
    const minutes = Math.round(Number(answers.least || 0) * 60);
    const time = `${Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`;
    // Overtime has to stay the first metric. The limit on people, the sorting and the sentence
    // above the table all go by its sum, and `answerQuestion` reads `top` from the first row field
    // so that its total covers the same people. The filter works on the report's rows before
    // anything is added up, so overtime below the minimum isn't part of the sums.
    return {
      selectors: [readPeriod(answers)],
      filters: [
        { field_name: 'Overtime', operator: { name: '>=' }, values: [time] },
        ...isAnyOf('Job', readList(answers.jobs)),
      ],
      slice: {
        rows: [
          {
            uniqueName: 'Person',
            filter: { query: { top: Number(answers.people) }, measure: sumOf('Overtime') },
          },
        ],
        columns: [MEASURES],
        measures: [sumOf('Overtime'), sumOf('Hours')],
        sorting: { rows: { metric: sumOf('Overtime'), path: [], direction: 'desc' } },
      },
    };
  },
};

const figure: Question = {
  name: 'figure',
  title: text(
    'How does a metric change over time?',
    'Wie entwickelt sich eine Kennzahl?',
    'Comment évolue un indicateur ?',
  ),
  // The values of `metric` and `by` go into the slice as column names, so a new option needs a
  // column of that name in the report. `step` is different: its values only decide whether months
  // are added to the years.
  listPrompts: ({ language }) => [
    {
      name: 'metric',
      type: 'groupMetric',
      required: true,
      label: text('Metric', 'Kennzahl', 'Indicateur')[language],
      settings: {
        isGrouped: true,
        values: Object.entries(FIGURES).map(([name, label]) => ({
          name,
          metric: label[language],
          category: (name.startsWith('Cost')
            ? text('Money', 'Geld', 'Argent')
            : text('Time', 'Zeit', 'Temps'))[language],
        })),
      },
    },
    {
      name: 'by',
      type: 'nvSelect',
      required: true,
      label: text('Group by', 'Je', 'Par')[language],
      settings: {
        options: toOptions(language, { Department: DEPARTMENT, Job: JOB, Person: PERSON }),
      },
    },
    {
      name: 'step',
      type: 'select',
      required: true,
      label: text('Interval', 'Zeitabschnitt', 'Intervalle')[language],
      settings: {
        options: [
          { value: 'Year', label: text('Year', 'Jahr', 'Année')[language] },
          {
            value: 'Month',
            default: true,
            label: text('Month', 'Monat', 'Mois')[language],
          },
        ],
      },
    },
    {
      name: 'job',
      type: 'costCenterJobs',
      isAllowEmpty: true,
      label: text('Only this job', 'Nur diese Tätigkeit', 'Seulement ce poste')[language],
      settings: { options: listJobs() },
    },
  ],
  // The year is there for both intervals. Months come below it, so that the same month of two
  // years isn't added together. The defaults stand in for answers that are undefined, but not for
  // empty texts.
  answer: ({ metric = 'Hours', by = 'Department', step, job }) => ({
    filters: isAnyOf('Job', job ? [job] : []),
    slice: {
      rows: [{ uniqueName: by }],
      columns: [
        { uniqueName: 'DaySplit.Year' },
        ...(step === 'Month' ? [{ uniqueName: 'DaySplit.Month' }] : []),
        MEASURES,
      ],
      measures: [sumOf(metric)],
    },
  }),
};

/** The trees of cost centers to which hours belong. */
const TREES = costCenterTrees.slice(0, 3);
/**
 * A tree's value is its place in `TREES`, written as text. `showTree` builds the names of its
 * settings from the same places, so a change of order would make an answer select another tree.
 */
const listTrees = () => TREES.map(({ name }, index) => ({ value: String(index), label: name }));

/** Settings with which the report's column for cost centers shows only one tree. */
const showTree = (tree: string | undefined) => ({
  ...STORED_HOURS_SETTINGS,
  parameters: {
    ...STORED_HOURS_SETTINGS.parameters,
    ...Object.fromEntries(
      TREES.map((_, index) => [
        `weeklyOverviewCostCenter${index}`,
        String(index) === tree ? '1' : '0',
      ]),
    ),
  },
});

/**
 * Turns the ids from a prompt into display names, which the filter on `CostCenter` needs. It
 * searches all trees, including those that `TREES` leaves out, and skips ids that no tree
 * contains. The names follow the order of the trees, not that of the answer.
 */
const nameCostCenters = (ids: string | undefined) => {
  const wanted = new Set(readList(ids));
  return costCenterTrees.flatMap(({ costCenters }) =>
    costCenters.filter(({ id }) => wanted.has(String(id))).map(({ display_name }) => display_name),
  );
};

const costCenters: Question = {
  name: 'cost_centers',
  title: text(
    'How do cost centers compare?',
    'Wie unterscheiden sich Kostenstellen?',
    'Comment se comparent les centres de coûts ?',
  ),
  // The levels differ by tree. The first tree (0) offers departments but no jobs, the second (1)
  // jobs but no departments, and the third both. The level `CostCenter` is there for each tree and
  // has the tree's own name as its label. The second prompt combines three selects, whose answers
  // come back in one record under the names `main`, `second` and `others`.
  listPrompts: ({ language }) => [
    {
      name: 'where',
      type: 'costCentersByTreeExt',
      label: text('Cost centers', 'Kostenstellen', 'Centres de coûts')[language],
      settings: {
        options: listTrees().map((tree) => ({
          ...tree,
          levels: toOptions(language, {
            CostCenter: tree.label,
            ...(tree.value !== '1' && { Department: DEPARTMENT }),
            ...(tree.value !== '0' && { Job: JOB }),
          }),
        })),
        selectors: toOptions(language, {
          0: text('All', 'Alle', 'Tous'),
          1: text('Down to a level', 'Bis zu einer Ebene', 'Jusqu’à un niveau'),
          2: text('Only some', 'Einzelne', 'Certains'),
        }),
      },
      validationRules: { requiredCostCenter: true },
    },
    {
      name: 'counters',
      type: 'counterSelectsGroup',
      settings: {
        options: toOptions(language, FIGURES),
        counterSelects: [
          {
            name: 'main',
            required: true,
            label: text('Main counter', 'Wichtigster Zähler', 'Compteur principal')[language],
          },
          {
            name: 'second',
            required: true,
            label: text('Compare with', 'Verglichen mit', 'Comparé à')[language],
          },
          {
            name: 'others',
            isMultiple: true,
            maxCountersCount: 2,
            label: text('Other counters', 'Weitere Zähler', 'Autres compteurs')[language],
          },
        ],
      },
    },
  ],
  answer(answers) {
    const where = readRecord(answers.where);
    // The main counter goes first into the list of metrics, because the sentence above the table
    // ranks by the first one. Counters without an answer are left out there, since a metric needs
    // a column name.
    const { main, second, others } = readRecord(answers.counters);
    // `costCenterSelector` is one of the three values offered by the prompt. With 1, the chosen
    // level becomes a second row field, unless it is the cost center, which is the first one
    // already. With 2, the chosen cost centers become a filter. With 0, neither happens and the
    // tree is shown whole.
    const isLevel = where.costCenterSelector === '1' && where.costCenterLevel !== 'CostCenter';
    const names = where.costCenterSelector === '2' ? nameCostCenters(where.costCenters) : [];
    // Compared as text, so the record may contain either the boolean or the word "true".
    const isExcluded = String(where.costCenterIsExcluded) === 'true';
    // Excluding turns the finished filter around from "=" to "!=". If no cost centers are named,
    // `isAnyOf` returns no filter, so there is nothing to turn around and all of them are shown.
    return {
      selectors: [showTree(where.costCenterTree)],
      filters: isAnyOf('CostCenter', names).map((filter) =>
        isExcluded ? { ...filter, operator: { name: '!=' } } : filter,
      ),
      slice: {
        rows: [
          { uniqueName: 'CostCenter' },
          ...(isLevel ? [{ uniqueName: where.costCenterLevel ?? '' }] : []),
        ],
        columns: [MEASURES],
        measures: [main, second, ...readList(others)].flatMap((name) => (name ? sumOf(name) : [])),
      },
    };
  },
};

const workers: Question = {
  name: 'workers',
  title: text(
    'Who works for these cost centers?',
    'Wer arbeitet für diese Kostenstellen?',
    'Qui travaille pour ces centres de coûts ?',
  ),
  listPrompts: ({ language }) => [
    {
      name: 'costCenters',
      type: 'costCentersByTree',
      required: true,
      label: text('Cost centers', 'Kostenstellen', 'Centres de coûts')[language],
      settings: { options: listTrees() },
      validationRules: { required: true },
    },
  ],
  answer({ costCenters: ids }) {
    // The answer contains ids but not their tree, so this takes the first tree with at least one
    // of them. The index suits `showTree`, because `TREES` is the beginning of the same list. If
    // no tree matches, it is -1, and `showTree` sets each tree to "0".
    const tree = costCenterTrees.findIndex((each) =>
      each.costCenters.some(({ id }) => readList(ids).includes(String(id))),
    );
    // Cost centers are columns here and people are rows, so someone who works for several of them
    // has one row with the hours side by side.
    return {
      selectors: [showTree(String(tree))],
      filters: isAnyOf('CostCenter', nameCostCenters(ids)),
      slice: {
        rows: [{ uniqueName: 'Person' }],
        columns: [{ uniqueName: 'CostCenter' }, MEASURES],
        measures: [sumOf('Hours')],
      },
    };
  },
};

/** The employee groups of one type, as options. Teams have the names of their managers. */
const listManagers = (wanted: string) =>
  accountGroups
    .filter(({ type }) => type === wanted)
    .map(({ id, name }) => ({ value: `${wanted}-${id}`, label: name }));

/**
 * Expects ids as `listManagers` builds them, such as "MANAGED_TEAM-4". The type in front keeps
 * groups of different types apart if their numbers are equal. Only employees that `employeesOf`
 * returns for the session of this request are considered. Since the employees are filtered, rather
 * than the groups joined, somebody who belongs to two chosen groups is listed once.
 */
const findMembers = ({ service, request }: ReportRun, ids: readonly string[]) => {
  const groups = accountGroups.filter(({ type, id }) => ids.includes(`${type}-${id}`));
  return employeesOf(service, service.sessions.require(request))
    .filter((employee) => groups.some(({ isMember }) => isMember(employee)))
    .map(({ account_id }) => account_id);
};

const teams: Question = {
  name: 'teams',
  title: text(
    'How many hours do teams work?',
    'Wie viel arbeiten Teams?',
    'Combien travaillent les équipes ?',
  ),
  // The values of both levels start with the type of the group, so one answer can mix team leads
  // and group managers, and `findMembers` still tells them apart.
  listPrompts: ({ language }) => [
    {
      name: 'managers',
      type: 'managersByLevel',
      required: true,
      label: text('Managers', 'Führungskräfte', 'Responsables')[language],
      settings: {
        managersByLevel: [
          {
            value: 'MANAGED_TEAM',
            label: text('Team lead', 'Leitet ein Team', 'Dirige une équipe')[language],
            managers: listManagers('MANAGED_TEAM'),
          },
          {
            value: 'ACCOUNT_GROUP',
            label: text('Group manager', 'Betreut eine Gruppe', 'Suit un groupe')[language],
            managers: listManagers('ACCOUNT_GROUP'),
          },
        ],
      },
      validationRules: { required: true },
    },
    {
      name: 'depth',
      type: 'managerLevel',
      label: text('Level of detail', 'Bis zu', 'Jusqu’à')[language],
      settings: { options: toOptions(language, { Department: DEPARTMENT, Person: PERSON }) },
    },
  ],
  // The answer is a record with the chosen ids in a field that is also called `managers`, which is
  // why it is read in two steps. If the groups have no members, `toPeople` selects nobody instead
  // of everybody. Departments are the first row field in any case, so only the depth "Person" adds
  // a second one.
  answer: ({ managers, depth }, run) => ({
    selectors: [toPeople(findMembers(run, readList(readRecord(managers).managers)))],
    slice: {
      rows: [{ uniqueName: 'Department' }, ...(depth === 'Person' ? [{ uniqueName: depth }] : [])],
      columns: [{ uniqueName: 'DaySplit.Year' }, MEASURES],
      measures: [sumOf('Hours'), sumOf('Overtime')],
    },
  }),
};

/** Employees with up to this many years of service belong to the group "Up to ten years here". */
const NEWCOMERS = 10;

const group: Question = {
  name: 'group',
  title: text(
    'How much does a group cost?',
    'Wie viel kostet eine Gruppe?',
    'Combien coûte un groupe ?',
  ),
  // The user picks one of the options and answers only the prompt in its `uiConfig`. The names of
  // these inner prompts are the fields that `answer` reads from the record. The options' own
  // labels hold all languages until the `map` after the list picks one, whereas the inner labels
  // are already in the user's language.
  listPrompts: ({ language }) => [
    {
      name: 'group',
      type: 'oneOfParameters',
      required: true,
      label: text('People', 'Personen', 'Personnes')[language],
      settings: {
        options: [
          {
            id: 'team',
            label: text('A manager’s team', 'Team einer Führungskraft', 'Équipe d’un responsable'),
            uiConfig: [
              {
                name: 'manager',
                type: 'analyticsClusteringManager',
                required: true,
                label: text('Manager', 'Führungskraft', 'Responsable')[language],
                settings: { options: listManagers('MANAGED_TEAM') },
                validationRules: { required: true },
              } satisfies PromptRecord,
            ],
          },
          {
            id: 'department',
            label: text('A department', 'Eine Abteilung', 'Un service'),
            uiConfig: [
              {
                name: 'department',
                type: 'clusteringCC',
                required: true,
                label: DEPARTMENT[language],
                settings: {
                  options: departments.map(({ name }) => ({ value: name, label: name })),
                },
                validationRules: { required: true },
              } satisfies PromptRecord,
            ],
          },
          {
            id: 'type',
            label: text('By length of service', 'Nach Betriebszugehörigkeit', 'Selon l’ancienneté'),
            uiConfig: [
              {
                name: 'types',
                type: 'employeeType',
                required: true,
                label: text('Length of service', 'Betriebszugehörigkeit', 'Ancienneté')[language],
                settings: {
                  options: toOptions(language, {
                    new: text('Up to ten years here', 'Bis zu zehn Jahre hier', 'Jusqu’à dix ans'),
                    old: text('Longer', 'Länger', 'Plus longtemps'),
                  }),
                },
                validationRules: { required: true },
              } satisfies PromptRecord,
            ],
          },
        ].map(({ label, ...option }) => ({ ...option, label: label[language] })),
      },
    },
    {
      name: 'tree',
      type: 'costCenterTree',
      label: text('Group by', 'Aufgeteilt nach', 'Réparti par')[language],
      settings: { options: listTrees() },
    },
  ],
  answer({ group: chosen, tree }, run) {
    // Just the field of the chosen option is filled. A manager or a length of service becomes a
    // list of accounts, while a department needs no lookup and becomes a filter on its name.
    const { manager, department, types } = readRecord(chosen);
    // Costs in dollars and euros stay separate metrics, since a sum of both would mean nothing.
    // The one in dollars comes first and is therefore the one that the sentence above the table
    // uses.
    return {
      selectors: [
        showTree(tree),
        ...(manager ? [toPeople(findMembers(run, [manager]))] : []),
        ...(types ? [toPeople(findTypes(run, readList(types)))] : []),
      ],
      filters: isAnyOf('Department', department ? [department] : []),
      slice: {
        rows: [{ uniqueName: 'CostCenter' }, { uniqueName: 'Person' }],
        columns: [MEASURES],
        measures: [sumOf('Cost_USD'), sumOf('Cost_EUR')],
      },
    };
  },
};

/**
 * Compares dates as texts, which works because year, month and day stand in this order with fixed
 * lengths. The limit itself is included: somebody hired exactly ten years ago today is "new", and
 * somebody hired a day earlier is "old". With both types chosen, all employees match.
 */
function findTypes({ service, request, today }: ReportRun, types: readonly string[]) {
  const from = today.subtract({ years: NEWCOMERS }).toString();
  return employeesOf(service, service.sessions.require(request))
    .filter(({ hired_on }) => types.includes(hired_on >= from ? 'new' : 'old'))
    .map(({ account_id }) => account_id);
}

/**
 * Guided analysis offers the questions in this order. Their names have to differ, since
 * `answerQuestion` takes the first question with the name it is given.
 */
export const hoursQuestions = [overtime, figure, costCenters, workers, teams, group];
