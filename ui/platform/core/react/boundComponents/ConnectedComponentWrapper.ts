import { createElement, type FunctionComponent, useLayoutEffect, useState } from 'react';
import type { AnyComponent } from '../wrapper';
import type { StateObserver } from './StateObserver';

/**
 * Which value of the main component, such as a report, is passed to a part of it, such as the report's filters,
 * and as which prop. The part needs this since the page renders it outside of the main component.
 */
interface Binding {
  path: string;
  propName: string;
  /** Whether `path` leads to one of the main component's props. By default, it leads to a value in its state. */
  isProps?: boolean;
  /** A callback prop through which a part, such as a report's filters, notifies the report of changes. */
  propUpdater?: { propName: string; callback: (...args: never[]) => unknown };
}

export interface Piece {
  bindings: readonly Binding[];
  bindingsStatic?: readonly { propName: string; propValue: unknown }[];
  component: AnyComponent;
}

/**
 * Makes a part of a component, such as a report's filters, that the page can render wherever it wants. The
 * part still follows the component's state.
 */
export function ConnectedComponentWrapper({
  mainStateObserver,
  bindings,
  bindingsStatic = [],
  component,
}: Piece & { mainStateObserver: StateObserver }): FunctionComponent<object> {
  const updaters = bindings.flatMap(({ propUpdater }) => propUpdater ?? []);
  const fixed = {
    ...Object.fromEntries(updaters.map(({ propName, callback }) => [propName, callback])),
    ...Object.fromEntries(bindingsStatic.map(({ propName, propValue }) => [propName, propValue])),
  };
  const unbound = Object.fromEntries(bindings.map(({ propName }) => [propName, undefined]));

  const Connected: FunctionComponent<object> = (props) => {
    const [bound, setBound] = useState<Record<string, unknown>>(unbound);
    useLayoutEffect(() => {
      const callbacks = bindings.map(({ path, isProps, propName }) => {
        const callback = (value: unknown) =>
          setBound((current) => {
            return current[propName] === value ? current : { ...current, [propName]: value };
          });
        mainStateObserver.subscribe({ path, isProps, callback });
        return callback;
      });
      return () => {
        for (const callback of callbacks) mainStateObserver.unsubscribe(callback);
      };
    }, []);
    return createElement(component as FunctionComponent<object>, { ...props, ...bound, ...fixed });
  };
  Connected.displayName = 'ConnectedComponentWrapper';
  return Connected;
}
