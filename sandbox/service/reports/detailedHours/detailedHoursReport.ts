/*
 * Defines a report with a row for each person's workday and hands it to `createReport`. The
 * selectors chosen in a run act in two ways: people, period, cost centers and schedules decide
 * which rows remain, while the settings for hours decide how the columns show minutes, costs,
 * times and cost centers. Columns and rows are therefore both functions of the run. The views at
 * the end combine the same columns and selectors in other ways.
 */
import type { ReportSelector } from '../../../../ui/platform/services/reports/reportViewRecords';
import { createApprovals } from '../../approvals';
import { costCenterTrees } from '../../data/costCenters';
import { text } from '../../data/languages';
import type { ReportColumn, ReportRun } from '../engine/reportTypes';
import { createReport } from '../runReport';
import { createPeopleSelector, listPeople, PERSON_PAGE, readIds } from '../selectors/people';
import { createPeriodSelector, isInPeriod, LAST_MONTH, readPeriod } from '../selectors/periods';
import { createScheduleCheck, createSchedulesSelector } from '../selectors/schedules';
import { EXPLORED_HOURS, EXPLORED_VIEWS } from './exploredHours';
import { HOURS_CHARTS, MANY_CHARTS } from './hoursCharts';
import { HOURS_COLUMNS } from './hoursColumns';
import {
  createHoursSettings,
  isHoursTotalShown,
  readHoursSettings,
  STORED_HOURS_SETTINGS,
} from './hoursSettings';
import { listWorkedDays, type WorkedDay } from './workedDays';

/** A report of workdays, up to two years back. It opens with those of the last month. */
export const detailedHoursReport = createReport<WorkedDay>({
  title: text('Detailed hours', 'Stundendetails', 'Heures détaillées'),
  listSelectors: (run) => [
    createPeriodSelector(run),
    createSchedulesSelector(run),
    createPeopleSelector(run),
    createCostCentersSelector(run),
    createHoursSettings(run),
  ],
  standard: {
    selectors: [STORED_HOURS_SETTINGS, LAST_MONTH],
    orders: [{ field_name: 'Day', is_descending: true }],
    // Without both, the end of a wide row wouldn't say whose day it is.
    formats: ['Day', 'Person'].map((field_name, order) => ({
      field_name,
      format: { freeze: { side: 'LEFT', order } },
    })),
  },
  charts: { standard: HOURS_CHARTS },
  explorer: EXPLORED_HOURS,
  isTotalShown: isHoursTotalShown,
  // Lists the columns anew for a run, because their readers depend on its settings, its service
  // and its current day.
  listColumns: (run) => [
    ...listHoursColumns(run),
    {
      name: 'Approved',
      label: text('Approved', 'Genehmigt', 'Approuvé'),
      type: 'boolean',
      read: createApprovals(run.service, run.today).isApproved,
    },
    {
      name: 'Week',
      label: text('Week of', 'Woche vom', 'Semaine du'),
      type: 'date',
      // The days of a week share their Monday, so grouping by this column puts them together, as
      // the view by person and week does.
      read: ({ monday }) => monday,
      isExtra: true,
    },
  ],
  // Reads each selector once, before the filter, so that a row costs just a few lookups. A row has
  // to pass all the tests.
  listRows: (run) => {
    const people = new Set(listPeople(run).map(({ account_id }) => account_id));
    const period = readPeriod(run);
    // Undefined means that no lists are chosen and projects don't matter. An empty set is
    // different: it lets no row through. Days without a project are looked up as 0, so they
    // normally drop out once lists are chosen.
    const projects = readProjects(run);
    const isOfSchedule = createScheduleCheck(run);
    return listWorkedDays(run).filter(
      (worked) =>
        people.has(worked.account_id) &&
        isInPeriod(worked.date, period) &&
        (!projects || projects.has(worked.project_id ?? 0)) &&
        isOfSchedule(worked),
    );
  },
  // Person and date have to identify a row. Two rows for the same person and day would get the
  // same key.
  getKey: ({ account_id, date }) => `${account_id}-${date}`,
  describe: ({ person, date }, showDay) => `${person}, ${showDay(date)}`,
  views: [
    {
      name: 'By person and week',
      settings: {
        fields: ['Person', 'Week', 'Day', 'Department', 'Job', 'Hours', 'Overtime', 'Cost'],
        groups: [
          { level: 0, name: 'Person', field_names: ['Person'] },
          { level: 1, name: 'Week', field_names: ['Week'] },
        ],
        orders: [{ field_name: 'Day', is_descending: false }],
      },
    },
    {
      name: 'Last week',
      settings: {
        selectors: [
          STORED_HOURS_SETTINGS,
          { name: 'Period', parameters: { RangeType: '1', CalendarType: '3' } },
        ],
      },
    },
    {
      name: 'Many charts',
      settings: { selectors: [STORED_HOURS_SETTINGS], view_mode: 'DATA_CHARTS' },
      charts: MANY_CHARTS,
    },
    // These views show more than the last month, since their pivot tables compare months.
    ...EXPLORED_VIEWS.map((view) => ({
      ...view,
      settings: { selectors: [STORED_HOURS_SETTINGS], ...view.settings },
    })),
  ],
});

