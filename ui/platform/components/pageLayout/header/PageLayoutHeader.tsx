import type { ReactNode } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import type { BackFallback } from '../../../core/navigators/BackButtonService';
import { useBackgroundModifiers } from '../../../core/react/hooks/modifierHooks';
import { listChildren } from '../../../core/react/listChildren';
import { CollapsibleButtonsGroup } from '../../buttonRows/CollapsibleButtonsGroup';
import { BackButton } from '../../buttons/BackButton';
import { withObjectScrollerAvailabilityCheck } from '../../objectScroller/withObjectScrollerAvailabilityCheck';
import { PAGE_LAYOUT_CONSTANTS } from '../../tabs/pageLayoutConstants';
import type { PagePaddings } from '../PageLayoutContent';
import { EmployeeQuickLinks } from './EmployeeQuickLinks';
import {
  PageLayoutActionsIcons,
  PageLayoutHeaderActions,
  PageLayoutSuperHeader,
} from './headerSlots';
import { PageObjectScroller } from './PageObjectScroller';
import { PlainSurface } from './PlainSurface';
import './PageLayoutHeader.css';

export interface PageLayoutHeaderProps {
  title?: string;
  /** Where the back button leads if the user didn't come from another page of the client. */
  backButtonFallback?: BackFallback;
  /** Renders an additional row, such as the employee whom the page is about. */
  renderCustomContent?: () => ReactNode;
  isDisplayBackButton?: boolean;
  isDisplayTitleOnMobile?: boolean;
  isShowObjectScroller?: boolean;
  /** The route parameter with the id of the employee or other object that the page shows. */
  objectIdParameter?: string;
  /** If false, the header's elements have the colours for a light background, also on a dark page. */
  isMaximumThemingEnabled?: boolean;
  isAddSubHeaderExtraBottomIndentInDarkMode?: boolean;
  paddings?: PagePaddings;
  /** Actions that stay in the header's popover, for older pages that pass their buttons as children. */
  collapsedChildren?: ReactNode;
  /**
   * Whoever uses `PageLayout` gives it the page's actions as `HeaderActions` here, and content above the title as
   * a `SuperHeader`. This header gets the row of buttons that `PageLayout` made of the actions.
   */
  children?: ReactNode;
  /** Content that stands above all else in the page's header. Set by `PageLayout`. */
  superHeader?: ReactNode;
}

interface Supplied {
  isObjectScrollerAvailable?: boolean;
}

/** The header of a page, with the title, the back button and the actions. */
function PageLayoutHeaderView({
  title,
  backButtonFallback,
  renderCustomContent,
  isDisplayBackButton = true,
  isDisplayTitleOnMobile,
  isShowObjectScroller = true,
  objectIdParameter = 'id',
  isObjectScrollerAvailable,
  isMaximumThemingEnabled = true,
  isAddSubHeaderExtraBottomIndentInDarkMode,
  paddings,
  superHeader,
  children,
}: PageLayoutHeaderProps & Supplied) {
  const customContent = renderCustomContent?.();
  const hasCustomContent = Boolean(customContent);
  const hasScroller = isObjectScrollerAvailable && isShowObjectScroller;
  const hasMainRow = isDisplayBackButton || title || listChildren(children).length > 0;
  const header = (
    <div
      className={classNames(
        'l-page-layout-header',
        isAddSubHeaderExtraBottomIndentInDarkMode && 'm-extra-bottom-indent',
        paddings && PAGE_LAYOUT_CONSTANTS.PADDING_CLASSES[paddings],
      )}
    >
      {superHeader}
      {hasMainRow && (
        <div className="l-page-layout-header__row">
          {isDisplayBackButton && (
            <div className="l-page-layout-header__back-button">
              <BackButton isHideLabel fallback={backButtonFallback} />
            </div>
          )}
          {title && <Title title={title} isDisplayTitleOnMobile={isDisplayTitleOnMobile} />}
          <div className="l-page-layout-header__actions">{children}</div>
        </div>
      )}
      {(hasCustomContent || hasScroller) && (
        <div
          className={classNames(
            'l-page-layout-header__row',
            hasCustomContent && 'm-with-custom-content',
            hasScroller && 'm-with-object-scroller',
          )}
        >
          {hasScroller && <PageObjectScroller objectIdParameter={objectIdParameter} />}
          {hasCustomContent && (
            <div className="l-page-layout-header__custom-content">{customContent}</div>
          )}
        </div>
      )}
    </div>
  );
  return isMaximumThemingEnabled ? header : <PlainSurface>{header}</PlainSurface>;
}

/** Other elements refer to the heading by its id, to name the page. */
const Title = ({
  title,
  isDisplayTitleOnMobile,
}: Pick<PageLayoutHeaderProps, 'title' | 'isDisplayTitleOnMobile'>) => (
  <h1
    id="feature-title"
    className={classNames(
      'l-page-layout-header__title',
      isDisplayTitleOnMobile && 'm-display-mobile',
      useBackgroundModifiers(),
    )}
  >
    {title}
  </h1>
);

PageLayoutHeaderView.displayName = 'PageLayoutHeader';
PageLayoutHeaderView.SuperHeader = PageLayoutSuperHeader;
PageLayoutHeaderView.HeaderActions = PageLayoutHeaderActions;
PageLayoutHeaderView.Icons = PageLayoutActionsIcons;
PageLayoutHeaderView.CollapsibleItem = CollapsibleButtonsGroup.CollapsibleItem;
PageLayoutHeaderView.EmployeeQuickLinks = EmployeeQuickLinks;

export const PageLayoutHeader = withObjectScrollerAvailabilityCheck()(PageLayoutHeaderView);
