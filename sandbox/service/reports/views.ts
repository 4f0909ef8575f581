/*
 * Keeps the saved views of each report: it creates the first ones, finds the view to open, and
 * lets users create, change, share and delete views. The views of a report live in one array in
 * the service's data, and the functions here change that array and its objects in place. Reading
 * goes through getView, which sees only what the user may see, and changes then pass mayChange or
 * check before anything is stored. After a view is created or updated, settleSharing must run, so
 * that one default remains for the company.
 */
import { isDeepStrictEqual } from 'node:util';
import { SettingsAccessType } from '../../../ui/platform/services/reports/reportTypes';
import type {
  ReportAccessRights,
  ReportSaveRequest,
  ReportViewSettings,
  SavedReportSetting,
} from '../../../ui/platform/services/reports/reportViewRecords';
import { now } from '../clock';
import { nameOfEmployee } from '../data/employees';
import { type Text, text } from '../data/languages';
import { settingsOf } from '../data/users';
import { getEmployee, getSignedIn } from '../people';
import { notFound, refuse } from '../refusals';
import { describeSelection, getSelection, resolveSelection } from '../selections';
import type { OpenReport, ReportRun } from './engine/reportTypes';
import { SHEET_SETTINGS } from './files/ReportSheet';
import { nameView } from './nameView';
import type { StoredView } from './reportRecords';

/** Stands for an id in requests: the view that the user has made the default, or else the system view. */
const OWN_VIEW = -3;
/**
 * The id of the built-in standard view. mayChange refuses changes to it for everybody, so it is
 * still there when getView needs something to fall back on.
 */
export const REPORT_DEFAULT = -1;
/**
 * Built-in views of ordinary reports count up from here, and createView gives new views higher
 * ids.
 */
const FIRST_ID = 101;
/** The table's share of the height above charts, in percent. Charts below it are then whole in most windows. */
const TABLE_HEIGHT = 45;
export const PAGE_SIZES = [10, 20, 50, 100, 200, 500];

const { COMPANY_DEFAULT, SYSTEM, COMPANY, PUBLIC, PERSONAL } = SettingsAccessType;
const getAccount = ({ service, request }: ReportRun) => getSignedIn(service, request).account_id;
const getTime = () => now().toString({ smallestUnit: 'millisecond' });

/** The views of a report, created at the first request. */
function getViews(run: ReportRun, key: string, report: OpenReport) {
  const { reportViews } = run.service.data;
  // Views belong to a company and a report, so two companies never share them.
  const place = `${run.company_id} ${key}`;
  const views = reportViews.get(place) ?? createViews(report, run);
  reportViews.set(place, views);
  // Returns the stored array and not a copy. createView and deleteView rely on this when they push
  // and splice.
  return views;
}

function createViews(report: OpenReport, run: ReportRun): StoredView[] {
  const columns = report.listColumns(run);
  // Leaves out extra columns and repeated names, so that a field stands in a view once.
  const fields = [...new Set(columns.filter(({ isExtra }) => !isExtra).map(({ name }) => name))];
  // Columns with controls, such as checkboxes, can't serve to sort by. If no other column exists,
  // the name is empty.
  const [first = ''] = columns.filter(({ control }) => !control).map(({ name }) => name);
  const { selectors = [], formats = [] } = report.standard ?? {};
  // Settings are layered: STANDARD, then the report's fields, selectors and formats, then those of
  // the view. A later layer replaces a value as a whole, so "Long pages" swaps the entire page
  // object.
  const create = (
    id: number,
    name: string,
    type: SettingsAccessType,
    settings: Partial<ReportViewSettings> = {},
    further: Partial<StoredView> = {},
  ): StoredView => ({
    id,
    name,
    access: { type },
    locked: false,
    report_height: TABLE_HEIGHT,
    defaultOf: [],
    created: now()
      .subtract({ hours: 24 * (id + 2) })
      .toString({ smallestUnit: 'second' }),
    modified: now().subtract({ hours: id }).toString({ smallestUnit: 'second' }),
    settings: { ...STANDARD, fields, selectors, formats, ...settings },
    ...further,
  });
  // Lookups get only the views they define, with their own ids. The first becomes the company's
  // default, and there is no view with the id REPORT_DEFAULT.
  if (report.isLookup) {
    return (report.views ?? []).map(({ id = 0, name, settings }, index) =>
      create(id, name, index ? SYSTEM : COMPANY_DEFAULT, settings),
    );
  }
  const order = [{ field_name: first, is_descending: true }];
  const { customColumns = {} } = report;
  // The report's own views start at 111, which leaves 102 to 104 for the built-in ones below.
  const own = (report.views ?? []).map(({ name, settings }, index) =>
    create(FIRST_ID + 10 + index, name, SYSTEM, settings),
  );
  // Custom columns appear in the standard view alone, each with its format. The other views keep
  // to the fields of the report.
  return [
    create(REPORT_DEFAULT, 'Standard', COMPANY_DEFAULT, {
      ...report.standard,
      fields: [...fields, ...Object.keys(customColumns)],
      formats: [
        ...formats,
        ...Object.entries(customColumns).map(([name, format]) => ({ field_name: name, format })),
      ],
    }),
    create(FIRST_ID, 'Long pages', SYSTEM, { page: { number: 0, size: 500 } }),
    ...own,
    create(FIRST_ID + 1, 'As audited', COMPANY, { orders: order }, { locked: true }),
    create(
      FIRST_ID + 2,
      'On demand',
      PUBLIC,
      { run_immediately: false },
      { account_id: 1002, description: 'Runs when somebody presses the button' },
    ),
    create(
      FIRST_ID + 3,
      'From last year',
      PERSONAL,
      // This view contains a column that is no longer part of the report.
      { fields: ['FormerNumber', ...fields] },
      { account_id: 1001 },
    ),
  ];
}

