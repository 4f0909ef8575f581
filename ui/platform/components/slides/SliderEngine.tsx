import useEmblaCarousel from 'embla-carousel-react';
import { useEffect, useLayoutEffect } from 'react';

type EngineOptions = NonNullable<Parameters<typeof useEmblaCarousel>[0]>;
export type EngineApi = NonNullable<ReturnType<typeof useEmblaCarousel>[1]>;

export interface SliderEngineProps {
  viewport: HTMLElement | null;
  options: EngineOptions;
  /** Called when the slider's engine has been set up. Returns the cleanup for the engine's end. */
  onReady: (api: EngineApi) => () => void;
}

/** Moves the slides in the given viewport element. */
export function SliderEngine({ viewport, options, onReady }: SliderEngineProps) {
  const [setViewport, api] = useEmblaCarousel(options);
  useLayoutEffect(() => setViewport(viewport), [setViewport, viewport]);
  useEffect(() => api && onReady(api), [api, onReady]);
  return null;
}
