import { type CSSProperties, type ReactNode, type Ref, useRef, useState } from 'react';
import { classNames, isField } from '../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { getKey, listChildren } from '../../core/react/listChildren';
import { PREFERS_REDUCED_MOTION } from '../../core/UiConstants';
import { withThemedStyles } from '../theming/withThemedStyles';
import { BasicSlide } from './BasicSlide';
import { LazySliderEngine } from './LazySliderEngine';
import { SliderArrow } from './SliderArrow';
import { SliderPagination } from './SliderPagination';
import { type SliderControl, useSlider } from './useSlider';
import './Slider.css';

/** How a slider renders the markers of its pages. */
export const SLIDER_MODES = { NORMAL: 'NORMAL', TRANSPARENT: 'TRANSPARENT' } as const;

interface SliderProps {
  children?: ReactNode;
  mode?: keyof typeof SLIDER_MODES;
  /** Wraps each child, so that content that is too high for a slide can be opened in a popup. */
  withSlideWrapper?: boolean;
  isUseShowMoreForUnfitSlides?: boolean;
  showMorePopupTitle?: ReactNode;
  initialSlideIndex?: number;
  slidesToShow?: number;
  /** The number of slides by which an arrow moves the slider. */
  slidesToScroll?: number;
  /** The number of slides that stand below one another. */
  rows?: number;
  /** Whether each slide has its own width. */
  isVariableWidth?: boolean;
  /** Whether the first slide follows the last one. */
  isInfinite?: boolean;
  /** Centres the current slide, with the edges of the previous and the next slide beside it. */
  isCenterMode?: boolean;
  /** How much of the previous and the next slide is visible beside a centred one, as a CSS length. */
  centerPadding?: string;
  withSideShadows?: boolean;
  isArrowsShown?: boolean;
  isArrowsOutside?: boolean;
  isPaginationShown?: boolean;
  isBottomPadding?: boolean;
  /** Whether slides beyond the edges of the slider are visible, too. */
  isSidesOverflow?: boolean;
  isAdaptiveHeightEnabled?: boolean;
  /** Whether the arrow keys move the slider to another page of slides. */
  isBasicAccessibilityEnabled?: boolean;
  isAutoplayEnabled?: boolean;
  /** How long each page of slides is shown, in ms. */
  autoplaySpeed?: number;
  shouldPauseOnHover?: boolean;
  shouldPauseOnFocus?: boolean;
  shouldPauseOnDotsHover?: boolean;
  /** The approximate duration of a move to another slide, in ms. */
  speed?: number;
  /** Called with the indexes of the current and the next slide. */
  onBeforeChange?: (current: number, next: number) => void;
  onAfterChange?: (current: number) => void;
  /** A ref to the methods that move the slider. */
  sliderControlRef?: Ref<SliderControl>;
  className?: string;
}

const withMarkerColor = withThemedStyles<SliderProps>(({ theme, mode }) => {
  const isThemed = mode !== SLIDER_MODES.TRANSPARENT && !theme.isDarkBackground;
  if (!isThemed || !theme.accent?.color) return undefined;
  return `.m-active > .c-basic-slider-pagination__page { background-color: ${theme.accent.color} !important; }`;
});