/**
 * The nested objects and lists are shared by all views made from this, so settings must be
 * replaced and never changed in place.
 */
const STANDARD = {
  filters: [],
  formats: [],
  orders: [],
  groups: [],
  parameters: {},
  page: { number: 0, size: 50 },
  view_mode: 'DATA' as const,
  run_immediately: true,
  custom_filter: { enabled: false },
  extra_settings: { ...SHEET_SETTINGS },
  filter_collapsed: true,
  show_actions_menu: true,
};

export const listViews = (run: ReportRun, key: string, report: OpenReport) =>
  getViews(run, key, report).filter((view) => isVisible(run, view));

/** The views that the user has saved, newest first. */
export const listOwnViews = (run: ReportRun, key: string, report: OpenReport) =>
  getViews(run, key, report)
    .filter(({ account_id }) => account_id === getAccount(run))
    .reverse();

/** Whether the user can see a view: their own, or one that is shared with them. */
function isVisible(run: ReportRun, { access, account_id }: StoredView) {
  // Ownership is checked first, so users see their own view however it is shared.
  const account = getAccount(run);
  if (account_id === account) return true;
  // Views of the system and the company are visible to everybody, and personal ones only to their
  // owner. What remains below are public views.
  if (access.type !== PUBLIC) return access.type !== PERSONAL;
  const { employee_selector } = access;
  // A public view without a selection of employees is open to all.
  if (!employee_selector) return true;
  const { service, request } = run;
  // The selection is resolved at each call, so a change in who belongs to it takes effect at once.
  const selection = getSelection(service, employee_selector.id);
  return resolveSelection(service, service.sessions.require(request), selection).some(
    (person) => person.account_id === account,
  );
}

export function getView(run: ReportRun, key: string, report: OpenReport, id: unknown) {
  // The search covers visible views only. A view that is hidden from the user is therefore
  // reported as not found, like one that doesn't exist.
  const views = listViews(run, key, report);
  // A missing id, 0 and text that is no number all count as a request for the user's own view,
  // just like -3.
  const isOwn = Number(id) === OWN_VIEW || !Number(id);
  // For the user's own view the order is: the one they marked, the company's default, then the
  // standard view. If a marked view is no longer shared with the user, it is not in the list and
  // the next one opens. Any other id has to match as a number, so '103' finds 103.
  const view =
    (isOwn &&
      (views.find(({ defaultOf }) => defaultOf.includes(getAccount(run))) ??
        views.find(({ access }) => access.type === COMPANY_DEFAULT))) ||
    views.find((candidate) => candidate.id === (isOwn ? REPORT_DEFAULT : Number(id))) ||
    // Lookups have few views. For an unknown id, they open the first one.
    (report.isLookup && views[0]);
  if (!view) throw notFound(`The view ${id}`);
  return view;
}

/** Finds a view to change its emails and deliveries, which only its owner may do. */
export function getOwnView(run: ReportRun, key: string, report: OpenReport, id: unknown) {
  const view = getView(run, key, report, id);
  // Views without an owner, such as the built-in company views, are refused too, even for
  // administrators.
  if (view.account_id !== getAccount(run)) throw refuse(TEXTS.notYours[run.language]);
  return view;
}

