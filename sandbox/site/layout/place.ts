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
import { menuState } from './menuState';
import './texts';

/** The route of the page that is shown, or on its way. */
export const place = new ObservableValue('');

/** Keeps the place, and names the page in the browser's tab. */
export function followPlace() {
  const follow = () => {
    place.next(Router.ref);
    document.title = [getPageTitle(), User.company?.name].filter(Boolean).join(' – ');
    // The router marks the page that was opened first once it has told of it.
    queueMicrotask(followWayBack);
  };
  Router.routeChange(follow);
  Router.onRouteRestored(follow);
  menuState.subscribe(followWayBack);
  PageLayoutState.isGlobalHeaderHidden.subscribe(followWayBack);
  BackButtonService.subscribe(BACK_BUTTON_EVENTS.BACK_BUTTON_STATE_CHANGE, followWayBack);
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

/** What the menu calls the page. The one about a person has no entry there. */
export function getPageTitle() {
  const isPerson = Router.ref.startsWith('manage/myEmployees/employeeInformation');
  if (isPerson) return localize('site.personalFile');
  return NavigationModel.getLatestNavItem(Router.ref)?.label;
}
