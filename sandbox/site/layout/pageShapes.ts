import type { RouteInfo } from '../../../ui/platform/core/router/routes';

/** The look of a page's placeholder while the page's code is loading. */
export interface PageShape {
  /** Whether the page's title is only known once its data has loaded. */
  isTitleUnknown?: boolean;
  /** Whether the page hides the site's header, unless it is the first page that the user opens. */
  isAlone?: boolean;
  /** What stands below the title. On phones, a long text takes two lines, and some links are missing. */
  subtitle?: 'short' | 'long' | 'link';
  hasSearch?: boolean;
  /** Whether an employee's photo stands above the content, and replaces the title if that is unknown. */
  hasPhoto?: boolean;
  /** A "list" is a report with the page's own header. "charts" are large cards below a field. */
  body:
    | 'none'
    | 'rows'
    | 'table'
    | 'cards'
    | 'charts'
    | 'sections'
    | 'list'
    | 'report'
    | 'explorer';
}

const LIST: PageShape = { subtitle: 'short', body: 'rows' };
const EXPLAINED_LIST: PageShape = { subtitle: 'long', body: 'rows' };
const CARDS: PageShape = { body: 'cards' };
const TABLE: PageShape = { body: 'table' };

/** The shapes of placeholders, by the path of the page. */
const SHAPES: Readonly<Record<string, PageShape>> = {
  'dashboard/home': { isTitleUnknown: true, subtitle: 'short', body: 'cards' },
  'assistant/chat': { isAlone: true, body: 'none' },
  'todo/todoList': LIST,
  'todo/mailbox': LIST,
  'todo/letters': LIST,
  'todo/palloAlerts': LIST,
  'todo/forms': { body: 'rows' },
  'todo/checklists': LIST,
  'time/timesheet': { subtitle: 'short', body: 'table' },
  'time/timeoff': { subtitle: 'short', body: 'cards' },
  'employee/home': { subtitle: 'long', hasPhoto: true, body: 'sections' },
  'employee/settings': LIST,
  'manage/myEmployees/employeeInformation': {
    isTitleUnknown: true,
    hasPhoto: true,
    body: 'sections',
  },
  'team/people': { hasSearch: true, body: 'table' },
  'team/assignments': TABLE,
  'team/hours': { subtitle: 'short', hasSearch: true, body: 'table' },
  'team/timesheets': EXPLAINED_LIST,
  'team/requisition': { body: 'sections' },
  'team/timeOffRequests': { body: 'list' },
  'team/incidents': { body: 'list' },
  'reports/overview': { subtitle: 'short', body: 'cards' },
  'reports/insights': { subtitle: 'short', body: 'cards' },
  'reports/library': CARDS,
  'reports/charts': { subtitle: 'link', body: 'charts' },
  'reports/explorer': { subtitle: 'long', body: 'cards' },
  'reports/myCompleted': TABLE,
  'settings/home': CARDS,
  'settings/costCenters': { hasSearch: true, body: 'table' },
  'settings/letters': EXPLAINED_LIST,
  'settings/ourCompany': LIST,
  'settings/globalSetup': LIST,
};

/** The shape of a page's placeholder. Pages that have no placeholder show a spinner. */
export const getPageShape = ({ viewPath, view, params }: RouteInfo): PageShape | undefined =>
  // The route of a report is that of the library, which lists all reports, with the report's name added.
  viewPath === 'reports/library' && view && view !== 'library'
    ? { body: params.exploreReportKey ? 'explorer' : 'report' }
    : SHAPES[viewPath];
