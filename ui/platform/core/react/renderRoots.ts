import type { ReactNode } from 'react';
import { flushSync } from 'react-dom';
import { createRoot, type Root } from 'react-dom/client';

const REGISTRY = Symbol.for('tovu.renderRoots');

/** Shared by all separately loaded parts of the client, so that a container never gets two roots. */
function getRoots() {
  const page = globalThis as unknown as { [REGISTRY]?: WeakMap<Element, Root> };
  page[REGISTRY] ??= new WeakMap();
  return page[REGISTRY];
}

/**
 * Draws a tree into a container, or updates what was drawn there; nothing to draw unmounts it.
 * With `sync` the page is up to date when this returns, for callers that measure.
 */
export function render(tree: ReactNode, container: Element, { sync = false } = {}) {
  if (tree === undefined || tree === null) {
    unmount(container);
    return;
  }
  const roots = getRoots();
  let root = roots.get(container);
  if (!root) {
    root = createRoot(container);
    roots.set(container, root);
  }
  const draw = () => root.render(tree);
  if (sync) flushSync(draw);
  else draw();
}

/** Removes what was drawn into the container. */
export function unmount(container: Element) {
  const roots = getRoots();
  roots.get(container)?.unmount();
  roots.delete(container);
}
