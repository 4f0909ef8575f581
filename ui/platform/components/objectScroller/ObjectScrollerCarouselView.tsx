import { localize } from '@tovu/i18n';
import { useRef } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { Carousel, type CarouselProps } from '../display/Carousel';
import { useStepFocus } from './useStepFocus';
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
