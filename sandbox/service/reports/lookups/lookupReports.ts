/*
 * Turns a report key from a client into a runnable lookup: a table of records to choose from, with
 * a search box and two page sizes. `findLookupReport` parses the key and picks a definition from
 * the selection reports, the reports written out here, or a generic one built around a named list.
 * `openLookup` then wraps that definition for the report engine through `createReport`. When the
 * engine asks for rows, the definition's `listRows` builds them from the service's data and
 * `searchRows` keeps those that match the typed words. Columns and cells are tied together by
 * column name, so a cell without a matching column is not displayed.
 */
import { getEmployer, listCompaniesFor } from '../../data/companies';
import { listConditionTypes } from '../../data/conditionTypes';
import { listNodes, nestCostCenters } from '../../data/costCenterNodes';
import { getTree } from '../../data/costCenters';
import { documentTypes } from '../../data/documents';
import { type Employee, nameOfEmployee } from '../../data/employees';
import { languageOf, speak, text } from '../../data/languages';
import { listWorkplaces } from '../../data/workplaces';
import { listIncidentRows } from '../../incidentRows';
import { listLookupRows } from '../../listLookupRows';
import { fold } from '../../lists';
import { employeesOf } from '../../people';
import type { ReportRun } from '../engine/reportTypes';
import { createReport } from '../runReport';
import type { Cell, LookupColumn, LookupReport, ReportRow } from './LookupReport';
import { selectionReports } from './selectionReports';

/**
 * The first column is also the one that `openLookup` sorts by, so a change of order here changes
 * the initial order of the rows.
 */
const EMPLOYEE_COLUMNS: LookupColumn[] = [
  { name: 'EmplFullName', label: text('Employee', 'Person', 'Personne') },
  { name: 'EmplEmployeeId', label: text('Employee number', 'Personalnummer', 'Matricule') },
  { name: 'EmplJobName', label: text('Job', 'Tätigkeit', 'Poste') },
  { name: 'EmplEIN', label: text('Employer', 'Arbeitgeber', 'Employeur') },
  { name: 'EmplStatusName', label: text('Status', 'Status', 'Statut') },
  { name: 'EmplFirstName', label: text('First name', 'Vorname', 'Prénom'), isExtra: true },
  { name: 'EmplLastName', label: text('Last name', 'Nachname', 'Nom'), isExtra: true },
  { name: 'EmplUserName', label: text('User name', 'Benutzername', 'Identifiant'), isExtra: true },
];

const employees: LookupReport = {
  columns: EMPLOYEE_COLUMNS,
  filters: [{ field_name: 'EmplStatusName', operator: { name: '=' }, values: ['Active'] }],
  // Without `Terminated`, both current and former employees are listed. With it, '1' or 1 keeps
  // former employees and any other value keeps current ones. A missing, empty or zero
  // `CompanyEINId` stands for all employers.
  listRows: (service, request, { Terminated, CompanyEINId }) =>
    employeesOf(service, service.sessions.require(request))
      .filter(
        ({ isTerminated, ein_id }) =>
          (Terminated === undefined || isTerminated === (String(Terminated) === '1')) &&
          (!CompanyEINId || ein_id === Number(CompanyEINId)),
      )
      .map(toEmployeeRow),
};

/**
 * Shared by `employees` and `peopleOfCostCenter`, so it fills cells for the columns of both. The
 * word 'Active' must stay the same as the value in the filter of `employees`, which compares it
 * with `EmplStatusName`.
 */
const toEmployeeRow = (employee: Employee): ReportRow => ({
  row_id: employee.account_id,
  row_desc: nameOfEmployee(employee),
  cells: {
    EmplFullName: nameOfEmployee(employee),
    EmplFirstName: employee.first_name,
    EmplLastName: employee.last_name,
    EmplUserName: employee.username,
    EmplEmployeeId: employee.employee_id,
    EmplJobName: employee.job.display_name,
    EmplEIN: getEmployer(employee.ein_id).display_name,
    EmplStatusName: employee.isTerminated ? 'Terminated' : 'Active',
  },
});

