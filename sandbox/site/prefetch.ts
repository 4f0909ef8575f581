/**
 * The first script of the site, which doesn't wait for the others: it fetches beside them what they would
 * ask for one after the other.
 */
import { SETTINGS_ID_PLACEHOLDER } from '../../ui/platform/reportsFramework/model/reportConstants';
import { getReportPath, getViewPath } from '../../ui/platform/services/reports/reportAddresses';
import { prefetchStart } from '../../ui/start/prefetchStart';
import { sitePages } from './sitePages';

/** An address without a page leads most people there. */
const HOME = 'dashboard/home';
/** What pages read as soon as they are there. */
const READS: Record<string, Parameters<typeof prefetchStart>[0]> = {
  [HOME]: ['/ui/todo/todoList', '/ui/time/week', '/ui/time/off'],
  'employee/home': ['/ui/my-profile/personal', (id) => `/ui/employees/${id}`],
};
/** In the header and on the home page, as a phone shows them. */
const FIRST_GLYPHS = [
  'icon-menu',
  'icon-bell',
  'icon-more-actions',
  'icon-request',
  'icon-exception',
  'icon-document',
  'icon-employee-links',
  'icon-info-announcement',
];

const [route = '', query] = location.hash.slice(1).split('?');
const page = Object.keys(sitePages).find((path) => `${route}/`.startsWith(`${path}/`)) ?? HOME;
const [view] = route.slice(page.length + 1).split('/');
prefetchStart(listReads());
// Who opens the page is told when that fails.
sitePages[page]?.(view || undefined).catch(() => {});

// React and the first formatted date take long to start, and can do so before the rest is there.
import('react-dom/client').catch(() => {});
new Intl.DateTimeFormat();
// So does a glyph's first drawing. These go with the ring that turns until the page is there.
const glyphs = FIRST_GLYPHS.map((glyph) => `<i class="${glyph} u-outside-viewport"></i>`);
document
  .querySelector('[data-loading-indicator]')
  ?.insertAdjacentHTML('beforeend', glyphs.join(''));
// Browsers fetch what is stored when it is first asked for, and the page waits for it.
try {
  sessionStorage.getItem('');
  localStorage.getItem('');
} catch {
  // Who needs it does without.
}

function listReads() {
  // A report begins with the user's own view, unless the address names another one.
  const isReport = page === 'reports/library' && view && view !== 'library' && !query;
  if (!isReport) return READS[page] ?? [];
  const key = view.toUpperCase();
  // Rows are asked for once it is known that the view isn't being exported.
  return [getViewPath(key, SETTINGS_ID_PLACEHOLDER), `${getReportPath(key)}/scheduled`];
}
