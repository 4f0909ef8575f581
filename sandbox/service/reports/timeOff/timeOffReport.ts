/*
 * Builds two reports of time off from one description: a general one, and one for a page of its
 * own that opens with the pending requests. Both list the requests of the selected people and
 * filter them by period, kind and status. The description is a function, so that the second report
 * can pass in another way to draw the status. It runs while the module loads, but its callbacks
 * run later, which is why they can use constants declared further down.
 */
import type { ReportSelector } from '../../../../ui/platform/services/reports/reportViewRecords';
import { type Employee, nameOfEmployee } from '../../data/employees';
import { text } from '../../data/languages';
import { type TimeOffRequest, timeOffKinds } from '../../data/timeOff';
import { getSignedIn } from '../../people';
import { getTimeOffRequests, toRequestKey } from '../../timeOff';
import type { OpenReport, Report, ReportColumn, ReportRun } from '../engine/reportTypes';
import { createReport } from '../runReport';
import { createSwitchedOn, createSwitches, isSwitchedOn } from '../selectors/options';
import { listPeople, PERSON_PAGE, readIds } from '../selectors/people';
import { createPeriodSelector, readPeriod, THIS_WEEK } from '../selectors/periods';

/**
 * A person with three requests fills three rows, each with the same person.
 */
interface Row {
  person: Employee;
  request: TimeOffRequest;
}

/**
 * Ties together the switch, the check in listRows and the view that turns the switch on. The views
 * read it as soon as describeTimeOff is called, so it must be declared above the first call.
 */
const PENDING = 'OnlyPending';

/** A report of requests for time off. Users can select the pending requests of other employees. */
const describeTimeOff = (buildStatus?: ReportColumn<Row>['buildCell']): Report<Row> => ({
  title: text('Time off', 'Abwesenheiten', 'Absences'),
  isPinnedFreely: true,
  listSelectors: (run) => [
    createPeriodSelector(run),
    createKindsSelector(run),
    createSwitches(run, { [PENDING]: ONLY_PENDING }),
  ],
  // The web request is renamed to asking, because the cells below use the name request for a
  // request for time off.
  listColumns: ({ language, service, request: asking }) => [
    {
      name: 'Selection',
      label: '',
      control: true,
      // The same key as in getKey, so a ticked box identifies its row.
      read: ({ request }) => toRequestKey(request),
      // The box is disabled for requests that are no longer pending and for the user's own. The
      // user is recognized by object identity, so listPeople and getSignedIn must hand out the
      // same employee object.
      buildCell: ({ person, request }, value) => ({
        type: 'checkbox',
        properties: {
          value,
          name: nameOfEmployee(person),
          ...((request.status !== 'PENDING' || person === getSignedIn(service, asking)) && {
            disabled: true,
          }),
        },
      }),
    },
    {
      name: 'Person',
      label: text('Person', 'Person', 'Personne'),
      read: ({ person }) => nameOfEmployee(person),
      buildCell: ({ person }, label) => ({
        type: 'link',
        properties: { label, 'spa-href': PERSON_PAGE + person.account_id },
      }),
    },
    {
      name: 'From',
      label: text('From', 'Von', 'Du'),
      type: 'date',
      read: ({ request }) => request.from,
    },
    {
      name: 'To',
      label: text('To', 'Bis', 'Au'),
      type: 'date',
      read: ({ request }) => request.to,
    },
    {
      name: 'Kind',
      label: text('Type', 'Art', 'Type'),
      read: ({ request }) => timeOffKinds[request.kind].label[language],
    },
    {
      name: 'Days',
      label: text('Days', 'Tage', 'Jours'),
      type: 'double',
      read: ({ request }) => request.days,
      isSummed: true,
    },
    {
      name: 'Status',
      label: text('Status', 'Status', 'Statut'),
      read: ({ request }) => STATUS[request.status][language],
      // Offers every status as a choice, even one that no row has at the moment.
      listMembers: (used) => Object.values(STATUS).map((status) => status[used]),
      buildCell: buildStatus,
    },
  ],
  listRows: (run) => {
    const { from, to } = readPeriod(run);
    // An empty set means that no kind was chosen, and then the filter below lets all kinds
    // through.
    const kinds = readIds(run.chosen.Kinds?.timeoffs);
    // A request counts if it overlaps the period, even by one day. For a period from the 4th to
    // the 10th, a request from the 1st to the 4th stays, since it starts before the 10th and ends
    // no earlier than the 4th. One that ends on the 3rd is dropped.
    return listPeople(run)
      .flatMap((person) =>
        getTimeOffRequests(run.service, person, run.today).map((request) => ({ person, request })),
      )
      .filter(
        ({ request }) =>
          (request.status === 'PENDING' || !isSwitchedOn(run, PENDING)) &&
          request.from <= to &&
          request.to >= from &&
          (!kinds.size || kinds.has(KIND_IDS[request.kind])),
      );
  },
  getKey: ({ request }) => toRequestKey(request),
  describe: ({ person, request }, showDay) => `${nameOfEmployee(person)}, ${showDay(request.from)}`,
  charts: {
    standard: [
      {
        title: text('Days by type', 'Tage nach Art', 'Jours par type'),
        chart_type: 'PIE',
        categories: [['Kind', 'NONE']],
        metrics: [['Days', 'SUM']],
        show_category_labels: true,
      },
    ],
  },
  explorer: {
    label: text(
      'Time off by type, year and more',
      'Abwesenheiten nach Art, Jahr und mehr',
      'Absences par type, année et plus encore',
    ),
    table: {
      slice: {
        rows: [{ uniqueName: 'Kind' }, { uniqueName: 'Status' }],
        columns: [{ uniqueName: 'FromSplit.Year' }, { uniqueName: '[Measures]' }],
        measures: [
          { uniqueName: 'Days', aggregation: 'sum' },
          { uniqueName: 'Person', aggregation: 'distinctcount' },
        ],
      },
    },
  },
  views: [
    {
      name: 'To be approved',
      settings: {
        selectors: [createSwitchedOn(PENDING)],
        orders: [{ field_name: 'From', is_descending: false }],
      },
    },
    {
      name: 'Away this week',
      settings: {
        // Without the column "Selection", as this view is for looking, not for approving.
        fields: ['Person', 'From', 'To', 'Kind', 'Days', 'Status'],
        selectors: [THIS_WEEK],
        orders: [{ field_name: 'From', is_descending: false }],
      },
    },
  ],
});

