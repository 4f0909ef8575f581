import type { ReactNode } from 'react';
import { flushSync } from 'react-dom';
import { createRoot, type Root } from 'react-dom/client';

const REGISTRY = Symbol.for('tovu.renderRoots');

/** The React roots of all separately loaded parts of the client, so that no container gets two roots. */
function getRoots() {
  const page = globalThis as unknown as { [REGISTRY]?: WeakMap<Element, Root> };
  page[REGISTRY] ??= new WeakMap();
  return page[REGISTRY];
}

/**
 * Renders a tree into a container, or updates what is rendered there. Null or `undefined` unmounts it. With
 * `sync` the page is up to date when the function returns, for callers that measure.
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
  const renderTree = () => root.render(tree);
  if (sync) flushSync(renderTree);
  else renderTree();
}

export function unmount(container: Element) {
  const roots = getRoots();
  roots.get(container)?.unmount();
  roots.delete(container);
}
