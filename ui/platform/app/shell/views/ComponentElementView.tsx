import { type HeaderThemeName, HeaderThemeState } from '@tovu/runtime';
import { createRef, type ReactElement } from 'react';
import type { GlobalMessageConfig } from '../../../components/messages/GlobalMessageService';
import { ThemeService } from '../../../components/theming/ThemeService';
import { newestOnly } from '../../../core/async/newestOnly';
import { BreadcrumbBackButtonVisibility } from '../../../core/navigation/BreadcrumbBackButtonVisibility';
import type { HostUnloadOptions } from '../../../core/navigation/classicHost';
import { render, unmount } from '../../../core/react/renderRoots';
import { Router } from '../../../core/router/Router';
import { toggleDesktopScrollingClass } from '../../../core/scrolling/desktopScrollUtils';
import { getFeature } from './featureArea';
import type { LoadableView } from './LoadableView';
import {
  type MountHook,
  type PageFrameOptions,
  RootComponentView,
  type RootView,
} from './RootComponentView';

interface ViewOptions extends PageFrameOptions {
  /** Whether the whole page scrolls in wide windows. */
  isDesktopScrollingEnabled?: boolean;
  isShowBreadcrumbBackButton?: boolean;
  /** Loads the message above the page. By default, the page shows the message of its menu entry. */
  staticGlobalMessageTypeConfig?: () => Promise<GlobalMessageConfig>;
  mountHook?: MountHook;
  afterUnmountHook?: () => void;
  headerTheme?: HeaderThemeName;
}

/** Wraps a page, so that `ViewLoader` can render it when the user opens its route. */
export function ComponentElementView(pageElement: ReactElement) {
  return new ViewBuilder(pageElement).build();
}

/** Builds a page that `ViewLoader` can render. The setters change its options, and `build` returns it. */
class ViewBuilder {
  private options: ViewOptions = {};

  constructor(private readonly pageElement: ReactElement) {
    if (!pageElement) throw new Error('The element of the page is empty.');
  }

  private add(options: ViewOptions) {
    this.options = { ...this.options, ...options };
    return this;
  }

  setIsBackgroundModeEnabled(isBackgroundModeAllowed: boolean) {
    return this.add({ isBackgroundModeAllowed });
  }
  setIsDesktopScrollingEnabled(isDesktopScrollingEnabled: boolean) {
    return this.add({ isDesktopScrollingEnabled });
  }
  setStaticGlobalMessageTypeConfig(
    staticGlobalMessageTypeConfig: ViewOptions['staticGlobalMessageTypeConfig'],
  ) {
    return this.add({ staticGlobalMessageTypeConfig });
  }
  setIsNewBranding(isNewBranding: boolean) {
    return this.add({ isNewBranding });
  }
  setIsShowBreadcrumbBackButton(isShowBreadcrumbBackButton: boolean) {
    return this.add({ isShowBreadcrumbBackButton });
  }
  setOnViewMount(mountHook: MountHook) {
    return this.add({ mountHook });
  }
  setOnViewAfterUnmount(afterUnmountHook: () => void) {
    return this.add({ afterUnmountHook });
  }
  setIsContentBackgroundDisabled(isContentBackgroundDisabled: boolean) {
    return this.add({ isContentBackgroundDisabled });
  }
  setIsSubHeaderBackgroundDisabled(isSubHeaderBackgroundDisabled: boolean) {
    return this.add({ isSubHeaderBackgroundDisabled });
  }
  setHeaderTheme(headerTheme: HeaderThemeName) {
    return this.add({ headerTheme });
  }

  build() {
    return createView(this.pageElement, this.options);
  }
}

function createView(
  pageElement: ReactElement,
  {
    isDesktopScrollingEnabled,
    isShowBreadcrumbBackButton,
    staticGlobalMessageTypeConfig,
    afterUnmountHook,
    headerTheme,
    ...options
  }: ViewOptions,
): LoadableView {
  const root = createRef<RootView>();
  return {
    load() {
      setSurroundings({
        isDesktopScrollingEnabled,
        isBackgroundModeAllowed: options.isBackgroundModeAllowed,
        isShowBreadcrumbBackButton,
      });
      HeaderThemeState.setHeaderTheme(headerTheme ?? null);
      const view = (
        <RootComponentView
          {...options}
          ref={root}
          pageElement={pageElement}
          onGetStaticGlobalMessageConfig={staticGlobalMessageTypeConfig}
        />
      );
      // Renders synchronously, since listeners for the new page measure it right away.
      render(view, getFeature(), { sync: true });
    },

    async unload(leave?: HostUnloadOptions) {
      const result = await root.current?.unload(leave);
      HeaderThemeState.resetHeaderTheme();
      unmount(getFeature());
      setSurroundings({});
      afterUnmountHook?.();
      return result;
    },
  };
}

/** Applies a page's options to the layout around it. Missing options are reset to their defaults. */
function setSurroundings({
  isDesktopScrollingEnabled = false,
  isBackgroundModeAllowed = false,
  isShowBreadcrumbBackButton = true,
}: Pick<
  ViewOptions,
  'isDesktopScrollingEnabled' | 'isBackgroundModeAllowed' | 'isShowBreadcrumbBackButton'
>) {
  toggleDesktopScrollingClass(isDesktopScrollingEnabled);
  ThemeService.setColorMode(isBackgroundModeAllowed);
  BreadcrumbBackButtonVisibility.publishVisibilityState(isShowBreadcrumbBackButton);
}

/** A page that a callback chooses from several each time the user opens the route. */
function Conditional(
  getView: () => LoadableView | undefined | Promise<LoadableView | undefined>,
): LoadableView {
  const newest = newestOnly();
  let chosen: LoadableView | undefined;
  return {
    async load() {
      const found = await newest(Promise.resolve(getView()));
      // Stops if the user has left the route before its page was chosen.
      if (!found) return;
      chosen = found.answer;
      if (chosen) {
        await chosen.load();
        return;
      }
      console.error('No view can be loaded. Redirecting to the first screen.');
      Router.goToFirstScreen();
    },
    async unload(options) {
      newest.cancel();
      const result = await chosen?.unload(options);
      chosen = undefined;
      return result;
    },
  };
}

ComponentElementView.Conditional = Conditional;
/** Also works with `new`, as older pages write it. */
ComponentElementView.Builder = function Builder(pageElement: ReactElement) {
  return new ViewBuilder(pageElement);
} as unknown as typeof ViewBuilder & ((pageElement: ReactElement) => ViewBuilder);
