import { type DependencyList, useEffect, useMemo } from 'react';
import { type PageAction, PageContextHolder } from './PageContextHolder';

const NONE: DependencyList = [];

/** Lets agents do something on this screen while it is shown. */
export function usePageAction<Params>(factory: () => PageAction<Params>, deps = NONE) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller's list says when it changes.
  const action = useMemo(factory, deps);
  useEffect(() => {
    PageContextHolder.registerCallback(action);
    return () => PageContextHolder.removeCallback(action.name);
  }, [action]);
}

/** Tells agents something about this screen while it is shown. */
export function usePageContext(key: string, factory: () => unknown, deps = NONE) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller's list says when it changes.
  const value = useMemo(factory, deps);
  useEffect(() => {
    PageContextHolder.addPageContext(key, value);
    return () => PageContextHolder.removePageContext(key);
  }, [key, value]);
}
