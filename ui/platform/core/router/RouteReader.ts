import { __UNSAFE__ } from '@tovu/runtime';
import { NavigationModel } from '../navigation/NavigationModel';
import { splitQuery } from './routes';

/** The current route. Parts of the client that are deployed separately share this object. */
export const current = __UNSAFE__.router.state;

/** Read access to the current route. */
export class RouteReader {
  get path() {
    return current.path;
  }

  get ref() {
    return current.ref;
  }

  get viewPath() {
    return current.viewPath;
  }

  get feature() {
    return current.feature;
  }

  get function() {
    return current.func;
  }

  get view() {
    return current.view;
  }
  set view(name: string) {
    current.view = name;
  }

  get params() {
    return current.params;
  }
  set params(params: Record<string, string> | '') {
    current.params = params;
  }

  get routes() {
    return current.routes;
  }

  /** Whether the address is being reset, since the user stays on a page with unsaved changes. */
  get silent() {
    return current.silent;
  }

  get defaultUrl() {
    return NavigationModel.getDefaultTab();
  }

  /** The path of the current page, which is the last in the list of opened routes. */
  get() {
    return current.routes.at(-1);
  }

  getFeature() {
    return current.feature;
  }

  getFunction() {
    return current.func;
  }

  getView() {
    return current.view;
  }

  getViewPath() {
    return current.viewPath;
  }

  /** The path of the current route, with its query. */
  getFullPath() {
    return current.path;
  }

  getRef() {
    return current.ref;
  }

  getParams(): Record<string, string> {
    return current.params || {};
  }

  getParam(name: string): string | undefined {
    return this.getParams()[name];
  }

  protected getPathWithoutQuery() {
    return splitQuery(current.path)[0];
  }
}
