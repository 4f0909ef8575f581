import { type ComponentType, createElement, useEffect, useState } from 'react';

/**
 * A component that is loaded when it is first drawn. Until then the placeholder stands in, or nothing; it
 * also stays when the part can't be loaded, and the page goes on.
 */
export function onDemand<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  Placeholder?: ComponentType<Props>,
) {
  let Loaded: ComponentType<Props> | undefined;
  return function OnDemand(props: Props) {
    const [isLoaded, setIsLoaded] = useState(Loaded !== undefined);
    useEffect(() => {
      if (isLoaded) return;
      load().then((component) => {
        Loaded = component;
        setIsLoaded(true);
      }, console.error);
    }, [isLoaded]);
    const Component = Loaded ?? Placeholder;
    return Component ? createElement(Component, props) : null;
  };
}