/** A tree's cost centers, each with a button that lists its people. */
const costCenters: LookupReport = {
  columns: [
    { name: 'CostCenterName', label: text('Cost center', 'Kostenstelle', 'Centre de coûts') },
    { name: 'CostCenterId', label: text('Number', 'Nummer', 'Numéro'), alignment: 'right' },
    { name: 'ViewAccounts', label: '', control: true },
  ],
  listRows: (_service, _request, { index, ccTreeIndex }) => {
    // `index` takes precedence over `ccTreeIndex`. Because of `??`, an index of 0 counts as given;
    // with neither parameter, the first tree is used.
    const treeIndex = Number(index ?? ccTreeIndex ?? 0);
    return getTree(treeIndex).costCenters.map(({ id, display_name }) =>
      toCostCenterRow(id, display_name, treeIndex),
    );
  },
};

/**
 * The tree's index travels with each row because the button must tell which tree its cost center
 * is from.
 */
function toCostCenterRow(id: number, name: string, treeIndex: number): ReportRow {
  // `peopleOfCostCenter` reads parameters called `CostId` and `TreeRootId`, so these names have to
  // change together with the ones there.
  const properties = { CostId: id, CostName: name, TreeRootId: treeIndex };
  return {
    row_id: id,
    row_desc: name,
    cells: {
      CostCenterName: name,
      CostCenterId: id,
      ViewAccounts: { type: 'view-cost-center-accounts', properties },
    },
  };
}

/** The cost centers that a saved list contains, or those that it lacks. */
const ofSavedList = (isHeld: boolean): LookupReport => ({
  columns: costCenters.columns.filter(({ control }) => !control),
  // One function serves both directions: a row stays if its presence in the saved list equals
  // `isHeld`. If a tree has the cost centers 3, 4 and 5 and the list holds 3 and 5, then `true`
  // gives 3 and 5, and `false` gives 4.
  listRows: (service, _request, { ListId, ccTreeIndex }) => {
    // An unknown list leads to `new Set(undefined)`, which is an empty set. The report of
    // contained cost centers is then empty, and the report of lacking ones shows the whole tree.
    const held = new Set(service.data.costCenterLists.get(Number(ListId))?.costCenterIds);
    const treeIndex = Number(ccTreeIndex ?? 0);
    return listNodes(nestCostCenters(treeIndex))
      .filter(({ id }) => held.has(id) === isHeld)
      .map(({ id, display_name }) => toCostCenterRow(id, display_name, treeIndex));
  },
});

/** The employees of a cost center. Each employee belongs to one cost center of each tree. */
const peopleOfCostCenter: LookupReport = {
  columns: [
    { name: 'EmplEmployeeId', label: text('Employee number', 'Personalnummer', 'Matricule') },
    { name: 'EmplFirstName', label: text('First name', 'Vorname', 'Prénom') },
    { name: 'EmplLastName', label: text('Last name', 'Nachname', 'Nom') },
    { name: 'EmplUserName', label: text('User name', 'Benutzername', 'Identifiant') },
    { name: 'EmplStatusName', label: text('Status', 'Status', 'Statut') },
    { name: 'EmplEIN', label: text('Employer', 'Arbeitgeber', 'Employeur') },
  ],
  // The position in the result of `listWorkplaces` is the tree's index. Someone without a cost
  // center in that tree yields `undefined`, which equals no number, and is left out. A missing
  // `CostId` becomes NaN, which matches nobody, so the report is empty.
  listRows: (service, request, { CostId, TreeRootId }) => {
    const tree = Number(TreeRootId ?? 0);
    return employeesOf(service, service.sessions.require(request))
      .filter((person) => listWorkplaces(person)[tree]?.id === Number(CostId))
      .map(toEmployeeRow);
  },
};

/** The types of conditions that a filter offers. */
const conditionTypes: LookupReport = {
  columns: [{ name: 'UiFilterName', label: text('Condition', 'Bedingung', 'Condition') }],
  listRows: (_service, request, { Type }) =>
    listConditionTypes(Type, languageOf(request)).map(({ type, type_name }) => ({
      row_id: type,
      row_desc: type_name,
      cells: { UiFilterName: type_name },
    })),
};

const incidents: LookupReport = {
  columns: [
    { name: 'IncidentTitle', label: text('Incident', 'Vorfall', 'Incident') },
    { name: 'EmplFullName', label: text('Employee', 'Person', 'Personne') },
    { name: 'IncidentDate', label: text('Day', 'Tag', 'Jour'), type: 'date' },
    { name: 'IncidentStatus', label: text('Status', 'Status', 'Statut') },
  ],
  listRows: listIncidentRows,
};

