import { loadPart } from '../../ui/platform/runtime/loaders/loadPart';

interface PageModule {
  /** What its page reads as soon as it is drawn. */
  reads?: readonly (() => Promise<object>)[];
  [view: string]: unknown;
}
export type PageLoader = (view?: string) => Promise<PageModule>;

const OTHERS = [
  'assistant/chat',
  'todo/todoList',
  'todo/mailbox',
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
  'reports/myCompleted',
  'settings/home',
  'settings/costCenters',
  'settings/letters',
  'settings/ourCompany',
  'settings/globalSetup',
  'help/panel',
] as const;
export type OtherPage = (typeof OTHERS)[number];

/** The site's pages by their place in the menu; each is loaded when it is first opened. */
export const sitePages: Record<string, PageLoader> = {
  'dashboard/home': () => import('./views/home'),
  ...Object.fromEntries(
    OTHERS.map((page) => [page, async (view?: string) => (await loadOtherPages())[page](view)]),
  ),
};

/** Built pages have the list in their first script: any other page than home is asked for sooner. */
export async function loadOtherPages() {
  try {
    return (await loadPart(import('./otherPages'))).otherPages;
  } catch (cause) {
    // Without the address of the list, which would be taken for that of the page.
    throw new Error('Failed to load script', { cause });
  }
}
