import type { ReportSelector } from '../../../../ui/platform/services/reports/reportViewRecords';
import { costCenterTrees } from '../../data/costCenters';
import { nameOfEmployee } from '../../data/employees';
import { text } from '../../data/languages';
import { startOfWeek } from '../../data/timeOff';
import type { Workday } from '../../data/workdays';
import { getUsualProject, getUsualStart } from '../../timesheet';
import type { ReportColumn, ReportRun } from '../engine/reportTypes';
import { createReport } from '../engine/runReport';
import {
  createPeopleSelector,
  getCurrency,
  listPeople,
  PERSON_PAGE,
  readIds,
} from '../selectors/people';
import { createPeriodSelector, isInPeriod, readPeriod } from '../selectors/periods';
import { getCost, getOvertime, listCompanyWorkdays } from './workedHours';

/** Each workday of two years. */
export const detailedHoursReport = createReport<Workday>({
  title: text('Detailed hours', 'Stunden im Einzelnen', 'Heures détaillées'),
  listSelectors: (run) => [
    createPeriodSelector(run),
    createPeopleSelector(run),
    createCostCentersSelector(run),
  ],
  listColumns: (run) => {
    const names = new Map(
      listPeople(run).map((person) => [person.account_id, nameOfEmployee(person)]),
    );
    return [
      { name: 'Day', label: text('Day', 'Tag', 'Jour'), type: 'date', read: ({ date }) => date },
      {
        ...{ name: 'Person', label: text('Person', 'Person', 'Personne') },
        read: ({ account_id }) => names.get(account_id),
        draw: ({ account_id }, label) => ({
          type: 'link',
          properties: { label, 'spa-href': PERSON_PAGE + account_id },
        }),
      },
      ...PLAIN_COLUMNS,
      { ...APPROVED, read: createApprovalCheck(run) },
    ];
  },
  listRows: (run) => {
    const people = new Set(listPeople(run).map(({ account_id }) => account_id));
    const period = readPeriod(run);
    const isWanted = createCostCenterCheck(run);
    return listCompanyWorkdays(run).filter(
      (workday) =>
        people.has(workday.account_id) && isInPeriod(workday.date, period) && isWanted(workday),
    );
  },
  getKey: ({ account_id, date }) => `${account_id}-${date}`,
  describe: ({ date }) => date,
  views: [
    {
      name: 'By person and week',
      settings: {
        fields: ['Person', 'Week', 'Day', 'Department', 'Job', 'Hours', 'Overtime', 'Cost'],
        groups: [
          { level: 0, name: 'Person', label: 'Person', field_names: ['Person'] },
          { level: 1, name: 'Week', label: 'Week', field_names: ['Week'] },
        ],
        orders: [{ field_name: 'Day', is_descending: false }],
      },
    },
    {
      name: 'Last week',
      settings: {
        selectors: [{ name: 'Period', parameters: { RangeType: '1', CalendarType: '3' } }],
      },
    },
  ],
});

const getEnd = (workday: Workday) =>
  getUsualStart(workday, workday.day) + workday.minutes + BREAK_MINUTES;
const BREAK_MINUTES = 30;

const PLAIN_COLUMNS: ReportColumn<Workday>[] = [
  {
    ...{ name: 'Department', label: text('Department', 'Abteilung', 'Service') },
    read: ({ department }) => department?.display_name,
  },
  { name: 'Job', label: text('Job', 'Tätigkeit', 'Poste'), read: ({ job }) => job.display_name },
  {
    ...{ name: 'CostCenter', label: text('Cost center', 'Kostenstelle', 'Centre de coûts') },
    read: (workday) => getUsualProject(workday, workday.day)?.display_name,
  },
  {
    ...{ name: 'Start', label: text('Start', 'Beginn', 'Début'), type: 'timeOfDay' },
    read: (workday) => getUsualStart(workday, workday.day),
  },
  {
    ...{ name: 'End', label: text('End', 'Ende', 'Fin'), type: 'timeOfDay' },
    read: getEnd,
  },
  {
    ...{ name: 'Hours', label: text('Hours', 'Stunden', 'Heures'), type: 'time(ms)' },
    ...{ read: ({ minutes }) => minutes, isSummed: true },
  },
  {
    ...{ name: 'Overtime', label: text('Overtime', 'Überstunden', 'Heures sup.') },
    ...{ type: 'time(ms)', read: getOvertime, isSummed: true },
  },
  {
    ...{ name: 'Cost', label: text('Cost', 'Kosten', 'Coût'), type: 'zmoney' },
    ...{ read: getCost, getCurrency, isSummed: true },
  },
  {
    ...{ name: 'Week', label: text('Week of', 'Woche vom', 'Semaine du'), type: 'date' },
    ...{ read: ({ day }) => day.monday, isExtra: true },
  },
];

const APPROVED = {
  ...{ name: 'Approved', label: text('Approved', 'Genehmigt', 'Approuvé') },
  type: 'boolean',
} as const;

/** Managers approve the hours of the last four weeks. Older ones have been. */
function createApprovalCheck({ service, today }: ReportRun) {
  const from = startOfWeek(today).subtract({ weeks: 4 }).toString();
  const { approvedHours } = service.data;
  return ({ date, account_id, job }: Workday) =>
    date < from || approvedHours.has(`${from} ${account_id} ${job.id}`);
}

/** People book on projects. */
const PROJECTS = 2;

const createCostCentersSelector = ({ language }: ReportRun): ReportSelector => ({
  ...{ name: 'CostCenters', type: 'CostCenters', is_visible: true, parameters: {} },
  label: text('Cost centers', 'Kostenstellen', 'Centres de coûts')[language],
  options: {
    cost_center_trees: [{ index: PROJECTS, display_name: costCenterTrees[PROJECTS]?.name }],
    ...{ can_view: true, can_add: true, can_edit: true },
  },
});

/** Lists of cost centers come as "CC2_1": the tree and the list. */
function createCostCenterCheck({ service, chosen }: ReportRun) {
  const lists = [...readIds(chosen.CostCenters?.costCenters)].flatMap(
    (entry) => service.data.costCenterLists.get(Number(entry.split('_')[1])) ?? [],
  );
  if (!lists.length) return () => true;
  const ids = new Set(lists.flatMap(({ costCenterIds }) => costCenterIds));
  return (workday: Workday) => ids.has(getUsualProject(workday, workday.day)?.id ?? 0);
}
