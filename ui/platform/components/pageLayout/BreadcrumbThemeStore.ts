import { ObservableValue } from '../../core/collections/ObservableValue';

interface BreadcrumbTheme {
  /** Whether the page's header has a dark background in the theme's colour. */
  isThemedGradientBackground: boolean;
}
type ThemeHandler = (theme?: BreadcrumbTheme) => void;

class BreadcrumbThemeStoreClass {
  private readonly theme = new ObservableValue<BreadcrumbTheme | undefined>(undefined);

  get breadcrumbThemeValue() {
    return this.theme.value;
  }

  /** Calls the handler with the theme of the page's header, at once and after each change. */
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

/** Lets a breadcrumb trail on top of the page's header adapt to the header's background. */
export const BreadcrumbThemeStore = new BreadcrumbThemeStoreClass();
