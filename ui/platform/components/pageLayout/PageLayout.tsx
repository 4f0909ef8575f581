/*
 * Turns the children of a page into its frame. The view picks out header, content and the optional
 * parts, reads the actions from header and footer, and decides from the window's width and the
 * site's settings where title and actions go. Then it either hands all the pieces to a custom
 * renderer or lays them out itself. Besides what it renders, it tells the rest of the site three
 * things through effects: the header's background, a title left out on phones, and whether a wide
 * page is mounted. The exported component is this view inside two wrappers.
 */
import {
  cloneElement,
  type ReactElement,
  type ReactNode,
  useEffect,
  useLayoutEffect,
  useMemo,
  useState,
} from 'react';
import { classNames } from '../../core/dom/domUtils';
import { NavigationModel } from '../../core/navigation/NavigationModel';
import type { ModifiersValue } from '../../core/react/classNames';
import {
  useIsMobileBreakpoint,
  useVisualRefreshModifier,
} from '../../core/react/hooks/modifierHooks';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import { onDemand } from '../../core/react/onDemand';
import { findSlot } from '../../core/react/slots';
import { Router } from '../../core/router/Router';
import { isDesktopScrollTurnedOn } from '../../core/scrolling/desktopScrollUtils';
import { hasNewLook } from '../../core/user/companyLook';
import { loadPart } from '../../runtime/loaders/loadPart';
import { useColorModeModifier } from '../colorMode/ColorMode';
import { PageLayoutTabsContext } from '../tabs/PageLayoutTabsContext';
import {
  PAGE_LAYOUT_CONSTANTS,
  type PageAppearance,
  type PageStyling,
} from '../tabs/pageLayoutConstants';
import { useCurrentTheme } from '../theming/useCurrentTheme';
import { TouchScreenView } from '../touchScreen/TouchScreenView';
import { BreadcrumbThemeStore } from './BreadcrumbThemeStore';
import { Footer } from './footer/footerSlots';
import { PageLayoutFooterWrapper } from './footer/PageLayoutFooter';
import { PageLayoutSuperHeader } from './header/headerSlots';
import { PageLayoutHeader } from './header/PageLayoutHeader';
import { PageLayoutMiniSubHeader } from './header/PageLayoutMiniSubHeader';
import { PageLayoutSubHeader } from './header/PageLayoutSubHeader';
import { PlainSurface } from './header/PlainSurface';
import { PageLayoutActions } from './PageLayoutActions';
import { PageLayoutContent } from './PageLayoutContent';
import { PageTop } from './PageTop';
import {
  hasActions,
  hasFooterActions,
  type PageActions,
  readFooterActions,
  readHeaderActions,
} from './pageActions';
import { pageTitleOnPhone } from './pageTitleOnPhone';
import { ScrollModel } from './ScrollModel';
import { WithCustomRendererAwareState } from './WithCustomRendererAwareState';
import { withBackButtonGloballyHiddenState } from './withBackButtonGloballyHiddenState';
import './PageLayout.css';

const { STYLING, STYLING_CLASSES, PADDINGS, APPEARANCE } = PAGE_LAYOUT_CONSTANTS;

/** Loaded on demand, since few themes have a background picture. */
const PageLayoutBackground = onDemand(
  async () => (await loadPart(import('./PageLayoutBackground'))).PageLayoutBackground,
);

export const PAGE_LAYOUT_MODIFIERS = new ModifiersValidator(
  { 'm-dashboard': true, 'm-dashboard-config': true },
  true,
);

interface PageLayoutProps {
  /** A `Header`, a `Content`, and a `SubHeader`, `MiniSubHeader` and `Footer` where there is need. */
  children?: ReactNode;
  styling?: PageStyling;
  /**
   * `DASHBOARD` and `WORKSPACE` both make the page wide; the transparent background is for
   * dashboards only.
   */
  appearance?: PageAppearance;
  /** Whether the page is rendered without header and footer. */
  isDisplayContentOnly?: boolean;
  /**
   * Takes effect only if the current route has a third level of navigation.
   */
  isSmallTopPaddingUnder3rdLevelNav?: boolean;
  className?: string;
  modifiers?: ModifiersValue;
  /**
   * Matters only on desktops where the page scrolls as a whole. Phones ignore it.
   */
  isFooterAllowedInDesktop?: boolean;
  /** Whether content that is too wide has its scrollbar in the footer, which is always visible. */
  isDesktopHScrollSyncWithFooter?: boolean;
  /** Keeps the footer light on a themed page. */
  isFooterColorModeOff?: boolean;
}

