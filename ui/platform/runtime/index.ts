/** What the client and remotely built modules share as one instance in a page. */
export { Config, type ConfigRecord } from './stores/Config';
export { HeaderTheme, type HeaderThemeName, HeaderThemeState } from './stores/HeaderThemeState';
export { $headers } from './stores/headers';
export { newDebugger } from './stores/newDebugger';
export { type CustomRenderer, PageLayoutState } from './stores/PageLayoutState';
export { __UNSAFE__, type Route, type RouterState } from './stores/routerState';
export {
  type Company,
  type Preference,
  User,
  type UserLocale,
  type UserRecord,
} from './stores/User';
