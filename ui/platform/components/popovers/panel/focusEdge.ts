import { KEY_CODES } from '../../../core/UiConstants';

/** Focuses the item to begin with: the first, or the last for who comes with the up arrow. */
export function focusEdge(items: readonly HTMLElement[], { keyCode }: { keyCode?: number } = {}) {
  const edge = keyCode === KEY_CODES.UP_ARROW ? items.at(-1) : items[0];
  edge?.focus();
}
