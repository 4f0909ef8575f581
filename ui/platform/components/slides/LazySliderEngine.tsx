import { useEffect, useState } from 'react';
import { loadPart } from '../../runtime/loaders/loadPart';
import type { SliderEngine, SliderEngineProps } from './SliderEngine';

let Engine: typeof SliderEngine | undefined;

async function loadEngine() {
  Engine = (await loadPart(import('./SliderEngine'))).SliderEngine;
}

/** The engine, loaded with the first slider. Without it, slides can be scrolled by hand. */
export function LazySliderEngine(props: SliderEngineProps) {
  const [isLoaded, setLoaded] = useState(Engine !== undefined);
  useEffect(() => {
    if (!isLoaded) loadEngine().then(() => setLoaded(true), console.error);
  }, [isLoaded]);
  return Engine && <Engine {...props} />;
}
