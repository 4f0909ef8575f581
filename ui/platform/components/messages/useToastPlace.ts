import { type RefObject, useLayoutEffect, useState } from 'react';
import { PAGE_FOOTER_ID } from '../../core/UiConstants';

/**
 * Where a toast stands: above the page's footer with its buttons, and out of the way of what has the
 * focus.
 */
export function useToastPlace(toast: RefObject<HTMLElement | null>) {
  const [isAtTop, setIsAtTop] = useState(false);
  const [footerHeight, setFooterHeight] = useState(0);

  useLayoutEffect(() => {
    const place = () => {
      setFooterHeight(measureFooter());
      if (toast.current && isInTheWay(toast.current)) setIsAtTop((isNow) => !isNow);
    };
    place();
    document.addEventListener('focusin', place);
    window.addEventListener('resize', place);
    return () => {
      document.removeEventListener('focusin', place);
      window.removeEventListener('resize', place);
    };
  }, [toast]);

  // The buttons that float above the page stand above the toast.
  useLayoutEffect(() => {
    const tellReach = () => {
      const { offsetHeight = 0, offsetTop = 0 } = toast.current ?? {};
      const reach = offsetHeight && window.innerHeight - offsetTop;
      document.documentElement.style.setProperty('--toast-reach', `${reach}px`);
    };
    tellReach();
    window.addEventListener('resize', tellReach);
    return () => window.removeEventListener('resize', tellReach);
  });

  return {
    className: isAtTop ? 'm-at-top' : undefined,
    style: { '--toast-footer': `${footerHeight}px` },
  };
}

/** The part of the window's lower end that the page's footer takes while one scrolls. */
function measureFooter() {
  const footer = document.getElementById(PAGE_FOOTER_ID)?.getBoundingClientRect();
  if (!footer?.height || Math.round(footer.bottom) < window.innerHeight) return 0;
  return Math.max(0, window.innerHeight - footer.top);
}

/** Whether the toast covers the focused element, and wouldn't at the window's other end. */
function isInTheWay(toast: HTMLElement) {
  const focused = document.activeElement;
  if (!focused || focused === document.body || toast.contains(focused)) return false;
  const { left, right, top, bottom } = toast.getBoundingClientRect();
  const field = focused.getBoundingClientRect();
  const covers = (from: number, to: number) =>
    field.left < right && field.right > left && field.top < to && field.bottom > from;
  return covers(top, bottom) && !covers(window.innerHeight - bottom, window.innerHeight - top);
}
