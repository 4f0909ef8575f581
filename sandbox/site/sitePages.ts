const loadTodo = () => import('./views/todo');

/** The site's pages by their place in the menu; each is loaded when it is first opened. */
export const sitePages: Record<string, () => Promise<Record<string, unknown>>> = {
  'dashboard/home': () => import('./views/home'),
  'todo/todoList': loadTodo,
  'todo/mailbox': loadTodo,
  'todo/palloAlerts': loadTodo,
  'todo/checklists': loadTodo,
  'time/timesheet': () => import('./views/timesheet'),
  'time/timeoff': () => import('./views/timeoff'),
  'employee/home': () => import('./views/contactData'),
  'employee/personal': () => import('./views/personalData'),
  'employee/settings': () => import('./views/preferences'),
  'team/people': () => import('./views/people'),
  'team/hours': () => import('./views/hours'),
  'team/timesheets': () => import('./views/recalculation'),
  'settings/costCenters': () => import('./views/costCenters'),
};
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
  new StaticBundleRef('team/timesheets', () => [import('./views/recalculation')]),
  new StaticBundleRef('reports/charts', () => [import('./views/charts')]),
  new StaticBundleRef('settings/costCenters', () => [import('./views/costCenters')]),
];
