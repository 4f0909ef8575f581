import { type ReactNode, useRef } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useScrollerTabIndex } from '../popups/useScrollerTabIndex';
import './TwoScrollLayout.css';

interface WithChildren {
  children?: ReactNode;
}

interface TwoScrollLayoutProps extends WithChildren {
  isWithoutControlBar?: boolean;
  /** Whether only the list or only an item's details are visible, however wide the window is. */
  isOnlyMobileView?: boolean;
  isHadDynamicFooter?: boolean;
  isHasTwoMobileHeaderBars?: boolean;
  isOpenFiltersBox?: boolean;
  isOpenSortingBox?: boolean;
  isNoAnimation?: boolean;
  /** Whether phones show the details of an item, which are the right side, instead of the list. */
  isOpened?: boolean;
  className?: string;
}

/** Two sides that scroll separately: a list, and the details of its selected item. */
export const TwoScrollLayout = ({
  isWithoutControlBar = true,
  isOnlyMobileView,
  isHadDynamicFooter,
  isHasTwoMobileHeaderBars,
  isOpenFiltersBox,
  isOpenSortingBox,
  isNoAnimation,
  isOpened,
  className,
  children,
}: TwoScrollLayoutProps) => (
  <div
    className={classNames(
      'two-scroll-lt',
      {
        'without-control-bar': isWithoutControlBar,
        'm-only-mobile-view': isOnlyMobileView,
        'm-has-dynamic-footer': isHadDynamicFooter,
        'm-has-2-mob-header-bars': isHasTwoMobileHeaderBars,
        'open-filters-box': isOpenFiltersBox,
        'open-sorting-box': isOpenSortingBox,
        'no-animation': isNoAnimation,
        opened: isOpened,
      },
      className,
    )}
  >
    {children}
  </div>
);

const TwoScrollLayoutHeader = ({ children }: WithChildren) => (
  <div className="header">{children}</div>
);

const TwoScrollLayoutBar = ({
  isOnlyDesktopLayout,
  children,
}: WithChildren & { isOnlyDesktopLayout?: boolean }) => (
  <div className={classNames('two-scroll-lt__bar', isOnlyDesktopLayout && 'only-desktop-lt')}>
    {children}
  </div>
);

const TwoScrollLayoutActionBar = ({ children }: WithChildren) => (
  <div className="action-bar">{children}</div>
);

const TwoScrollLayoutBody = ({ children }: WithChildren) => (
  <div className="body">
    <div className="content-box">{children}</div>
  </div>
);

/** A box that scrolls, by keyboard too. */
function DataBox({ className, children }: WithChildren & { className?: string }) {
  const box = useRef<HTMLDivElement>(null);
  return (
    <div ref={box} tabIndex={useScrollerTabIndex(box)} className={classNames('data-lt', className)}>
      {children}
    </div>
  );
}

interface SideProps extends WithChildren {
  className?: string;
  /** Whether the content of this side of the layout is in a box that scrolls. */
  isDataLayout?: boolean;
}

const TwoScrollLayoutLeftSide = ({ className, isDataLayout, children }: SideProps) => (
  <div className="left-side">
    {isDataLayout ? <DataBox className={className}>{children}</DataBox> : children}
  </div>
);

interface RightSideProps extends SideProps {
  buttonsLayoutClassName?: string;
  /** Renders the buttons below the selected item's details, which are the layout's right side. */
  renderButtons?: () => ReactNode;
}

const TwoScrollLayoutRightSide = ({
  className,
  buttonsLayoutClassName,
  isDataLayout = true,
  renderButtons,
  children,
}: RightSideProps) => (
  <div className="right-side">
    {isDataLayout ? (
      <>
        <DataBox className={classNames(renderButtons && 'with-buttons', className)}>
          {children}
        </DataBox>
        {renderButtons && (
          <div className={classNames('buttons-lt', buttonsLayoutClassName)}>{renderButtons()}</div>
        )}
      </>
    ) : (
      children
    )}
  </div>
);

TwoScrollLayout.Header = Object.assign(TwoScrollLayoutHeader, {
  Bar: TwoScrollLayoutBar,
  ActionBar: TwoScrollLayoutActionBar,
});
TwoScrollLayout.Body = Object.assign(TwoScrollLayoutBody, {
  LeftSide: TwoScrollLayoutLeftSide,
  RightSide: TwoScrollLayoutRightSide,
});
