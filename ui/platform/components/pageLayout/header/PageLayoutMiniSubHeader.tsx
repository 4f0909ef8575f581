import type { ReactNode } from 'react';
import { onDemand } from '../../../core/react/onDemand';
import { loadPart } from '../../../runtime/loaders/loadPart';
import { COLOR_MODE_TOGGLE } from '../../colorMode/ColorMode';
import { withObjectScrollerAvailabilityCheck } from '../../objectScroller/withObjectScrollerAvailabilityCheck';
import { EmployeeQuickLinks } from './EmployeeQuickLinks';
import type { MiniSubHeaderLayoutProps } from './MiniSubHeaderLayout';
import {
  MiniSubHeaderActionsSlot,
  MiniSubHeaderCustomItems,
  MiniSubHeaderItem,
} from './miniSubHeaderSlots';
import { PageObjectScroller } from './PageObjectScroller';
import { PlainSurface } from './PlainSurface';

/** Loaded on demand, since this bar isn't visible before the page has scrolled. */
const MiniSubHeaderLayout = onDemand<MiniSubHeaderLayoutProps>(
  async () => (await loadPart(import('./MiniSubHeaderLayout'))).MiniSubHeaderLayout,
);

interface PageLayoutMiniSubHeaderProps
  extends Omit<MiniSubHeaderLayoutProps, 'className' | 'customContent' | 'objectScrollerCarousel'> {
  miniSubHeaderCustomContent?: ReactNode;
  isShowObjectScroller?: boolean;
  /** The route parameter with the id of the employee or other object that the page shows. */
  objectIdParameter?: string;
  /** "OFF" keeps the bar at the top of a scrolled page light, also on a themed page. */
  colorMode?: keyof typeof COLOR_MODE_TOGGLE;
}

interface Supplied {
  isObjectScrollerAvailable?: boolean;
}

/** The parts of a page that stay visible when the page's header has scrolled out of view. */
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
        hasScroller && <PageObjectScroller objectIdParameter={objectIdParameter} />
      }
    />
  );
  return colorMode === COLOR_MODE_TOGGLE.OFF ? <PlainSurface>{bar}</PlainSurface> : bar;
}

PageLayoutMiniSubHeaderView.displayName = 'PageLayoutMiniSubHeader';
PageLayoutMiniSubHeaderView.CustomItems = MiniSubHeaderCustomItems;
PageLayoutMiniSubHeaderView.Actions = MiniSubHeaderActionsSlot;
PageLayoutMiniSubHeaderView.Item = MiniSubHeaderItem;
PageLayoutMiniSubHeaderView.EmployeeQuickLinks = EmployeeQuickLinks;

export const PageLayoutMiniSubHeader = withObjectScrollerAvailabilityCheck()(
  PageLayoutMiniSubHeaderView,
);
