import type { Editor } from 'hugerte';
import { throttle } from '../../../core/async/functionUtils';

/** The shortest time between two calls of `onSelect`, in ms. */
const WAIT = 150;

/**
 * Calls `onSelect` with the element that is selected in a text editor, and with the elements around it.
 * Returns a function that ends the calls.
 */
export function followSelection(
  editor: Editor,
  onSelect: (element: Element, parents: readonly Node[]) => void,
) {
  const follow = throttle(({ element, parents }: { element: Element; parents: Node[] }) => {
    // Skips an element that has been removed meanwhile, alone or with the whole editor.
    if (!editor.removed && editor.getBody()?.contains(element)) onSelect(element, parents);
  }, WAIT);
  editor.on('NodeChange', follow);
  return () => {
    editor.off('NodeChange', follow);
  };
}