/** Makes a view the user's only default view of the report, or removes that mark. */
export function markDefault(
  run: ReportRun,
  key: string,
  report: OpenReport,
  id: unknown,
  isDefault: boolean,
) {
  const account = getAccount(run);
  // Found before any mark is removed, so an unknown id leaves the earlier default as it was.
  const chosen = getView(run, key, report, id);
  // Setting a default clears the user's mark on all views, including those hidden from them now,
  // or an old mark could come back later. Removing one touches just the chosen view.
  for (const view of isDefault ? getViews(run, key, report) : [chosen]) {
    view.defaultOf = view.defaultOf.filter((other) => other !== account);
  }
  // The loop has already taken the account out, so it can't be listed twice.
  if (isDefault) chosen.defaultOf.push(account);
}

/** The fields of a view that clients send. */
type Sent = Partial<ReportSaveRequest> & { name: string };

export function createView(run: ReportRun, key: string, report: OpenReport, sent: Sent) {
  // The original's id only tells where to copy settings from and is not stored with the view.
  const { original_settings_id, ...body } = sent;
  check(run, body);
  const views = getViews(run, key, report);
  // What the client sent comes first, so the id, owner and marks set below win over it. The id is
  // one above the highest: 105 if the last is 104, and 102 for a lookup whose ids are all below
  // 101. After the newest view is deleted, its id can be given again. Without settings of its own,
  // the view takes over those of the original, or of the view that opens by default.
  const view: StoredView = {
    ...body,
    id: Math.max(FIRST_ID, ...views.map(({ id }) => id)) + 1,
    settings: body.settings ?? getView(run, key, report, original_settings_id).settings,
    access: { type: PERSONAL, ...body.access },
    account_id: getAccount(run),
    defaultOf: [],
    created: getTime(),
    modified: getTime(),
  };
  views.push(view);
  // Runs after the push. If the new view is the company's default, the former one loses that
  // place.
  settleSharing(view, views);
  return view;
}

export function updateView(
  run: ReportRun,
  key: string,
  report: OpenReport,
  id: unknown,
  sent: Sent,
) {
  const { original_settings_id: _, ...body } = sent;
  const view = getView(run, key, report, id);
  if (!mayChange(run, view)) throw refuse(TEXTS.notYours[run.language]);
  // Compares by content, because the client sends a new object. Settings that were left out count
  // as unchanged.
  const isSame = !body.settings || isDeepStrictEqual(body.settings, view.settings);
  // A locked view can still be renamed or shared differently. New settings are accepted only if
  // the same request unlocks it.
  if (view.locked && body.locked !== false && !isSame) throw refuse(TEXTS.locked[run.language]);
  // A request without a name keeps the old one, while an empty name is refused.
  check(run, { ...body, name: body.name ?? view.name });
  const { id: viewId, account_id, defaultOf, emailSchedules, created } = view;
  const { deliver_with_payroll } = view;
  // Applied after the client's fields, so that an update can't change the id, owner, default
  // marks, schedules of emails, payroll delivery or time of creation.
  const kept = { id: viewId, account_id, defaultOf, emailSchedules, deliver_with_payroll, created };
  // A client that sends the translated name back has not renamed the view.
  const isNamed = body.name && body.name !== nameView(view, run.language);
  // Changes the stored object itself, which the array already holds. Fields that the client left
  // out stay as they are.
  Object.assign(view, body, {
    ...kept,
    name: isNamed ? body.name : view.name,
    modified: getTime(),
  });
  // Has to follow the assignment, since it looks at the new access.
  settleSharing(view, getViews(run, key, report));
  return view;
}

/**
 * Keeps a single default view for the company. Disables schedules of a view that is shared now, since
 * other users couldn't manage them.
 */
function settleSharing(view: StoredView, views: readonly StoredView[]) {
  const { type } = view.access;
  if (type === COMPANY_DEFAULT) {
    for (const other of views) {
      if (other !== view && other.access.type === COMPANY_DEFAULT) {
        // The standard view returns to the system, while other views stay with the company.
        // Example: if view 105 becomes the default, the view -1 turns from COMPANY_DEFAULT into
        // SYSTEM.
        other.access = { ...other.access, type: other.id === REPORT_DEFAULT ? SYSTEM : COMPANY };
      }
    }
  }
  if (type !== PERSONAL && view.schedule) view.schedule = { ...view.schedule, enabled: false };
  // Delivery with payroll stops only for views of the company. A public view still has its owner
  // and keeps it.
  if ((type === COMPANY || type === COMPANY_DEFAULT) && view.deliver_with_payroll) {
    view.deliver_with_payroll = { ...view.deliver_with_payroll, enabled: false };
  }
}

