import { type ComponentType, createElement, useEffect, useState } from 'react';

/**
 * A component that is loaded when it is first drawn. Until then the placeholder stands in, or nothing; it
 * also stays when the part can't be loaded, and the page goes on, unless there is a notice for that.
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
  /** For who knows that it will be drawn. */
  return Object.assign(OnDemand, { preload });
}
