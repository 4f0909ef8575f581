import type { RouteInfo } from '../../../ui/platform/core/router/routes';

/** What one sees of a page while its code is on the way. */
export interface PageShape {
  /** The page has a name of its own, which comes with it. */
  isTitleUnknown?: boolean;
  /** It takes the room of the site's header, too, when another page has led there. */
  isAlone?: boolean;
  /** A line below the title. A long one takes two on phones. */
  subtitle?: 'short' | 'long';
  hasSearch?: boolean;
  /** Who the page is about stands above the rest, and in the title's place where that is unknown. */
  hasPhoto?: boolean;
  /** A list is a report with the page's own head. */
  body: 'none' | 'rows' | 'table' | 'cards' | 'sections' | 'list' | 'report';
}

const LIST: PageShape = { subtitle: 'short', body: 'rows' };
const EXPLAINED_LIST: PageShape = { subtitle: 'long', body: 'rows' };
const CARDS: PageShape = { body: 'cards' };
const TABLE: PageShape = { body: 'table' };

/** By the place of the page. */
const SHAPES: Readonly<Record<string, PageShape>> = {
  'dashboard/home': { isTitleUnknown: true, subtitle: 'short', body: 'cards' },
  'assistant/chat': { isAlone: true, body: 'none' },
  'todo/todoList': LIST,
  'todo/mailbox': LIST,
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
  'reports/overview': CARDS,
  'reports/insights': { subtitle: 'short', body: 'cards' },
  'reports/library': CARDS,
  'reports/charts': CARDS,
  'reports/myCompleted': TABLE,
  'settings/home': CARDS,
  'settings/costCenters': { hasSearch: true, body: 'table' },
  'settings/letters': EXPLAINED_LIST,
  'settings/ourCompany': LIST,
  'settings/globalSetup': LIST,
};

/** Without one, there is a ring. */
export const getPageShape = ({ viewPath, view }: RouteInfo): PageShape | undefined =>
  // Each report is a view of the library.
  viewPath === 'reports/library' && view && view !== 'library'
    ? { body: 'report' }
    : SHAPES[viewPath];
