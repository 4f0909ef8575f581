import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { EngineApi } from './SliderEngine';
import { type AutoplayOptions, useAutoplay } from './useAutoplay';

/** The methods of a slider's ref, which move the slider and switch its autoplay on and off. */
export interface SliderControl {
  /** Moves to the page with the slide of the given index. */
  goTo(index: number): void;
  goNext(): void;
  goPrev(): void;
  play(): void;
  pause(): void;
}

interface SliderOptions {
  viewport: HTMLElement | null;
  slideCount: number;
  initialSlideIndex: number;
  slidesToScroll: number;
  isAdaptiveHeightEnabled: boolean;
  autoplay: Omit<AutoplayOptions, 'goOn'>;
  onBeforeChange?: (current: number, next: number) => void;
  onAfterChange?: (current: number) => void;
  sliderControlRef?: Ref<SliderControl>;
}

/** Holds the current page of a slider, and controls the engine that moves the slides. */
export function useSlider({
  viewport,
  slideCount,
  initialSlideIndex,
  slidesToScroll,
  isAdaptiveHeightEnabled,
  autoplay,
  onBeforeChange,
  onAfterChange,
  sliderControlRef,
}: SliderOptions) {
  const engine = useRef<EngineApi>(undefined);
  const [{ page, pageCount }, setPlace] = useState({
    page: Math.floor(initialSlideIndex / slidesToScroll),
    pageCount: Math.ceil(slideCount / slidesToScroll),
  });

  const goToPage = useEvent((next: number) => {
    if (engine.current) {
      engine.current.scrollTo(next);
      return;
    }
    // Calculates the page without the slider's engine, which may not have loaded.
    const wanted = (next + pageCount) % pageCount;
    scrollToSlide(viewport, wanted * slidesToScroll);
    onBeforeChange?.(page * slidesToScroll, wanted * slidesToScroll);
    setPlace({ page: wanted, pageCount });
  });
  const goNext = useEvent(() =>
    engine.current ? engine.current.scrollNext() : goToPage(page + 1),
  );
  const goPrev = useEvent(() =>
    engine.current ? engine.current.scrollPrev() : goToPage(page - 1),
  );
  const goTo = useEvent((index: number) => goToPage(Math.floor(index / slidesToScroll)));
  const { play, pause } = useAutoplay(page, {
    ...autoplay,
    goOn: () => (engine.current?.canScrollNext() === false ? goToPage(0) : goNext()),
  });
  useImperativeHandle(sliderControlRef, () => ({ goTo, goNext, goPrev, play, pause }), [
    goTo,
    goNext,
    goPrev,
    play,
    pause,
  ]);

  const follow = useEvent((api: EngineApi) => {
    setPlace({ page: api.selectedScrollSnap(), pageCount: api.scrollSnapList().length });
    if (isAdaptiveHeightEnabled) fitHeight(api);
  });
  const handleSelect = useEvent((api: EngineApi) => {
    const [current, next] = [api.previousScrollSnap(), api.selectedScrollSnap()];
    if (current !== next) onBeforeChange?.(current * slidesToScroll, next * slidesToScroll);
    follow(api);
  });
  const handleSettle = useEvent((api: EngineApi) => {
    onAfterChange?.(api.selectedScrollSnap() * slidesToScroll);
  });

  /** Connects the slider's engine once it is loaded. Returns the cleanup. */
  const connect = useEvent((api: EngineApi) => {
    engine.current = api;
    api.rootNode().scrollLeft = 0;
    if (page > 0) api.scrollTo(page, true);
    follow(api);
    api.on('reInit', follow).on('select', handleSelect).on('settle', handleSettle);
    return () => {
      engine.current = undefined;
    };
  });
  return { page, pageCount, goNext, goPrev, goToPage, connect };
}

function scrollToSlide(viewport: HTMLElement | null, index: number) {
  const slide = viewport?.querySelectorAll('.c-slider__slide')[index];
  if (!viewport || !slide) return;
  viewport.scrollLeft += slide.getBoundingClientRect().left - viewport.getBoundingClientRect().left;
}

/** Makes the viewport as high as the highest slide in view. */
function fitHeight(api: EngineApi) {
  const seen = api.internalEngine().slideRegistry[api.selectedScrollSnap()] ?? [];
  const heights = seen.map((index) => {
    const content = api.slideNodes()[index]?.firstElementChild;
    return content ? content.getBoundingClientRect().height : 0;
  });
  api.rootNode().style.height = `${Math.max(...heights)}px`;
}
