/**
 * The first script of the site. It requests files and data that the other scripts would only request one
 * after another.
 */
import { SETTINGS_ID_PLACEHOLDER } from '../../ui/platform/reportsFramework/model/reportConstants';
import { getReportPath, getViewPath } from '../../ui/platform/services/reports/reportAddresses';
import { prefetchStart } from '../../ui/start/prefetchStart';
import { sitePages } from './sitePages';

/** An address without a page leads most users to the home page. */
const HOME = 'dashboard/home';
/** The data that a page requests as soon as it is rendered, by route. */
const READS: Record<string, Parameters<typeof prefetchStart>[0]> = {
  [HOME]: ['/ui/todo/todoList', '/ui/time/week', '/ui/time/off'],
  'employee/home': ['/ui/my-profile/personal', (id) => `/ui/employees/${id}`],
};
/** The icons that a phone shows at first: in the header, and on some pages, by route. */
const HEADER_GLYPHS = ['icon-menu', 'icon-bell'];
const PAGE_GLYPHS: Record<string, readonly string[]> = {
  [HOME]: [
    'icon-request',
    'icon-email',
    'icon-exception',
    'icon-account-info',
    'icon-schedule',
    'icon-info-announcement',
  ],
  'employee/home': ['icon-edit', 'icon-calendar', 'icon-link-arrow'],
  'reports/library': [
    'icon-back',
    'icon-search',
    'icon-full-screen',
    'icon-more-actions',
    'icon-filter',
    'icon-field-dpd',
    'icon-link-arrow',
  ],
};

const [route = '', query] = location.hash.slice(1).split('?');
const page = Object.keys(sitePages).find((path) => `${route}/`.startsWith(`${path}/`)) ?? HOME;
const [view] = route.slice(page.length + 1).split('/');
prefetchStart(listReads());
// Loads the page's code ahead. If this fails, the page reports the failure when it is opened.
sitePages[page]?.(view || undefined).catch(() => {});

// React and the first formatted date need long to start, so both start while other files are loading.
import('react-dom/client').catch(() => {});
new Intl.DateTimeFormat();
// Renders icons ahead, since the first rendering is slow. They are removed with the spinner.
const glyphs = [...HEADER_GLYPHS, ...(PAGE_GLYPHS[page] ?? [])].map(
  (glyph) => `<i class="${glyph} u-outside-viewport"></i>`,
);
document
  .querySelector('[data-loading-indicator]')
  ?.insertAdjacentHTML('beforeend', glyphs.join(''));
// Reads the browser's storage now, since the first access takes a while.
try {
  sessionStorage.getItem('');
  localStorage.getItem('');
} catch {
  // If storage is blocked, the client works without it.
}

function listReads() {
  // A report begins with the user's own view, unless the address names another one.
  const isReport = page === 'reports/library' && view && view !== 'library' && !query;
  if (!isReport) return READS[page] ?? [];
  const key = view.toUpperCase();
  // Doesn't request the report's rows ahead, since the client first checks for a running export.
  return [getViewPath(key, SETTINGS_ID_PLACEHOLDER), `${getReportPath(key)}/scheduled`];
}
