/** What the client shares with modules of other teams. A page has a single instance of this package. */
export { type AskRequest, ask } from './events/ask';
export { Event } from './events/Event';
export { emitter } from './events/emitter';
export {
  StaticConverterRef,
  StaticEmployeeQuickLinkActionsRef,
  StaticExtraColumnSettingsFormsRef,
  StaticHRActionsRef,
  StaticLayoutRef,
  StaticPageLayoutsRef,
} from './extensions/extensionRefs';
export { type ManifestModule, manifest } from './extensions/manifest';
export { type SetupConfiguration, setup } from './extensions/setup';
export { StaticSkeletonRef } from './extensions/skeletonRefs';
export { StaticWidgetRef } from './extensions/widgetRefs';
export { StaticBundleRef } from './loaders/bundleRefs';
export { newDebugger } from './newDebugger';
export { Config, type ConfigRecord } from './stores/Config';
export { HeaderTheme, type HeaderThemeName, HeaderThemeState } from './stores/HeaderThemeState';
export { $headers } from './stores/headers';
export { type CustomRenderer, PageLayoutState } from './stores/PageLayoutState';
export { __UNSAFE__, type RouterState } from './stores/routerState';
export {
  type Company,
  type Preference,
  User,
  type UserLocale,
  type UserRecord,
} from './stores/User';
export {
  COLORS,
  DARK_FONT_COLOR,
  DEFAULT_THEME_CLASSES,
  DEFAULT_THEME_NAME,
  DEFAULT_THEME_SETTINGS,
  FONT_COLORS,
  LIGHT_FONT_COLOR,
  ROUNDED_MODIFIER,
  THEME_MODIFIERS,
  THEMING_SCALE_BRAND_TOKENS,
  type ThemeModifier,
} from './theme/constants';
export { SYSTEM_THEMES } from './theme/systemThemes';
export { ThemeContext } from './theme/ThemeContext';
export { ThemeProvider } from './theme/ThemeProvider';
export { ThemeTransform } from './theme/ThemeTransform';
export { $theme, changeTheme } from './theme/themeStore';
export type {
  FontColors,
  ServerThemeRecord,
  ThemeHeader,
  ThemeMain,
  ThemeObject,
} from './theme/themeTypes';
