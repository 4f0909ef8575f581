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
import { menuState } from './menuState';
import './texts';

const PERSON = 'manage/myEmployees/employeeInformation';

/** The route of the page that is shown, or on its way. */
export const place = new ObservableValue('');

/** What the page is called. */
export const pageTitle = new ObservableValue('');

/** By their addresses. The menu knows only the library that they are in. */
const reportNames = new Map<string, string>();
let areNamesAwaited = true;

/** Keeps the place, and names the page in the browser's tab. */
export function followPlace() {
  const follow = () => {
    place.next(Router.ref);
    namePage();
    if (Router.ref.startsWith('reports/library')) void loadReportNames().then(namePage);
    // The router marks the page that was opened first once it has told of it.
    queueMicrotask(followWayBack);
  };
  Router.routeChange(follow);
  Router.onRouteRestored(follow);
  menuState.subscribe(followWayBack);
  PageLayoutState.isGlobalHeaderHidden.subscribe(followWayBack);
  BackButtonService.subscribe(BACK_BUTTON_EVENTS.BACK_BUTTON_STATE_CHANGE, followWayBack);
}

const namePage = () => nameShownPage(findPageTitle() ?? '');

/** For a page whose name comes with its data. */
export function nameShownPage(name: string) {
  pageTitle.next(name);
  document.title = [name, User.company?.name].filter(Boolean).join(' – ');
}

/** The page under which the menu has a route. Who opens a person comes from the list of all. */
export const getMenuPlace = (route: string) => (route.startsWith(PERSON) ? 'team/people' : route);

async function loadReportNames() {
  try {
    const { categories = [] } = await ReportHubService.loadCategories();
    for (const { show_url, label } of categories.flatMap(({ reports = [] }) => reports)) {
      reportNames.set(show_url, label);
    }
  } catch (error) {
    console.error(error);
  }
  // Without them, a report is called like the library.
  areNamesAwaited = false;
}

/**
 * Nothing leads back from the page with which the client has been opened. Beside the menu, only who came
 * by a link in another page is led back, unless the menu is closed and the button for it hidden.
 */
function followWayBack() {
  const { isBeside, isOpen } = menuState.value;
  const isMenuInReach = isBeside && (isOpen || !PageLayoutState.isGlobalHeaderHidden.get());
  const isLinked = classicHost.isInClassicHost() || Router.getStateProperty('isLinked') === true;
  BackButtonVisibility.publishVisibilityState(
    BackButtonService.isBackButtonEnabled && (isLinked || !isMenuInReach),
  );
}

/** What the menu calls the page. The one about a person has no entry there, and neither have reports. */
function findPageTitle() {
  if (Router.ref.startsWith(PERSON)) return localize('site.personalFile');
  const [address = ''] = Router.ref.split('?');
  const name = reportNames.get(address);
  const isToBeNamed = address.startsWith('reports/library/') && areNamesAwaited;
  return isToBeNamed ? undefined : (name ?? NavigationModel.getLatestNavItem(Router.ref)?.label);
}
