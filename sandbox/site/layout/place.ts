import { localize } from '@tovu/i18n';
import { PageLayoutState, User } from '@tovu/runtime';
import { ObservableValue } from '../../../ui/platform/core/collections/ObservableValue';
import { BackButtonVisibility } from '../../../ui/platform/core/navigation/BackButtonVisibility';
import { classicHost } from '../../../ui/platform/core/navigation/classicHost';
import { NavigationModel } from '../../../ui/platform/core/navigation/NavigationModel';
import {
  BACK_BUTTON_EVENTS,
  BackButtonService,
} from '../../../ui/platform/core/navigators/BackButtonService';
import { Router } from '../../../ui/platform/core/router/Router';
import { ReportHubService } from '../../../ui/platform/services/reports/ReportHubService';
import { AWAY } from '../parts/AwayLink';
import { menuState } from './menuState';
import './texts';

const PERSON = 'manage/myEmployees/employeeInformation';

const EXPLORED = '?exploreReportKey=';

/** Whether a route leads to a report in the pivot explorer. */
export const isExplorer = (route: string) => route.includes(EXPLORED);

/** The route of the current page, or of the page that is loading. */
export const place = new ObservableValue('');

export const pageTitle = new ObservableValue('');

/** The names of reports, by address. The menu contains only the report library, not each report. */
const reportNames = new Map<string, string>();
let areNamesAwaited = true;

/** Follows the current route, and shows the page's title in the browser's tab. */
export function followPlace() {
  const follow = () => {
    const explored = Router.getParam('exploreReportKey');
    place.next(explored ? Router.ref + EXPLORED + explored : Router.ref);
    namePage();
    if (Router.ref.startsWith('reports/library')) void loadReportNames().then(namePage);
    // Deferred, since the router marks the first page, which has no back button, only after this call.
    queueMicrotask(followWayBack);
  };
  Router.routeChange(follow);
  Router.onRouteRestored(follow);
  menuState.subscribe(followWayBack);
  PageLayoutState.isGlobalHeaderHidden.subscribe(followWayBack);
  BackButtonService.subscribe(BACK_BUTTON_EVENTS.BACK_BUTTON_STATE_CHANGE, followWayBack);
}

const namePage = () => nameShownPage(findPageTitle() ?? '');

/** Sets the title of the current page. Pages whose title is loaded with their data call this, too. */
export function nameShownPage(name: string) {
  pageTitle.next(name);
  document.title = [name, User.company?.name].filter(Boolean).join(' – ');
}

/** The page under which the menu lists a route. An employee's page belongs to the list of employees. */
export function getMenuPlace(route: string) {
  if (isExplorer(route)) return 'reports/explorer';
  return route.startsWith(PERSON) ? 'team/people' : route;
}

async function loadReportNames() {
  try {
    const { categories = [] } = await ReportHubService.loadCategories();
    for (const { show_url, label } of categories.flatMap(({ reports = [] }) => reports)) {
      reportNames.set(show_url, label);
    }
  } catch (error) {
    console.error(error);
  }
  // If the reports' names can't be loaded, the title of the report library stands above each report.
  areNamesAwaited = false;
}

/**
 * The first page has no back button. While the menu is visible or can be opened beside the page, only pages
 * that were opened by a link on another page have one.
 */
function followWayBack() {
  const { isBeside, isOpen } = menuState.value;
  const isMenuInReach = isBeside && (isOpen || !PageLayoutState.isGlobalHeaderHidden.get());
  const isLinked = classicHost.isInClassicHost() || Router.getStateProperty('isLinked') === true;
  BackButtonVisibility.publishVisibilityState(
    BackButtonService.isBackButtonEnabled && (isLinked || !isMenuInReach),
  );
}

/** The menu's name for the page. Some pages, such as employees' pages and reports, aren't in the menu. */
function findPageTitle() {
  if (Router.ref.startsWith(PERSON)) return localize('site.personalFile');
  if (Router.ref === AWAY) return localize('site.away');
  const [address = ''] = Router.ref.split('?');
  const name = reportNames.get(address);
  if (name && isExplorer(place.value)) return localize('site.explorerOf', { name });
  const isToBeNamed = address.startsWith('reports/library/') && areNamesAwaited;
  return isToBeNamed ? undefined : (name ?? NavigationModel.getLatestNavItem(Router.ref)?.label);
}