/**
 * Props that the wrappers around the exported component supply. They are kept apart from the props
 * that a page may set.
 */
interface Supplied {
  isBackButtonGloballyHidden?: boolean;
  customRenderer?: ReactElement<Record<string, unknown>> | null;
}

/**
 * The frame of a page. The page's actions are in the header, and on phones in a bar at the lower edge, within
 * reach of the thumb.
 */
function PageLayoutView({
  children,
  styling = STYLING.DEFAULT,
  appearance = APPEARANCE.DEFAULT,
  isDisplayContentOnly = false,
  isSmallTopPaddingUnder3rdLevelNav = false,
  className,
  modifiers = [],
  isFooterAllowedInDesktop = true,
  isDesktopHScrollSyncWithFooter = false,
  isFooterColorModeOff = false,
  isBackButtonGloballyHidden = false,
  customRenderer = null,
}: PageLayoutProps & Supplied) {
  const theme = useCurrentTheme();
  const colorMode = useColorModeModifier();
  const oldLook = useVisualRefreshModifier();
  const isMobile = useIsMobileBreakpoint();
  // Read once when the page mounts, so a later change of the setting reaches only pages that mount
  // after it.
  const [isDesktopScrollingEnabled] = useState(isDesktopScrollTurnedOn);
  // Created once for each mounted page, even if it is not in use, so the same model serves if the
  // prop is switched on later.
  const [ownScrollModel] = useState(() => new ScrollModel());
  const scrollModel = isDesktopHScrollSyncWithFooter ? ownScrollModel : undefined;
  const [hasTabs, setHasTabs] = useState(false);
  // Memoized, so that the tabs and the content that read this context render again only when
  // `hasTabs` changes, not with each render of the page.
  const tabs = useMemo(() => ({ hasTabs, onToggleTabs: setHasTabs }), [hasTabs]);
  useBreadcrumbTheme(styling);

  const slots = findSlots(children);
  const { header, subHeader, miniSubHeader, content, footer } = slots;
  // Taken out of the header's children here because those are replaced below when the header is
  // cloned. It is then passed on as a prop of its own.
  const superHeader = findSlot(header.props.children, PageLayoutSuperHeader);
  const headerActions = readHeaderActions(header.props);
  // The header is read as well, since buttons placed directly in it move to the footer on phones.
  const footerActions = readFooterActions(footer, header.props);
  const { title, renderCustomContent } = header.props;

  // Without the first check, a page with no title on a route with no menu item would compare
  // undefined with undefined, and its header would be left out on phones.
  const isTitleInMenu = title !== undefined && title === getMenuLabel();
  const isHeaderLeftOut = isMobile && isTitleInMenu && !renderCustomContent;
  // Narrower than leaving out the header: a page without a header has no title to pass on, and a
  // custom renderer receives the title as a prop.
  const isTitleElsewhere = isHeaderLeftOut && !isDisplayContentOnly && !customRenderer;
  const isBackButtonDisplayed =
    (header.props.isDisplayBackButton ?? true) && !isBackButtonGloballyHidden;
  // Hooks have to run before the early returns below, since React needs the same hooks in the same
  // order on each render.
  useTitleOnPhone(isTitleElsewhere, header.props, isBackButtonDisplayed);

  // A phone with actions has a footer; a desktop also needs scrolling of the whole page and the
  // page's consent. Without footer actions there is none in either case.
  const isFooterDisplayed =
    !isDisplayContentOnly &&
    (isMobile || (isDesktopScrollingEnabled && isFooterAllowedInDesktop)) &&
    hasFooterActions(footerActions);
  // On desktops the actions stay in the header, so the footer gets `false` for them and shows just
  // its own rows.
  const footerWrapper = (
    <PageLayoutFooterWrapper
      footer={footer}
      scrollModel={scrollModel}
      actions={isMobile && renderActions(footerActions, { alignment: 'center' })}
    />
  );
  const renderedFooter = isFooterColorModeOff ? (
    <PlainSurface>{footerWrapper}</PlainSurface>
  ) : (
    footerWrapper
  );

  const { contentBar } = content.props;
  // The bar relies on the page scrolling as a whole. Otherwise nothing is rendered, and this holds
  // for custom renderers too, as the check comes before them.
  if (contentBar && !isDesktopScrollingEnabled) {
    console.error('Unsupported page layout configuration');
    return null;
  }

  const isUnderThirdLevelNav = NavigationModel.hasThirdLevelNav(Router.ref);
  // The clone keeps the renderer's own props, but a prop of the page wins if both have the same
  // name. There is no tabs context around it, so it gets `hasTabs` and the function to change it
  // as props.
  if (customRenderer) {
    return cloneElement(customRenderer, {
      pageStyling: styling,
      headerActions,
      superHeader,
      subHeader,
      miniSubHeader,
      pageContent: content,
      title,
      renderCustomContent,
      hasTabs,
      handleToggleTabs: setHasTabs,
      getScrollModel: scrollModel,
      isDesktopScrollingEnabled,
      isUnderThirdLevelNav,
      isSmallTopPaddingUnder3rdLevelNav,
      className,
      backgroundUrlSettings: theme.imageSet,
      isDisplayFooter: isFooterDisplayed,
      isDisplayContentOnly,
      renderFooter: renderedFooter,
      contentBar,
    });
  }

  const isDashboard = appearance === APPEARANCE.DASHBOARD;
  const isWide = isDashboard || appearance === APPEARANCE.WORKSPACE;
  // The clone replaces the header's children with the collected actions, or with nothing on
  // phones. If custom content keeps the header there although the menu shows the title, the title
  // is not repeated unless the header asks for it.
  const renderedHeader =
    !isDisplayContentOnly &&
    !isHeaderLeftOut &&
    cloneElement(header, {
      children: isMobile ? [] : renderActions(headerActions, { alignment: 'right', title }),
      isDisplayTitleOnMobile: header.props.isDisplayTitleOnMobile ?? !isTitleInMenu,
      isDisplayBackButton: isBackButtonDisplayed,
      superHeader,
    });
  // The page's appearance and styling replace any that were set on the `SubHeader` itself, so the
  // two cannot differ.
  const subHeaders = !isDisplayContentOnly && (
    <>
      {subHeader && cloneElement(subHeader, { appearance, styling })}
      {miniSubHeader}
    </>
  );
  // The context surrounds both the sub header and the content: tabs in the one report themselves,
  // and the content then becomes their panel.
  return (
    <PageLayoutTabsContext value={tabs}>
      <div
        className={classNames(
          PAGE_LAYOUT_MODIFIERS.getModifiers(modifiers),
          colorMode,
          'l-page-layout',
          oldLook,
          {
            'm-desktop-h-scroll-sync': scrollModel,
            'm-relative-pos': isDesktopScrollingEnabled,
            'm-reports-with-sub2nav': isUnderThirdLevelNav && isSmallTopPaddingUnder3rdLevelNav,
            'm-background-gradient': isWide,
            'm-transparent-background': hasNewLook() && isDashboard && theme.isLightView,
          },
          styling !== STYLING.GRAY_WHITE && STYLING_CLASSES[styling],
          className,
        )}
      >
        {isWide && <WidePage />}
        {theme.imageSet && <PageLayoutBackground backgroundUrlSettings={theme.imageSet} />}
        <PageTop
          header={renderedHeader}
          subHeaders={subHeaders}
          styling={styling}
          appearance={appearance}
        />
        {scrollModel ? scrollModel.addToReactElem(content) : content}
        {isFooterDisplayed && <TouchScreenView>{renderedFooter}</TouchScreenView>}
      </div>
    </PageLayoutTabsContext>
  );
}