export function deleteView(run: ReportRun, key: string, report: OpenReport, id: unknown) {
  const view = getView(run, key, report, id);
  if (!mayChange(run, view)) throw refuse(TEXTS.notYours[run.language]);
  // A locked view has to be unlocked by an update first, whoever owns it.
  if (view.locked) throw refuse(TEXTS.lockedAgainstDeletion[run.language]);
  const views = getViews(run, key, report);
  // The view comes from this same array, so indexOf finds it. If it was somebody's default,
  // getView falls back to the company's.
  views.splice(views.indexOf(view), 1);
}

function check(run: ReportRun, { name, access }: Sent) {
  if (!name?.trim()) throw refuse(TEXTS.noName[run.language]);
  // Access that isn't sent counts as personal, which everybody may use.
  const type = access?.type ?? PERSONAL;
  const isForAll = type === COMPANY || type === COMPANY_DEFAULT;
  // SYSTEM is in none of these cases, so nobody can create or turn a view into one of the system,
  // not even administrators.
  const isAllowed = type === PERSONAL || type === PUBLIC || (isForAll && isAdministrator(run));
  if (!isAllowed) throw refuse(TEXTS.notForAll[run.language]);
}

export const isAdministrator = ({ service, request }: ReportRun) =>
  settingsOf(getSignedIn(service, request)).isAdministrator;

/** Whether the user may change a view: users change their own, administrators the company's. */
export function mayChange(run: ReportRun, { id, access, account_id }: StoredView) {
  if (id === REPORT_DEFAULT) return false;
  // This comes before the question of ownership: somebody who made a view of the company but isn't
  // an administrator can't change it.
  if (access.type === COMPANY || access.type === COMPANY_DEFAULT) return isAdministrator(run);
  // System views have no owner, so the comparison fails for them and they stay as they are.
  return account_id === getAccount(run);
}

export function describeView(run: ReportRun, key: string, view: StoredView): SavedReportSetting {
  const { id, description, type, access, locked, created, modified } = view;
  const { account_id, defaultOf } = view;
  // The key is encoded, as it could contain characters that would break the path.
  const path = `/ui/reports/${encodeURIComponent(key)}/settings/${id}`;
  // The owner is left out for built-in views without an account. The links tell clients what the
  // user may do: none without the right to change the view, and no delete link while it is locked.
  return {
    id,
    name: nameView(view, run.language),
    description,
    type,
    access,
    locked,
    created,
    modified,
    default: defaultOf.includes(getAccount(run)),
    ...(account_id !== undefined && {
      owner: { account_id, display_name: nameOfEmployee(getEmployee(run.service, account_id)) },
    }),
    _links: mayChange(run, view) ? { edit: path, ...(!locked && { delete: path }) } : {},
  };
}

/** Tells clients with whom a view is shared, and whether the user may edit views of the company. */
export function describeSharing(run: ReportRun, { access }: StoredView): ReportAccessRights {
  const { service, request } = run;
  const { employee_selector: chosen } = access;
  // The stored access holds the id of a selection. Its description is added at each call, so
  // clients see the selection as it is now, from the session of the user who asks.
  return {
    ...access,
    edit_company_settings: isAdministrator(run),
    show_employee_filter: true,
    ...(chosen && {
      employee_selector: {
        ...chosen,
        ...describeSelection(
          service,
          service.sessions.require(request),
          getSelection(service, chosen.id),
        ),
      },
    }),
  };
}

/**
 * Messages for refusals, picked by the language of the run when they are thrown.
 */
const TEXTS = {
  noName: text(
    'Give the view a name.',
    'Geben Sie der Ansicht einen Namen.',
    'Donnez un nom à la vue.',
  ),
  locked: text(
    'This view is locked. Save yours under another name.',
    'Diese Ansicht ist gesperrt. Speichern Sie Ihre unter einem anderen Namen.',
    'Cette vue est verrouillée. Enregistrez la vôtre sous un autre nom.',
  ),
  lockedAgainstDeletion: text(
    'This view is locked. Unlock it before you delete it.',
    'Diese Ansicht ist gesperrt. Entsperren Sie sie, bevor Sie sie löschen.',
    'Cette vue est verrouillée. Déverrouillez-la avant de la supprimer.',
  ),
  notForAll: text(
    'Only administrators make views for the whole company.',
    'Nur Administratoren legen Ansichten für die ganze Firma an.',
    'Seuls les administrateurs créent des vues pour toute l’entreprise.',
  ),
  notYours: text(
    'Only its owner can change this view.',
    'Nur wem die Ansicht gehört, kann sie ändern.',
    'Seul son propriétaire peut modifier cette vue.',
  ),
} satisfies Record<string, Text>;
