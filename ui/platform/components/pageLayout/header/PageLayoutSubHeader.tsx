import { cloneElement, isValidElement, type ReactElement, type ReactNode } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../../core/react/hooks/modifierHooks';
import { getKey, listChildren } from '../../../core/react/listChildren';
import { onDemand } from '../../../core/react/onDemand';
import { isSlot } from '../../../core/react/slots';
import { loadPart } from '../../../runtime/loaders/loadPart';
import type { CrudPageCategories } from '../../tabs/CrudPageCategories';
import {
  PAGE_LAYOUT_CONSTANTS,
  type PageAppearance,
  type PageStyling,
} from '../../tabs/pageLayoutConstants';
import { Category, CategoryGroup } from '../../tabs/parseCategories';
import { PlainSurface } from './PlainSurface';
import { SubHeaderLayout } from './SubHeaderLayout';
import './PageLayoutSubHeader.css';

const Room = () => <div className="l-page-layout-sub-header__tabs-room" />;

/** The tabs of a page, for parts of the client that other teams build and deploy. */
const PageTabs = Object.assign(
  onDemand<Parameters<typeof CrudPageCategories>[0]>(
    async () => (await loadPart(import('../../tabs/CrudPageCategories'))).CrudPageCategories,
    Room,
  ),
  { Category, CategoryGroup, isInPageFrame: true },
);

const { APPEARANCE, STYLING } = PAGE_LAYOUT_CONSTANTS;

export interface PageFrame {
  appearance?: PageAppearance;
  styling?: PageStyling;
}

interface PageLayoutSubHeaderProps extends PageFrame {
  /** A single bar below the page's header, or several bars, each in a `SubHeaderItem`. */
  children?: ReactNode;
  className?: string;
  /** Whether bars such as the page's tabs have no wrapper, as in the manager self-service (MSS). */
  isMSS?: boolean;
}

/** The bars between a page's header and its content, such as its tabs. */
export function PageLayoutSubHeader({
  children,
  className,
  appearance,
  styling,
  isMSS = false,
}: PageLayoutSubHeaderProps) {
  const isPlain = isMSS || appearance === APPEARANCE.DASHBOARD;
  const isFramed = isPlain || appearance === APPEARANCE.WORKSPACE;
  const isOnDark = useBackgroundModifiers().length > 0;
  const hasOwnSurface = isOnDark && !isFramed && styling !== STYLING.SVG_BACKGROUND;
  const subHeader = (
    <div
      className={classNames('l-page-layout-sub-header', hasOwnSurface && 'm-on-dark', className)}
    >
      {listBars(children).map(({ key, item }) => {
        const content = addFrame(item, { appearance, styling });
        return (
          <div key={key} className="l-page-layout-sub-header__bar">
            {isPlain ? content : <PageLayoutSubHeaderContent child={content} />}
          </div>
        );
      })}
    </div>
  );
  return hasOwnSurface ? <PlainSurface>{subHeader}</PlainSurface> : subHeader;
}

function listBars(children: ReactNode): { key: string | number; item: ReactNode }[] {
  const list = listChildren(children);
  const items = list.filter((child) => isSlot(child, SubHeaderItem));
  if (!items.length) return [{ key: 0, item: list.length > 1 ? list : list[0] }];
  if (items.length < list.length) throw new Error('<PageLayoutSubHeader> misconfiguration');
  return items.map((item, index) => ({ key: getKey(item, index), item: item.props.children }));
}

/** Tells tabs on which kind of page they are, since their look depends on it. */
function addFrame(item: ReactNode, frame: PageFrame) {
  if (isTabs(item)) return cloneElement(item, frame);
  if (isSlot(item, SubHeaderLayout)) return cloneElement(item, frame);
  return item;
}

/** Recognizes tabs by a property of their component, whose code is only loaded on pages with tabs. */
const isTabs = (item: ReactNode): item is ReactElement<PageFrame> =>
  isValidElement(item) && typeof item.type === 'function' && 'isInPageFrame' in item.type;

/** One of several bars between a page's header and its content. This component renders nothing itself. */
export const SubHeaderItem = (_props: { children?: ReactNode }) => null;

const PageLayoutSubHeaderContent = ({ child }: { child: ReactNode }) => (
  <div
    className={classNames(
      'l-page-layout-sub-header__categories',
      !hasCells(child) && 'm-max-width',
    )}
  >
    {child}
  </div>
);

const hasCells = (child: ReactNode) =>
  isValidElement(child) &&
  Boolean((child as ReactElement<{ leftCell?: ReactNode }>).props.leftCell);

PageLayoutSubHeader.Categories = PageTabs;
PageLayoutSubHeader.SubHeaderLayout = SubHeaderLayout;
PageLayoutSubHeader.SubHeader = SubHeaderLayout;
PageLayoutSubHeader.SubHeaderItem = SubHeaderItem;
PageLayoutSubHeader.PageLayoutSubHeaderContent = PageLayoutSubHeaderContent;