/**
 * Must be created before timeOffRequestsReport, which takes the settings of the first view here as
 * its standard. Another view put in first place would change what that page opens with.
 */
export const timeOffReport = createReport(describeTimeOff());

/** The report of pending requests for a page of its own. The status is shown as employees see it. */
export const timeOffRequestsReport: OpenReport = {
  ...createReport(
    describeTimeOff(({ request: { status } }, label) => ({
      type: 'request-external-status',
      properties: { status, label },
    })),
  ),
  standard: timeOffReport.views?.[0]?.settings,
};

const ONLY_PENDING = text('Pending only', 'Nur offene', 'En attente seulement');

/**
 * The keys are the status values of the requests. A new status needs an entry here, or reading its
 * cell fails.
 */
const STATUS = {
  PENDING: text('Pending', 'Offen', 'En attente'),
  APPROVED: text('Approved', 'Genehmigt', 'Approuvé'),
  WITHDRAWN: text('Withdrawn', 'Zurückgezogen', 'Retiré'),
};

/** The numbers of the kinds of time off in the company's list. */
const KIND_IDS = { VACATION: '1', CARE_LEAVE: '2' };

/**
 * The name Kinds is the key under which listRows finds the choice in run.chosen. The ids it gets
 * there are compared with KIND_IDS.
 */
const createKindsSelector = ({ language }: ReportRun): ReportSelector => ({
  name: 'Kinds',
  type: 'TimeOffs',
  is_visible: true,
  parameters: {},
  label: text('Types', 'Arten', 'Types')[language],
  options: { name: 'TimeOffs' },
});
