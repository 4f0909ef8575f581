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

/** "2 of 3" between two buttons, for owners that step by themselves. */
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

/** The last press, until its object is shown. */
let step: { isForward: boolean; objectNumber: number } | undefined;

/**
 * Each step brings a new page. There the same button gets the focus back, or nobody could step on by
 * keyboard; at the end of the list, it is the one that leads back.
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
