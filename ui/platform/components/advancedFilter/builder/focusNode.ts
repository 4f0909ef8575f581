import { findFocusableItems } from '../../../core/dom/domUtils';

/** Focuses the first field or button of a filter's condition or group. */
export function focusNode(place: ParentNode, id: string) {
  const node = place.querySelector<HTMLElement>(`[data-node="${id}"]`);
  if (node) findFocusableItems(node)[0]?.focus();
}
