interface PageModule {
  /** Functions that load the page's data. They are called before the page is rendered. */
  reads?: readonly (() => Promise<object>)[];
  [view: string]: unknown;
}
export type PageLoader = (view?: string) => Promise<PageModule>;

const loadTodo = () => import('./views/todo');

/**
 * Functions that load the site's pages, by route. Each page is loaded when it is first opened. Some routes
 * have several views.
 */
export const sitePages: Record<string, PageLoader> = {
  'dashboard/home': () => import('./views/home'),
  'assistant/chat': () => import('./views/assistant'),
  'todo/todoList': loadTodo,
  'todo/mailbox': loadTodo,
  'todo/letters': () => import('./views/ownLetters'),
  'todo/palloAlerts': loadTodo,
  'todo/forms': () => import('./views/forms'),
  'todo/checklists': loadTodo,
  'time/timesheet': () => import('./views/timesheet'),
  'time/timeoff': () => import('./views/timeoff'),
  'employee/home': async () => (await import('./views/profile')).openProfile(),
  'employee/settings': () => import('./views/preferences'),
  'manage/myEmployees/employeeInformation': () => import('./views/person'),
  'team/people': (view) =>
    view === 'newEmployee' ? import('./views/newEmployee') : import('./views/people'),
  'team/assignments': (view) =>
    view === 'assignment' ? import('./views/assignment') : import('./views/assignments'),
  'team/hours': () => import('./views/hours'),
  'team/timesheets': () => import('./views/recalculation'),
  'team/requisition': () => import('./views/requisition'),
  'team/timeOffRequests': () => import('./views/timeOffRequests'),
  'team/incidents': () => import('./views/incidents'),
  'reports/library': (view = 'library') =>
    view === 'library' ? import('./views/library') : loadReport(view),
  'reports/overview': () => import('./views/overview'),
  'reports/charts': () => import('./views/charts'),
  'reports/explorer': () => import('./views/explorer'),
  'reports/myCompleted': () => import('./views/completedReports'),
  'settings/home': () => import('./views/companySettings'),
  'settings/costCenters': () => import('./views/costCenters'),
  'settings/letters': () => import('./views/letters'),
  'settings/ourCompany': () => import('./views/companyDocuments'),
  'settings/globalSetup': () => import('./views/messageTemplates'),
  'help/panel': () => import('./views/helpPanel'),
};

async function loadReport(view: string) {
  // Comes first, so that the rows are requested while most of the report's code is still loading.
  import('../../ui/platform/reportsFramework/owner/runAhead')
    .then(({ runAhead }) => runAhead(view.toUpperCase()))
    // The report requests its rows itself if they haven't been loaded in advance.
    .catch(() => {});
  // Loads the table in parallel. The report imports it later, and handles a failure itself.
  loadReportTable().catch(() => {});
  return (await import('./views/libraryReport')).openReport(view);
}

/** On phones, reports have another table. The breakpoint is the same as in the style sheets. */
const loadReportTable = (): Promise<unknown> =>
  matchMedia('(width < 640px)').matches
    ? import('../../ui/platform/reportsFramework/reportTable/OverflowDataTable')
    : import('../../ui/platform/reportsFramework/reportTable/ScrollableGridDataTable');
