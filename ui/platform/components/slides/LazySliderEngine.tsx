import { useEffect, useState } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { loadPart } from '../../runtime/loaders/loadPart';
import type { SliderEngine, SliderEngineProps } from './SliderEngine';

let Engine: typeof SliderEngine | undefined;

async function loadEngine() {
  Engine = (await loadPart(import('./SliderEngine'))).SliderEngine;
}

/** The engine that moves the slides, loaded with the first slider. If loading fails, users can scroll. */
export function LazySliderEngine(props: SliderEngineProps) {
  const [isLoaded, setLoaded] = useState(Engine !== undefined);
  const handleFailure = useEvent((error: unknown) => {
    console.error(error);
    props.viewport?.setAttribute('data-by-hand', '');
  });
  useEffect(() => {
    if (!isLoaded) loadEngine().then(() => setLoaded(true), handleFailure);
  }, [isLoaded, handleFailure]);
  return Engine && <Engine {...props} />;
}