/**
 * Takes over the shared columns, but replaces the readers of `Hours` and `Cost` with those from
 * the run's settings. They are matched by name, so a column renamed in `HOURS_COLUMNS` would
 * quietly keep its own reader.
 */
const listHoursColumns = (run: ReportRun): ReportColumn<WorkedDay>[] => {
  const { describeCostCenter, readCost, readMinutes, readTime } = readHoursSettings(run);
  return [
    { name: 'Day', label: text('Day', 'Tag', 'Jour'), type: 'date', read: ({ date }) => date },
    {
      name: 'Person',
      label: text('Person', 'Person', 'Personne'),
      read: ({ person }) => person,
      buildCell: ({ account_id }, label) => ({
        type: 'link',
        properties: { label, 'spa-href': PERSON_PAGE + account_id },
      }),
    },
    ...HOURS_COLUMNS.map((column) => ({
      ...column,
      read: { Hours: readMinutes, Cost: readCost }[column.name] ?? column.read,
    })),
    { name: 'Job', label: text('Job', 'Tätigkeit', 'Poste'), read: ({ job }) => job },
    {
      name: 'CostCenter',
      label: text('Cost center', 'Kostenstelle', 'Centre de coûts'),
      read: describeCostCenter,
    },
    {
      name: 'Start',
      label: text('Start', 'Beginn', 'Début'),
      type: 'timeOfDay',
      // Goes through the settings' reader instead of returning the stored time, so that start and
      // end are treated alike.
      read: ({ start }) => readTime(start),
    },
    {
      name: 'End',
      label: text('End', 'Ende', 'Fin'),
      type: 'timeOfDay',
      read: ({ end }) => readTime(end),
    },
    {
      name: 'Department',
      label: text('Department', 'Abteilung', 'Service'),
      read: ({ department }) => department,
    },
  ];
};

/** The index of the tree of projects, the cost centers on which employees book their hours. */
const PROJECTS = 2;

/**
 * Offers just the tree of projects, whose index is the 2 in entries such as "CC2_1".
 */
const createCostCentersSelector = ({ language }: ReportRun): ReportSelector => ({
  name: 'CostCenters',
  type: 'CostCenters',
  is_visible: true,
  parameters: {},
  label: text('Cost centers', 'Kostenstellen', 'Centres de coûts')[language],
  options: {
    cost_center_trees: [{ index: PROJECTS, display_name: costCenterTrees[PROJECTS]?.name }],
    can_view: true,
    can_add: true,
    can_edit: true,
  },
});

/** The projects in the selected lists of cost centers. "CC2_1" stands for list 1 of tree 2. */
function readProjects({ service, chosen }: ReportRun) {
  // The part after the underscore is the key of the list: "CC2_1" is split into "CC2" and "1", and
  // list 1 is looked up. The number of the tree isn't used for this.
  const entries = [...readIds(chosen.CostCenters?.costCenters)];
  // Without this, an empty choice would become an empty set and hide all rows instead of showing
  // them all.
  if (!entries.length) return undefined;
  const lists = entries.map((entry) =>
    service.data.costCenterLists.get(Number(entry.split('_')[1])),
  );
  // Merges the lists, so a row needs a project from any one of them: lists with 5 and 6 and with 6
  // and 7 give 5, 6 and 7. A list that isn't found adds nothing.
  return new Set(lists.flatMap((list) => list?.costCenterIds ?? []));
}
