import type { Editor } from 'hugerte';
import { throttle } from '../../../core/async/functionUtils';

/** In ms. */
const WAIT = 150;

/** Tells which element is selected, with those around it, and returns what ends that. */
export function followSelection(
  editor: Editor,
  onSelect: (element: Element, parents: readonly Node[]) => void,
) {
  const follow = throttle(({ element, parents }: { element: Element; parents: Node[] }) => {
    // The editor may have gone meanwhile, or the element out of its text.
    if (!editor.removed && editor.getBody()?.contains(element)) onSelect(element, parents);
  }, WAIT);
  editor.on('NodeChange', follow);
  return () => {
    editor.off('NodeChange', follow);
  };
}