/**
 * Throws while rendering, so that the nearest error boundary shows the mistake. The header is
 * checked first, so a page without both reports just the header. The other parts may be absent.
 */
function findSlots(children: ReactNode) {
  const header = findSlot(children, PageLayoutHeader);
  const content = findSlot(children, PageLayoutContent);
  if (!header) throw new Error('Header is a mandatory child of page layout!');
  if (!content) throw new Error('Content is a mandatory child of page layout!');
  return {
    header,
    content,
    subHeader: findSlot(children, PageLayoutSubHeader),
    miniSubHeader: findSlot(children, PageLayoutMiniSubHeader),
    footer: findSlot(children, Footer),
  };
}

const getMenuLabel = () => NavigationModel.getLatestNavItem(Router.ref)?.label;

/**
 * Gives `false` if there are no actions, which React renders as nothing, so no empty container is
 * left behind.
 */
const renderActions = (
  actions: PageActions,
  options: { alignment: 'right' | 'center'; title?: string },
) => hasActions(actions) && <PageLayoutActions {...actions} {...options} />;

function useBreadcrumbTheme(styling: PageStyling) {
  useEffect(() => {
    const publish = (isThemedGradientBackground: boolean) =>
      BreadcrumbThemeStore.publishThemeUpdate({ isThemedGradientBackground });
    publish(styling === STYLING.SVG_BACKGROUND);
    // Resets the value when the page goes or its styling changes. React runs the cleanups of a
    // commit before its new effects, so a page that replaces another has the last word.
    return () => publish(false);
  }, [styling]);
}

