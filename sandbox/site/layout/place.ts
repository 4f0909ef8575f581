import { User } from '@tovu/runtime';
import { ObservableValue } from '../../../ui/platform/core/collections/ObservableValue';
import { NavigationModel } from '../../../ui/platform/core/navigation/NavigationModel';
import { Router } from '../../../ui/platform/core/router/Router';

/** The route of the page that is shown, or on its way. */
export const place = new ObservableValue('');

/** Keeps the place, and names the page in the browser's tab. */
export function followPlace() {
  const follow = () => {
    place.next(Router.ref);
    document.title = [getPageTitle(), User.company?.name].filter(Boolean).join(' – ');
  };
  Router.routeChange(follow);
  Router.onRouteRestored(follow);
}

/** What the menu calls the page. */
export const getPageTitle = () => NavigationModel.getLatestNavItem(Router.ref)?.label;
