import type { ReactNode } from 'react';
import { COLOR_MODE_TOGGLE } from '../../colorMode/ColorMode';
import { EmployeeLinks } from '../../employeeLinks/EmployeeLinks';
import { ObjectScrollerCarousel } from '../../objectScroller/ObjectScrollerCarousel';
import { withObjectScrollerAvailabilityCheck } from '../../objectScroller/withObjectScrollerAvailabilityCheck';
import { MiniSubHeaderLayout, type MiniSubHeaderLayoutProps } from './MiniSubHeaderLayout';
import { PlainSurface } from './PlainSurface';

interface PageLayoutMiniSubHeaderProps
  extends Omit<MiniSubHeaderLayoutProps, 'className' | 'customContent' | 'objectScrollerCarousel'> {
  miniSubHeaderCustomContent?: ReactNode;
  isShowObjectScroller?: boolean;
  /** The route parameter that holds the id of the object. */
  objectIdParameter?: string;
  /** "OFF" keeps the bar light on a themed page. */
  colorMode?: keyof typeof COLOR_MODE_TOGGLE;
}

interface Supplied {
  isObjectScrollerAvailable?: boolean;
}

/** What a page keeps in reach when its own header has gone. */
function PageLayoutMiniSubHeaderView({
  miniSubHeaderCustomContent,
  isShowObjectScroller = true,
  objectIdParameter = 'id',
  isObjectScrollerAvailable,
  colorMode,
  ...props
}: PageLayoutMiniSubHeaderProps & Supplied) {
  const hasScroller = isObjectScrollerAvailable && isShowObjectScroller;
  const bar = (
    <MiniSubHeaderLayout
      {...props}
      customContent={miniSubHeaderCustomContent}
      objectScrollerCarousel={
        hasScroller && <ObjectScrollerCarousel objectIdParameter={objectIdParameter} />
      }
    />
  );
  return colorMode === COLOR_MODE_TOGGLE.OFF ? <PlainSurface>{bar}</PlainSurface> : bar;
}

PageLayoutMiniSubHeaderView.displayName = 'PageLayoutMiniSubHeader';
PageLayoutMiniSubHeaderView.CustomItems = MiniSubHeaderLayout.CustomItems;
PageLayoutMiniSubHeaderView.Actions = MiniSubHeaderLayout.Actions;
PageLayoutMiniSubHeaderView.Item = MiniSubHeaderLayout.Item;
PageLayoutMiniSubHeaderView.EmployeeQuickLinks = EmployeeLinks;

export const PageLayoutMiniSubHeader = withObjectScrollerAvailabilityCheck()(
  PageLayoutMiniSubHeaderView,
);
