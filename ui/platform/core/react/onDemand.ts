import { type ComponentType, createElement, useEffect, useState } from 'react';

/**
 * A component that is loaded when it is first rendered. Until then the placeholder is rendered, or nothing.
 * If loading fails, `Failure` is rendered; without one, the placeholder stays.
 */
export function onDemand<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  Placeholder?: ComponentType<Props>,
  Failure?: ComponentType<{ onRetry(): void }>,
) {
  let Loaded: ComponentType<Props> | undefined;
  const preload = async () => {
    Loaded ??= await load();
  };
  function OnDemand(props: Props) {
    const [isLoaded, setIsLoaded] = useState(Loaded !== undefined);
    const [hasFailed, setHasFailed] = useState(false);
    useEffect(() => {
      if (isLoaded || hasFailed) return;
      preload().then(
        () => setIsLoaded(true),
        (error) => {
          console.error(error);
          setHasFailed(true);
        },
      );
    }, [isLoaded, hasFailed]);
    if (hasFailed && Failure) return createElement(Failure, { onRetry: () => setHasFailed(false) });
    const Component = Loaded ?? Placeholder;
    return Component ? createElement(Component, props) : null;
  }
  /** `preload` loads the component before it is rendered. */
  return Object.assign(OnDemand, { preload });
}