/** If the page leaves out its title on phones, the site's bar shows the title and the back button. */
function useTitleOnPhone(
  isLeftOut: boolean,
  { title = '', backButtonFallback }: ReturnType<typeof findSlots>['header']['props'],
  hasBackButton: boolean,
) {
  // A layout effect, so that the title is painted together with the page.
  useLayoutEffect(() => {
    if (!isLeftOut) return undefined;
    pageTitleOnPhone.next({ title, hasBackButton, backButtonFallback });
    // Runs before each new value and when the title is no longer left out. The effect depends on
    // the single values, not on the props object, which is new on each render and would publish
    // the title again each time.
    return () => pageTitleOnPhone.next(undefined);
  }, [isLeftOut, title, hasBackButton, backButtonFallback]);
}

/**
 * Counts the mounted wide pages of the whole document. When one replaces another, both may be
 * mounted for a while: the count goes from 1 to 2 and back to 1, and the class stays. A mere on
 * and off would remove it with the first page.
 */
let widePages = 0;

/**
 * Tells the site's header and footer about a page that uses the whole width of the window. A rule with `:has()`
 * would make the browser search the whole page whenever an element is added to it.
 */
function WidePage() {
  // A layout effect, so that the class is set before the browser paints and the site's header does
  // not jump to its new width.
  useLayoutEffect(() => {
    const count = (change: number) => {
      widePages += change;
      document.documentElement.classList.toggle('m-wide-page', widePages > 0);
    };
    // Each addition is paired with one subtraction on unmount, which brings the count back to 0
    // after the last wide page.
    count(1);
    return () => count(-1);
  }, []);
  return null;
}

// The parts and constants are attached before the view is wrapped at the end, so the wrappers
// receive it complete. Pages reach them through the wrapped component, as in `PageLayout.Header`.
PageLayoutView.displayName = 'PageLayout';
PageLayoutView.Content = PageLayoutContent;
/** Null, since content above the page's title belongs in `Header`, as a `Header.SuperHeader`. */
PageLayoutView.SuperHeader = null;
PageLayoutView.Header = PageLayoutHeader;
PageLayoutView.SubHeader = PageLayoutSubHeader;
PageLayoutView.MiniSubHeader = PageLayoutMiniSubHeader;
PageLayoutView.Footer = Footer;
PageLayoutView.STYLING = STYLING;
PageLayoutView.PADDINGS = PADDINGS;
PageLayoutView.APPEARANCE = APPEARANCE;
PageLayoutView.PageLayoutActionsGroup = PageLayoutActions.Group;

/**
 * The wrapper for custom renderers is the outer one, so what it supplies passes through the inner
 * one on its way to the view.
 */
export const PageLayout = WithCustomRendererAwareState()(
  withBackButtonGloballyHiddenState()(PageLayoutView),
);
