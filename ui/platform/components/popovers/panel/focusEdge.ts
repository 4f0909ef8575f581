import { KEY_CODES } from '../../../core/UiConstants';

/** Focuses the first item, or the last one if the user comes with the up arrow key. */
export function focusEdge(items: readonly HTMLElement[], { keyCode }: { keyCode?: number } = {}) {
  const edge = keyCode === KEY_CODES.UP_ARROW ? items.at(-1) : items[0];
  edge?.focus();
}
