import { type DependencyList, useEffect, useMemo } from 'react';
import { type PageAction, PageContextHolder } from './PageContextHolder';

const NONE: DependencyList = [];

/** Lets chat agents run an action of the page while the component is mounted. */
export function usePageAction<Params>(factory: () => PageAction<Params>, deps = NONE) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller's list says when it changes.
  const action = useMemo(factory, deps);
  useEffect(() => {
    PageContextHolder.registerCallback(action);
    return () => PageContextHolder.removeCallback(action.name);
  }, [action]);
}

/** Describes a part of the screen to chat agents while the component is mounted. */
export function usePageContext(key: string, factory: () => unknown, deps = NONE) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller's list says when it changes.
  const value = useMemo(factory, deps);
  useEffect(() => {
    PageContextHolder.addPageContext(key, value);
    return () => PageContextHolder.removePageContext(key);
  }, [key, value]);
}
