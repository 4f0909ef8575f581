import { ObservableValue } from '../../core/collections/ObservableValue';

interface BreadcrumbTheme {
  /** The page's header is painted in the theme's colours. */
  isThemedGradientBackground: boolean;
}
type ThemeHandler = (theme?: BreadcrumbTheme) => void;

class BreadcrumbThemeStoreClass {
  private readonly theme = new ObservableValue<BreadcrumbTheme | undefined>(undefined);

  get breadcrumbThemeValue() {
    return this.theme.value;
  }

  /** Calls the handler at once, and with each new theme. */
  subscribeOnThemeUpdate(handler: ThemeHandler) {
    this.theme.subscribe(handler);
  }

  unsubscribeOnThemeUpdate(handler: ThemeHandler) {
    this.theme.unsubscribe(handler);
  }

  publishThemeUpdate(theme: BreadcrumbTheme) {
    this.theme.next(theme);
  }
}

/** Tells a breadcrumb trail that lies over the page's header what it lies on. */
export const BreadcrumbThemeStore = new BreadcrumbThemeStoreClass();
