/*
 * Shows a title between two icon buttons for moving back and forth. It keeps no position: the
 * owner reacts to the clicks, passes the next title and disables a button at either end. A wrapper
 * adds a text color that depends on the theme, while the color mode adds a class to the container.
 */
import { localize } from '@tovu/i18n';
import type { ReactNode, Ref } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { IconButton, type IconButtonProps } from '../buttons/IconButton';
import { useColorModeModifier } from '../colorMode/ColorMode';
import { withThemedStyles } from '../theming/withThemedStyles';
import './Carousel.css';
import './texts';

/**
 * The buttons have labels of their own, so screen readers skip the icons.
 */
const DECORATIVE = { 'aria-hidden': true } as const;

export interface CarouselProps {
  title?: ReactNode;
  onPrev?: IconButtonProps['onClick'];
  onNext?: IconButtonProps['onClick'];
  /**
   * Isn't derived from `onPrev`: a button without a handler stays enabled unless this is set.
   */
  isPrevDisabled?: boolean;
  isNextDisabled?: boolean;
  /**
   * Without it, a localized text is used, as for the next button.
   */
  prevAriaLabel?: string;
  nextAriaLabel?: string;
  prevTrackingId?: string;
  nextTrackingId?: string;
  /** Replaces the carousel's usual classes, as `titleClasses` replaces those of its title. */
  carouselClasses?: string;
  /**
   * An empty string counts as unset, here and in `carouselClasses`, so the usual class remains.
   */
  titleClasses?: string;
  /**
   * Added to the container's classes, whichever of them are in use.
   */
  className?: string;
  /**
   * Adds 'm-fade-in' to the title. The class stays the same when only the title changes, so an
   * owner who wants the effect on each step has to remount the carousel, for example by a new
   * `key`.
   */
  isAnimate?: boolean;
  ref?: Ref<HTMLDivElement>;
}

/**
 * Yields a CSS rule only if the theme has a dark background and defines a main font color.
 * Otherwise the result is falsy, and the title keeps the color it has from elsewhere.
 */
const withSurfaceColor = withThemedStyles(({ theme: { isDarkBackground, main } }) => {
  const color = isDarkBackground && main?.font?.main;
  return color && `span { color: ${color}; }`;
});

/** A title between buttons for the previous and the next page, which call `onPrev` and `onNext`. */
export const Carousel = withSurfaceColor(function Carousel({
  title = '',
  onPrev,
  onNext,
  isPrevDisabled = false,
  isNextDisabled = false,
  prevAriaLabel = localize('actions.goToPrev'),
  nextAriaLabel = localize('actions.goToNext'),
  prevTrackingId,
  nextTrackingId,
  carouselClasses,
  titleClasses,
  className,
  isAnimate = false,
  ref,
}: CarouselProps) {
  return (
    <div
      ref={ref}
      className={classNames(carouselClasses || 'c-carousel', useColorModeModifier(), className)}
    >
      <IconButton
        modifiers="m-small-items"
        iconName="icon-previous"
        iconAttrs={DECORATIVE}
        isDisabled={isPrevDisabled}
        ariaLabel={prevAriaLabel}
        onClick={onPrev}
        trackingId={prevTrackingId}
      />
      <span className={classNames(titleClasses || 'c-carousel__title', isAnimate && 'm-fade-in')}>
        <span>{title}</span>
      </span>
      <IconButton
        modifiers="m-small-items"
        iconName="icon-next"
        iconAttrs={DECORATIVE}
        isDisabled={isNextDisabled}
        ariaLabel={nextAriaLabel}
        onClick={onNext}
        trackingId={nextTrackingId}
      />
    </div>
  );
});