function SliderView({
  children,
  mode = SLIDER_MODES.NORMAL,
  withSlideWrapper = true,
  isUseShowMoreForUnfitSlides = true,
  showMorePopupTitle,
  initialSlideIndex = 0,
  slidesToShow = 1,
  slidesToScroll = 1,
  rows = 1,
  isVariableWidth = false,
  isInfinite = true,
  isCenterMode = false,
  centerPadding,
  withSideShadows = false,
  isArrowsShown = true,
  isArrowsOutside = true,
  isPaginationShown = true,
  isBottomPadding = true,
  isSidesOverflow = false,
  isAdaptiveHeightEnabled = false,
  isBasicAccessibilityEnabled = false,
  isAutoplayEnabled = false,
  autoplaySpeed = 5000,
  shouldPauseOnHover = false,
  shouldPauseOnFocus = false,
  shouldPauseOnDotsHover = false,
  speed = 250,
  onBeforeChange,
  onAfterChange,
  sliderControlRef,
  className,
}: SliderProps) {
  const root = useRef<HTMLDivElement>(null);
  const [viewport, setViewport] = useState<HTMLDivElement | null>(null);
  const slides = listChildren(children);
  const columns = toColumns(slides, rows);
  const { page, pageCount, goNext, goPrev, goToPage, connect } = useSlider({
    viewport,
    slideCount: columns.length,
    autoplay: {
      isEnabled: isAutoplayEnabled,
      interval: autoplaySpeed,
      root,
      pauseStates: [
        shouldPauseOnHover && ':hover',
        shouldPauseOnFocus && ':focus-within',
        shouldPauseOnDotsHover && ':has(.c-basic-slider-pagination:hover)',
      ],
    },
    initialSlideIndex,
    slidesToScroll,
    isAdaptiveHeightEnabled,
    onBeforeChange,
    onAfterChange,
    sliderControlRef,
  });

  const hasArrows = isArrowsShown && pageCount > 1;
  const hasShadows =
    withSideShadows &&
    isCenterMode &&
    Boolean(Number.parseInt(centerPadding ?? '', 10)) &&
    slides.length > 1;
  const style: CSSProperties & Record<`--${string}`, string | number | undefined> = {
    '--slides-to-show': slidesToShow,
    '--center-padding': isCenterMode ? centerPadding : undefined,
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: handles the keys of the slides in it.
    <div
      ref={root}
      className={classNames(
        'c-slider',
        {
          'm-no-padding': !isBottomPadding,
          'm-arrows-outside': hasArrows && isArrowsOutside,
          'm-show-sides-overflow': isSidesOverflow,
          'm-multiline': rows > 1,
          'm-variable-width': isVariableWidth,
        },
        useBackgroundModifiers(),
        // Swipes in the slider don't move the page.
        'no-swipe no-swipe-ignore-h-scroll',
        className,
      )}
      style={style}
      onKeyDown={(event) => {
        if (!isBasicAccessibilityEnabled || isField(event.target)) return;
        if (event.key === 'ArrowRight') goNext();
        if (event.key === 'ArrowLeft') goPrev();
      }}
    >
      {hasShadows && (
        <div className="c-slider__side-shadows m-left" style={{ width: centerPadding }} />
      )}
      {hasArrows && (
        <SliderArrow
          isOverSlides={!isArrowsOutside}
          isDisabled={!isInfinite && page === 0}
          trackingId="263847ff-b051-4aa6-9806-e2f51e2fe995"
          onClick={goPrev}
        />
      )}
      <div ref={setViewport} className="c-slider__viewport">
        <div className="c-slider__track">
          {columns.map((column, index) => (
            <div key={getKey(column[0], index)} className="c-slider__slide">
              {withSlideWrapper
                ? column.map((slide, row) => (
                    <BasicSlide
                      key={getKey(slide, row)}
                      isUseShowMore={isUseShowMoreForUnfitSlides}
                      showMorePopupTitle={showMorePopupTitle}
                    >
                      {slide}
                    </BasicSlide>
                  ))
                : column}
            </div>
          ))}
        </div>
      </div>
      {hasArrows && (
        <SliderArrow
          isOverSlides={!isArrowsOutside}
          isRight
          isDisabled={!isInfinite && page >= pageCount - 1}
          trackingId="89f19f9d-9fd1-4022-9860-7263c1c4074b"
          onClick={goNext}
        />
      )}
      {hasShadows && (
        <div className="c-slider__side-shadows m-right" style={{ width: centerPadding }} />
      )}
      {isPaginationShown && pageCount > 1 && (
        <SliderPagination
          pageCount={pageCount}
          current={page}
          isTransparent={mode === SLIDER_MODES.TRANSPARENT}
          onSelect={goToPage}
        />
      )}
      <LazySliderEngine
        viewport={viewport}
        onReady={connect}
        options={{
          align: isCenterMode ? 'center' : 'start',
          containScroll: isCenterMode ? false : 'trimSnaps',
          loop: isInfinite,
          slidesToScroll,
          duration: PREFERS_REDUCED_MOTION ? 0 : speed / 20,
        }}
      />
    </div>
  );
}
SliderView.MODES = SLIDER_MODES;
SliderView.displayName = 'Slider';

/** Shows its children as slides, a few at a time. */
export const Slider = withMarkerColor(SliderView);

/** Groups the slides into columns of `rows` slides. */
function toColumns(slides: readonly ReactNode[], rows: number) {
  const count = Math.ceil(slides.length / rows);
  return Array.from({ length: count }, (_, index) =>
    slides.slice(index * rows, (index + 1) * rows),
  );
}