/** The documents of the signed-in employee. */
const ownDocuments: LookupReport = {
  columns: [
    { name: 'DocumentName', label: text('Document', 'Dokument', 'Document') },
    { name: 'DocumentType', label: text('Type', 'Art', 'Type') },
    { name: 'DocumentDescription', label: text('Description', 'Beschreibung', 'Description') },
  ],
  // A document has to pass all four tests: same company, linked to this account, of the type
  // GENERAL, and with content. `linked_id` is compared as text, hence the conversion of
  // `account_id`. A document of an unknown type still gets a row, with null as its type, and an
  // empty description becomes null too.
  listRows: (service, request) => {
    const { account_id, company_id } = service.sessions.require(request);
    const language = languageOf(request);
    return service.data.documents
      .filter(
        (document) =>
          document.company_id === company_id &&
          document.linked_id === String(account_id) &&
          document.type === 'GENERAL' &&
          document.content,
      )
      .map(({ id, display_name, description, document_type }) => ({
        row_id: id,
        row_desc: speak(display_name, language),
        cells: {
          DocumentName: speak(display_name, language),
          DocumentType:
            documentTypes.find((type) => type.id === Number(document_type?.id))?.display_name ??
            null,
          DocumentDescription: speak(description ?? '', language) || null,
        },
      }));
  },
};

/** The schedules to choose from. Clients expect their names in a column called "PlannerName". */
const schedulePlans: LookupReport = {
  columns: [{ name: 'PlannerName', label: text('Schedule', 'Dienstplan', 'Planning') }],
  // Takes the rows of the generic list and replaces their cells, so the search covers the name but
  // not the number. `toListReport` is a constant declared further down, so it must be called in
  // here, when the report runs, and not while this object is being built.
  listRows: (...asked) =>
    toListReport('schedules')
      .listRows(...asked)
      .map((row) => ({ ...row, cells: { PlannerName: row.row_desc } })),
};

/** The companies of all installations of the service. Each id begins with the installation's name. */
const companyRows: LookupReport = {
  columns: [
    { name: 'CompanyName', label: text('Company', 'Firma', 'Entreprise') },
    { name: 'CompanyType', label: text('Type', 'Art', 'Type') },
  ],
  // The companies depend on the company of the signed-in user. A company with the id 7 gets the
  // row id "eu1:7".
  listRows: (service, request) =>
    listCompaniesFor(service.sessions.require(request).company_id).map(({ id, name, type }) => ({
      row_id: `eu1:${id}`,
      row_desc: name,
      cells: { CompanyName: name, CompanyType: type },
    })),
};

/**
 * These take precedence over `listOfReport`: `SchedulePlannerLookup` is in both, and
 * `findLookupReport` uses the entry here. `ofSavedList` runs while this object is built and reads
 * `costCenters.columns`, so `costCenters` must be declared above.
 */
const ownReports: Record<string, LookupReport> = {
  'hr/incident/Incidents': incidents,
  'employee/documents/OwnDocuments': ownDocuments,
  'lookup/UiFiltersLookup': conditionTypes,
  'lookup/EmployeeLookup': employees,
  'lookup/EmployeeLookupStartHrAction': employees,
  'lookup/CompaniesLookup': companyRows,
  'lookup/CostCenterLookup': costCenters,
  'company/selectors/ObjectList_InList_CostCenter': ofSavedList(true),
  'company/selectors/ObjectList_NotInList_CostCenter': ofSavedList(false),
  'company/cc/ViewAccountsWithDefaultCostCenter': peopleOfCostCenter,
  'prod/schedule/SchedulePlannerLookup': schedulePlans,
};

/**
 * When users select a record, such as a pay period, a popup runs a report that lists the records. For each of
 * these reports, which all have the same columns: the list that it returns.
 */
