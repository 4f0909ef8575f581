import { localize } from '@tovu/i18n';
import { type RefObject, useLayoutEffect, useRef } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { Carousel, type CarouselProps } from '../display/Carousel';
import type { ScrollerProps } from './withObjectScroller';
import './ObjectScrollerCarousel.css';
import './texts';

type Passed =
  | 'className'
  | 'isAnimate'
  | 'prevAriaLabel'
  | 'nextAriaLabel'
  | 'prevTrackingId'
  | 'nextTrackingId';

interface ObjectScrollerCarouselViewProps extends ScrollerProps, Pick<CarouselProps, Passed> {
  isCompact?: boolean;
}

/** Shows "2 of 3" between two buttons, whose callbacks load the previous or next record. */
export function ObjectScrollerCarouselView({
  currentObjectNumber,
  objectsAmount,
  hasNextObject,
  hasPreviousObject,
  onNextObject,
  onPreviousObject,
  isCompact,
  className,
  prevAriaLabel,
  nextAriaLabel,
  prevTrackingId,
  nextTrackingId,
  isAnimate,
}: ObjectScrollerCarouselViewProps) {
  const ref = useRef<HTMLDivElement>(null);
  const noteStep = useStepFocus(ref, currentObjectNumber);
  const step = (isForward: boolean) => {
    noteStep(isForward);
    if (isForward) onNextObject?.();
    else onPreviousObject?.();
  };
  return (
    <Carousel
      ref={ref}
      prevAriaLabel={prevAriaLabel}
      nextAriaLabel={nextAriaLabel}
      prevTrackingId={prevTrackingId}
      nextTrackingId={nextTrackingId}
      isAnimate={isAnimate}
      carouselClasses={classNames('c-object-scroller-carousel', isCompact && 'm-compact')}
      className={className}
      titleClasses="c-object-scroller-carousel__title"
      title={`${currentObjectNumber} ${localize('core.of')} ${objectsAmount}`}
      isPrevDisabled={!hasPreviousObject}
      isNextDisabled={!hasNextObject}
      onPrev={() => step(false)}
      onNext={() => step(true)}
    />
  );
}

/** The latest click on "previous" or "next", until the page shows that record, such as an employee. */
let step: { isForward: boolean; objectNumber: number } | undefined;

/**
 * Each step loads a new page, where the clicked button receives the focus again, so that the user can go on
 * by keyboard. If that button is disabled, because there is no further object, the button for the other
 * direction receives the focus.
 */
function useStepFocus(scroller: RefObject<HTMLElement | null>, objectNumber = 0) {
  useLayoutEffect(() => {
    if (step?.objectNumber !== objectNumber) return;
    const { isForward } = step;
    const [previous, next] = scroller.current?.querySelectorAll('button') ?? [];
    const [wanted, other] = isForward ? [next, previous] : [previous, next];
    const target = wanted?.disabled ? other : wanted;
    if (!target || !isFocusFree(target, wanted)) return;
    target.focus({ preventScroll: true });
    // Forgets the click once its button has the focus again. A page can render the buttons twice, in its
    // header and in the bar that replaces the header while scrolling. The hidden ones can't receive the
    // focus.
    if (document.activeElement === target) step = undefined;
  }, [scroller, objectNumber]);

  return (isForward: boolean) => {
    step = { isForward, objectNumber: objectNumber + (isForward ? 1 : -1) };
  };
}

/** Whether the focus was lost with the previous page or with a disabled button, not moved by the user. */
const isFocusFree = (target: Element, pressed?: Element) =>
  document.activeElement === pressed || document.activeElement?.contains(target);
