import { useStore } from '@nanostores/react';
import { ask, Event, PageLayoutState } from '@tovu/runtime';
import { type ComponentType, createElement, type ReactElement, useEffect, useState } from 'react';
import { getComponentDisplayName } from '../../core/react/getComponentDisplayName';
import { type AnyComponent, copyStatics, type Wrapped } from '../../core/react/wrapper';
import { Spinner } from '../display/Spinner';

/** An extension, built by another team, that renders pages with a layout of its own. */
interface PageRenderer {
  Component?: ComponentType<Record<string, unknown>>;
}

interface Supplied {
  /** Renders the page instead of the standard layout. Null without an extension that does so. */
  customRenderer: ReactElement | null;
}

/**
 * Wraps the component for page layouts. If another team's extension renders pages with its own layout, passes
 * the extension's element as `customRenderer`.
 */
export function WithCustomRendererAwareState() {
  return <C extends AnyComponent>(component: C) => {
    const Page = component as unknown as ComponentType<Supplied>;
    function Outer(props: object) {
      const { componentProps } = useStore(PageLayoutState.customRenderer);
      const { renderer, isLoading } = useRenderer();
      if (isLoading) return <Spinner />;
      const customRenderer = renderer?.Component
        ? createElement(renderer.Component, componentProps)
        : null;
      return <Page {...props} customRenderer={customRenderer} />;
    }
    Outer.displayName = `WithCustomRendererAwareState(${getComponentDisplayName(Page)})`;
    return copyStatics(component, Outer) as unknown as Wrapped<C, Supplied>;
  };
}

/**
 * Loads the extension that replaces the layout of all pages, if one is set. The previous extension stays in
 * use until another has loaded.
 */
function useRenderer() {
  const { componentKey } = useStore(PageLayoutState.customRenderer);
  const [renderer, setRenderer] = useState<PageRenderer>();
  const [settledKey, setSettledKey] = useState('');
  useEffect(() => {
    if (!componentKey) return undefined;
    let isCurrent = true;
    loadRenderer(componentKey)
      .catch((error) => {
        console.error(`Error loading component ${componentKey}: ${error}`);
        return undefined;
      })
      .then((loaded) => {
        if (!isCurrent) return;
        if (loaded) setRenderer(() => loaded);
        setSettledKey(componentKey);
      });
    return () => {
      isCurrent = false;
    };
  }, [componentKey]);
  return { renderer, isLoading: Boolean(componentKey) && !renderer && settledKey !== componentKey };
}

async function loadRenderer(key: string): Promise<PageRenderer | undefined> {
  try {
    const module = await ask<{ default?: unknown } | undefined>(Event.LoadExtPageLayouts, key);
    return typeof module?.default === 'function' ? (module.default as PageRenderer) : undefined;
  } catch (error) {
    console.error(`Unable to get component type for ${key} - ${error}`);
    return undefined;
  }
}
