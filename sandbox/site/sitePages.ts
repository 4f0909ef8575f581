import { StaticBundleRef } from '@tovu/runtime';

/** The site's pages by their place in the menu; each is loaded when it is first opened. */
export const pages = [
  new StaticBundleRef('dashboard/home', () => [import('./views/home')]),
  ...['todoList', 'mailbox', 'palloAlerts', 'checklists'].map(
    (list) => new StaticBundleRef(`todo/${list}`, () => [import('./views/todo')]),
  ),
  new StaticBundleRef('time/timesheet', () => [import('./views/timesheet')]),
  new StaticBundleRef('time/timeoff', () => [import('./views/timeoff')]),
  new StaticBundleRef('employee/home', () => [import('./views/contactData')]),
  new StaticBundleRef('employee/personal', () => [import('./views/personalData')]),
  new StaticBundleRef('employee/settings', () => [import('./views/preferences')]),
  new StaticBundleRef('team/people', () => [import('./views/people')]),
  new StaticBundleRef('team/hours', () => [import('./views/hours')]),
  new StaticBundleRef('team/timesheets', () => [import('./views/recalculation')]),
  new StaticBundleRef('settings/costCenters', () => [import('./views/costCenters')]),
];
