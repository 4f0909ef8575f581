import { type ReactNode, type RefObject, useContext, useLayoutEffect, useRef } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useIsMobileBreakpoint } from '../../core/react/hooks/modifierHooks';
import { AutoSizer } from '../display/AutoSizer';
import { PageLayoutTabsContext } from '../tabs/PageLayoutTabsContext';
import { PAGE_LAYOUT_CONSTANTS } from '../tabs/pageLayoutConstants';
import { ContentScrollSubscriber, type ScrollModel } from './ScrollModel';
import './PageLayoutContent.css';

const { PADDING_CLASSES } = PAGE_LAYOUT_CONSTANTS;
export type PagePaddings = keyof typeof PADDING_CLASSES;

export interface PageLayoutContentProps {
  children?: ReactNode;
  paddings?: PagePaddings;
  /** A bar above the content that doesn't move when the content scrolls sideways. */
  contentBar?: ReactNode;
  /** The scroll position that the content shares with the footer's scrollbar. Set by `PageLayout`. */
  scrollModel?: ScrollModel;
}

/** The content of a page. If it is too wide, it scrolls in a container of its own. */
export function PageLayoutContent({
  children,
  paddings,
  contentBar = null,
  scrollModel,
}: PageLayoutContentProps) {
  const hasTabs = useContext(PageLayoutTabsContext)?.hasTabs;
  const isMobile = useIsMobileBreakpoint();
  const { box, publish } = useScrollModel(scrollModel);
  useClipping(box);
  return (
    <div
      className={classNames('l-page-layout-content', paddings && PADDING_CLASSES[paddings])}
      role={hasTabs ? 'tabpanel' : undefined}
    >
      <div className="l-page-layout-content__bar">{contentBar}</div>
      <div className="l-page-layout-content__wrap">
        <div ref={box} className="l-page-layout-content__h-scroll-wrap" onScroll={publish}>
          {scrollModel && !isMobile && (
            // Also watches the height, the only size that changes when content that is too wide loads late.
            <AutoSizer DEPRECATED_isMakeParentRelative onResize={publish} />
          )}
          {children}
        </div>
      </div>
    </div>
  );
}

/** In browsers that can't clip vertically only, the container scrolls only if its content is too wide. */
function useClipping(box: RefObject<HTMLElement | null>) {
  useLayoutEffect(() => {
    const element = box.current;
    if (!element || getComputedStyle(element).overflowY === 'clip') return undefined;
    const observer = new ResizeObserver(() => {
      element.toggleAttribute('data-fits', element.scrollWidth <= element.clientWidth);
    });
    observer.observe(element);
    return () => observer.disconnect();
  }, [box]);
}

/** Reports the scroll position of the page's content to the model, and follows changes of the model. */
function useScrollModel(model?: ScrollModel) {
  const box = useRef<HTMLDivElement>(null);
  const subscriber = useRef<ContentScrollSubscriber>(undefined);
  const publish = () => {
    if (box.current) subscriber.current?.publishModel(box.current);
  };
  useLayoutEffect(() => {
    if (!model) return undefined;
    const own = new ContentScrollSubscriber(model, () => {
      if (box.current) own.applyChangesToMasterElement(box.current);
    });
    subscriber.current = own;
    return () => {
      own.unRegister();
      subscriber.current = undefined;
    };
  }, [model]);
  // Reports the content's width after each rendering, since a table may have got another column.
  useLayoutEffect(publish);
  return { box, publish };
}
