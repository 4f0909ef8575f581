import { type RefObject, useLayoutEffect } from 'react';

/** The last press, until its object is shown. */
let step: { isForward: boolean; objectNumber: number } | undefined;

/**
 * Each step brings a new page. There the same button gets the focus back, or nobody could step on by
 * keyboard; at the end of the list, it is the one that leads back.
 */
export function useStepFocus(scroller: RefObject<HTMLElement | null>, objectNumber = 0) {
  useLayoutEffect(() => {
    if (step?.objectNumber !== objectNumber) return;
    const { isForward } = step;
    const [previous, next] = scroller.current?.querySelectorAll('button') ?? [];
    const [wanted, other] = isForward ? [next, previous] : [previous, next];
    const target = wanted?.disabled ? other : wanted;
    if (!target || !isFocusFree(target, wanted)) return;
    target.focus({ preventScroll: true });
    // A scroller that is out of sight leaves it to the other one of the page.
    if (document.activeElement === target) step = undefined;
  }, [scroller, objectNumber]);

  return (isForward: boolean) => {
    step = { isForward, objectNumber: objectNumber + (isForward ? 1 : -1) };
  };
}

/** Nobody has moved it elsewhere: it went with the page, or with the button that has been disabled. */
const isFocusFree = (target: Element, pressed?: Element) =>
  document.activeElement === pressed || document.activeElement?.contains(target);