export const listOfReport: Record<string, string> = {
  'company/payprep/OpenPayPeriodsLookup': 'payroll-pay-periods',
  'company/payprep/PayPeriodsLookup': 'pay-periods-all',
  'company/pr/CompanyEINLookupEx_WithMultiple': 'eins',
  'company/selectors/AccountGroups': 'account-groups',
  'company/selectors/ObjectLists': 'object-lists/COMPANY_EIN',
  'company/selectors/ObjectLists;COMPANY_PAY_CATEGORY': 'object-lists/COMPANY_PAY_CATEGORY',
  'hr/assets/HR_AssetLookup': 'assets',
  'hr/recruitment/ApplicantLookup': 'applicants',
  'hr/recruitment/JobRequisitionLookup': 'recruitment/applicants/job-requisitions',
  'hr/union/HR_UnionLookup': 'unions',
  'hr/vehicle/HR_VehicleLookup': 'vehicles',
  'lookup/AccountContactLookup': 'contacts',
  'lookup/AccountGroupsLookup': 'account-groups',
  'lookup/AnalystLookup': 'analysts',
  'lookup/ContentManagementAccountsLookup': 'clients',
  'lookup/OverallProductFeedbackAccountsLookup': 'clients',
  'lookup/Accruals2BankProfileLookup': 'accrual2-bank-profiles',
  'lookup/Accruals2ProfileLookup': 'accrual2-profiles',
  'lookup/AccrualsProfileLookup': 'accrual-profiles',
  'lookup/BenefitPlanLookup': 'benefit-plans',
  'lookup/CostCenterJobs': 'cost-center/jobs-list',
  'lookup/CounterDistributionProfileLookup': 'counter-distribution-profiles',
  'lookup/ExpenseTrackingProfileLookup': 'expense-tracking-profiles',
  'lookup/HRSurveysLookup': 'hrSurveys',
  'lookup/HolidayProfileLookup': 'holiday-profiles',
  'lookup/PayCalc2ProfileLookup': 'pay-calc2-profiles',
  'lookup/PayCalcProfileLookup': 'pay-calc-profiles',
  'lookup/PayPeriodProfileLookup': 'pay-period-profile',
  'lookup/PayPrepProfileLookup': 'pay-prep-profiles',
  'lookup/PayrollLookup': 'payrolls',
  'lookup/PensionProfileLookup': 'pension-profiles',
  'lookup/PointsProfileLookup': 'points-profiles',
  'lookup/SchedulerProfileLookup': 'scheduler-profiles',
  'lookup/ScorecardProfileLookup': 'perspective-profiles',
  'lookup/SecurityProfileLookup': 'security-profiles',
  'lookup/ShiftLookup': 'shift-premiums',
  'lookup/TimeOffPlanningProfileLookup': 'timeoff-planning-profiles',
  'lookup/TimesheetProfileLookup': 'timesheet-profiles',
  'lookup/WorkScheduleProfileLookup': 'work-schedule-profiles',
  'lookup/WorkingTimeRegulationProfileLookup': 'workingtime-regulation-profiles',
  'prod/schedule/SchedulePlannerLookup': 'schedules',
  'system/lookup/CompaniesLookup': 'clients',
};

/**
 * Makes a two-column report out of any list that `listLookupRows` can supply by name. If it
 * returns null or undefined for a name, the report is empty.
 */
const toListReport = (name: string): LookupReport => ({
  columns: [
    { name: 'ObjectName', label: text('Name', 'Name', 'Nom') },
    { name: 'ObjectId', label: text('Number', 'Nummer', 'Numéro'), alignment: 'right' },
  ],
  listRows: (service, request) =>
    (listLookupRows(service, request, name) ?? []).map(({ id, ...row }) => {
      // Lists keep their titles in different fields, so the first one that isn't null or undefined
      // is used, with `name` as the last resort. A row with the id 4, the `ein_name` "North" and
      // the `name` "n1" is shown as "North", number 4. A row needs at least one of these five
      // fields.
      const title = row.display_name ?? row.ein_name ?? row.job_title ?? row.vehicle_name;
      const row_desc = String(title ?? row.name);
      return { row_id: id, row_desc, cells: { ObjectName: row_desc, ObjectId: id } };
    }),
});

/** A report whose rows the service hasn't counted. `BROKEN` is a report that can't run. */
const UNCOUNTED = 'lookup/PayrollLookup';
const BROKEN = 'lookup/SecurityProfileLookup';

/** The page sizes of a lookup's views, by the view's id. The first view is the default. */
const PAGE_SIZES = { 71: 20, 72: 200 };

/**
 * Finds a lookup's report. Keys look like ";|lookup|EmployeeLookup;", and can end with the type of the listed
 * records. For a selection, some reports list only what the selection lacks.
 */
