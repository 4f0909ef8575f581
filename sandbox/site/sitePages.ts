import { loadPart } from '../../ui/platform/runtime/loaders/loadPart';

interface PageModule {
  /** Functions that load the page's data. They are called before the page is rendered. */
  reads?: readonly (() => Promise<object>)[];
  [view: string]: unknown;
}
export type PageLoader = (view?: string) => Promise<PageModule>;

const OTHERS = [
  'assistant/chat',
  'todo/todoList',
  'todo/mailbox',
  'todo/letters',
  'todo/palloAlerts',
  'todo/forms',
  'todo/checklists',
  'time/timesheet',
  'time/timeoff',
  'employee/home',
  'employee/settings',
  'manage/myEmployees/employeeInformation',
  'team/people',
  'team/assignments',
  'team/hours',
  'team/timesheets',
  'team/requisition',
  'team/timeOffRequests',
  'team/incidents',
  'reports/library',
  'reports/overview',
  'reports/charts',
  'reports/explorer',
  'reports/myCompleted',
  'settings/home',
  'settings/costCenters',
  'settings/letters',
  'settings/ourCompany',
  'settings/globalSetup',
  'help/panel',
] as const;
export type OtherPage = (typeof OTHERS)[number];

/** Functions that load the site's pages, by route. Each page is loaded when it is first opened. */
export const sitePages: Record<string, PageLoader> = {
  'dashboard/home': () => import('./views/home'),
  ...Object.fromEntries(
    OTHERS.map((page) => [page, async (view?: string) => (await loadOtherPages())[page](view)]),
  ),
};

/** The build adds `otherPages` to the site's first script, so that all pages start loading early. */
export async function loadOtherPages() {
  try {
    return (await loadPart(import('./otherPages'))).otherPages;
  } catch (cause) {
    // Hides the address of the failed script, which would otherwise be loaded again in place of the page.
    throw new Error('Failed to load script', { cause });
  }
}
