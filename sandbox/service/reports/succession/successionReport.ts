/*
 * Builds the report of candidates for other roles, with one row for each plan. The people whom the
 * run selects are narrowed to candidates, brought into the short form that listPlans takes, and
 * expanded into their plans. The chart selectors start from the same candidates, so the table and
 * the charts cover the same people. The facts about charts come from SUCCESSION_CHARTS and are
 * completed here with the selectors and readRatings.
 */
import type { ReportSelector } from '../../../../ui/platform/services/reports/reportViewRecords';
import { nameOfEmployee } from '../../data/employees';
import { type Text, text } from '../../data/languages';
import type { ReportColumn, ReportRun } from '../engine/reportTypes';
import { createReport } from '../runReport';
import { createPeopleSelector, listPeople, PERSON_PAGE } from '../selectors/people';
import {
  type Candidate,
  getProfile,
  isAboutDays,
  isCandidate,
  listPlans,
  type Plan,
  PROFILES,
  RATED,
  RATINGS,
} from './plans';
import { readRatings } from './ratingRows';
import { SUCCESSION_CHARTS } from './successionCharts';

const listCandidates = (run: ReportRun) =>
  listPeople(run).filter(({ account_id }) => isCandidate(account_id));

const toCandidate = (person: ReturnType<typeof listPeople>[number]): Candidate => ({
  account_id: person.account_id,
  person: nameOfEmployee(person),
  profile: getProfile(person.account_id),
});

/** A report of candidates for other roles, with their latest plans or those of the requested days. */
export const successionReport = createReport<Plan>({
  title: text('Succession', 'Nachfolge', 'Succession'),
  listSelectors: (run) => [createPeopleSelector(run)],
  listColumns: ({ language }) => [
    {
      name: 'EmplFullName',
      label: text('Employee', 'Person', 'Personne'),
      read: ({ person }) => person,
      buildCell: ({ account_id }, label) => ({
        type: 'link',
        properties: { label, 'spa-href': PERSON_PAGE + account_id },
      }),
    },
    ...Object.entries(RATED).map(
      ([name, label]): ReportColumn<Plan> => ({
        name,
        label,
        // A missing rating counts as index 0 and so shows the first entry of RATINGS. A number
        // beyond the end of the list gives undefined.
        read: ({ ratings }) => RATINGS[ratings[name] ?? 0]?.[language],
      }),
    ),
    {
      name: 'EmplSuccessionProfile',
      label: text('Profile', 'Profil', 'Profil'),
      read: ({ profile }) => profile,
    },
    {
      name: 'Created',
      label: text('Rated on', 'Stand', 'Évalué le'),
      type: 'date',
      read: ({ created }) => created,
    },
  ],
  // Unless days are requested, slice(0, 1) keeps one plan for each person, so listPlans has to
  // return the latest first. Otherwise slice(0, undefined) keeps them all.
  listRows: (run, asked = {}) =>
    listCandidates(run).flatMap((person) =>
      listPlans(run, toCandidate(person)).slice(0, isAboutDays(asked) ? undefined : 1),
    ),
  // One person can have several rows, so the key is the plan's id and not the account.
  getKey: ({ id }) => id,
  describe: ({ person }) => person,
  charts: { ...SUCCESSION_CHARTS, listSelectors: createChartSelectors, readRatings },
});

/** Selectors for charts: the succession profile, and the candidates whom the chart shows. */
function createChartSelectors(run: ReportRun): ReportSelector[] {
  const people = listCandidates(run).map(toCandidate);
  const create = (name: string, label: Text, options: object): ReportSelector => ({
    name,
    type: name,
    label: label[run.language],
    is_visible: true,
    parameters: {},
    options: { ...options },
  });
  // The names SuccessionProfile and ChartAccountList must stay equal to those in the selectors of
  // the standard charts. An employee whose profile is not in PROFILES appears under no profile
  // here.
  return [
    create('SuccessionProfile', text('Profile', 'Profil', 'Profil'), {
      succession_profiles: PROFILES.map((name) => ({ id: name, display_name: name })),
    }),
    create('EmployeeSuccessionProfile', text('Employees', 'Personen', 'Personnes'), {
      succession_profiles: PROFILES.map((id) => ({
        id,
        employees: people
          .filter(({ profile }) => profile === id)
          .map(({ account_id, person }) => ({ id: String(account_id), full_name: person })),
      })),
    }),
    create('ChartAccountList', text('Employees', 'Personen', 'Personnes'), {}),
  ];
}
