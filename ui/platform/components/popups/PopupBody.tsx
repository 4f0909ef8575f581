/*
 * Renders the scrolling middle of a popup and tells its descendants, through a context, that they
 * are inside one. One ref to the element serves the caller, the scroll observer, the tab index and
 * the scrolling methods. Those methods are offered through `ref`, whereas `bodyRef` gives the
 * element itself.
 */
import { createContext, type ReactNode, type Ref, useEffect, useImperativeHandle } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useSharedRef } from '../../core/react/hooks/useSharedRef';
import { Scroll, type ScrollOptions } from '../../core/scrolling/Scroll';
import { ScrollObserver } from '../../core/scrolling/ScrollObserver';
import { DefaultOn } from '../density/Density';
import { useScrollerTabIndex } from './useScrollerTabIndex';

/** Whether a component is rendered in the body of a popup. */
export const InsidePopupBodyContext = createContext(false);

export interface PopupBodyMethods {
  scrollToTop(options?: ScrollOptions): void;
  scrollToBottom(options?: ScrollOptions): void;
}

export interface PopupBodyProps {
  noPaddings?: boolean;
  /** A ref to the element of the popup's body, which scrolls. */
  bodyRef?: Ref<HTMLDivElement>;
  children?: ReactNode;
  ref?: Ref<PopupBodyMethods>;
}

export function PopupBody({ noPaddings = false, bodyRef, children, ref }: PopupBodyProps) {
  const [body, setBody] = useSharedRef(bodyRef);

  // Any offset above 0 sets the class, and a return to the top removes it. The observer is
  // disposed of on unmount, so it doesn't outlive the element.
  useEffect(() => {
    const element = body.current;
    if (!element) return undefined;
    const observer = ScrollObserver.for({ container: element });
    // Sets the class without a state, since rendering would remove classes that other scripts have added.
    observer.onScroll(({ scrollOffset }) => {
      element.classList.toggle('m-scrolled', scrollOffset > 0);
    });
    return () => observer.dispose();
  }, [body]);
  useImperativeHandle(ref, () => {
    const scrollTo = (getTop: () => number, options?: ScrollOptions) => {
      new Scroll(body.current).to(() => 0, getTop, options);
    };
    return {
      scrollToTop: (options) => scrollTo(() => 0, options),
      // The full height is more than the greatest possible offset, and the browser stops at the
      // end: 900 pixels of content in a 200 pixel body end at 700.
      scrollToBottom: (options) => scrollTo(() => body.current?.scrollHeight ?? 0, options),
    };
  }, [body]);

  return (
    <DefaultOn>
      <InsidePopupBodyContext value={true}>
        <div
          ref={setBody}
          tabIndex={useScrollerTabIndex(body)}
          className={classNames('c-popup__body', { 'm-no-paddings': noPaddings })}
        >
          <div className="c-popup__body-shadow" />
          {children}
        </div>
      </InsidePopupBodyContext>
    </DefaultOn>
  );
}
