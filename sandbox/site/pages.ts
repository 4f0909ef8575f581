import { StaticBundleRef } from '@tovu/runtime';

/** The site's pages by their place in the menu; each is loaded when it is first opened. */
export const pages = [
  new StaticBundleRef('dashboard/home', () => [import('./pages/home')]),
  ...['todoList', 'mailbox', 'palloAlerts', 'checklists'].map(
    (list) => new StaticBundleRef(`todo/${list}`, () => [import('./pages/todo')]),
  ),
  new StaticBundleRef('time/timesheet', () => [import('./pages/time/timesheet')]),
  new StaticBundleRef('time/timeoff', () => [import('./pages/time/timeoff')]),
  new StaticBundleRef('employee/home', () => [import('./pages/profile/home')]),
  new StaticBundleRef('employee/settings', () => [import('./pages/profile/settings')]),
  new StaticBundleRef('team/people', () => [import('./pages/people/people')]),
  new StaticBundleRef('team/timesheets', () => [import('./pages/people/timesheets')]),
  new StaticBundleRef('settings/costCenters', () => [import('./pages/settings/costCenters')]),
];