export function findLookupReport(key: string, isForSelection: boolean) {
  // The key ";|lookup|EmployeeLookup;" splits into an empty text, "|lookup|EmployeeLookup" and
  // another empty text. The middle one becomes the name "lookup/EmployeeLookup", and `part` stays
  // empty.
  const [, uri = '', part = ''] = key.split(';');
  const name = uri.replaceAll('|', '/').replace(/^\//, '');
  // With a type at the end of the key, the more specific entry is tried first: `ObjectLists` with
  // COMPANY_PAY_CATEGORY finds "object-lists/COMPANY_PAY_CATEGORY". A type without an entry of its
  // own falls back to the plain name, here "object-lists/COMPANY_EIN".
  const list = listOfReport[part ? `${name};${part}` : name] ?? listOfReport[name];
  // The order matters where a name has several entries. `company/selectors/AccountGroups` gives
  // the groups that can still be added if it is for a selection, and otherwise the list
  // "account-groups".
  const lookup =
    (isForSelection ? selectionReports[name] : undefined) ??
    ownReports[name] ??
    (list && toListReport(list));
  // The result is undefined if no definition matches, so callers must handle unknown keys.
  return lookup && openLookup(name, lookup);
}

function openLookup(name: string, { columns, filters, listRows }: LookupReport) {
  // Rows are sorted by the first column, ascending, until the user chooses another order.
  const orders = [{ field_name: columns[0]?.name ?? '', is_descending: false }];
  // The views come from `PAGE_SIZES`. JavaScript enumerates such integer keys in ascending order,
  // so the lowest id is the first view, wherever it stands in the object.
  return createReport<ReportRow>({
    title: '',
    isLookup: true,
    isUncounted: name === UNCOUNTED,
    ...(name === BROKEN && { fault: 'This report is being rebuilt. Try again tomorrow.' }),
    views: Object.entries(PAGE_SIZES).map(([id, size]) => ({
      id: Number(id),
      name: `${size} rows per page`,
      settings: { filters, orders, page: { number: 0, size } },
    })),
    // The selector is named by the same constant that `searchRows` uses to find the typed text in
    // `chosen`.
    listSelectors: () => [
      { name: SEARCH, type: SEARCH, label: 'Search', is_visible: true, parameters: {} },
    ],
    listColumns: () =>
      columns.map((column) => ({
        ...column,
        // `read` gives the plain value of a cell, which for an object is its label, while
        // `buildCell` gives what is displayed.
        read: ({ cells }) => readText(cells[column.name]),
        // A column with a type, such as the day of an incident, shows the value that the engine
        // passes in. Other columns pass their cell on unchanged, which is how button objects stay
        // intact. A missing cell becomes null.
        buildCell: ({ cells }, shown) => (column.type ? shown : (cells[column.name] ?? null)),
      })),
    // The search runs here, so the engine receives rows that are already narrowed down.
    listRows: (run) => searchRows(listRows(run.service, run.request, run.parameters), run),
    getKey: ({ row_id }) => row_id,
    describe: ({ row_desc }) => row_desc,
  });
}
const SEARCH = 'TextSearch';

/**
 * An object without a label, such as the button of a cost center, gives undefined. Its properties
 * can't be found by a search.
 */
const readText = (cell: Cell | undefined) =>
  cell && typeof cell === 'object' ? cell.properties.label : cell;

/** The rows that contain all words, each in any column. */
function searchRows(rows: ReportRow[], { chosen }: ReportRun) {
  // An empty search becomes a single empty word, which every text contains, so all rows stay. The
  // same goes for the empty words that spaces at either end produce.
  const words = fold(String(chosen[SEARCH]?.SearchText ?? '')).split(/\s+/);
  return rows.filter(({ cells }) => {
    // All cells are searched, even those without a visible column: the people of a cost center can
    // be found by their job. The `??` keeps the number 0 searchable. Words and content both go
    // through `fold`, since they could not be compared otherwise.
    const content = fold(
      Object.values(cells)
        .map((cell) => readText(cell) ?? '')
        .join(' '),
    );
    // The words may match in different columns and in any order, and parts of words count: "ann
    // 10" finds Joanna with the number 2104.
    return words.every((word) => content.includes(word));
  });
}
