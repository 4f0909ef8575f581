import type { Editor } from 'hugerte';

/**
 * Gives the text its focus back, with the caret behind a link, a button or an image. If that stayed
 * selected, the next key would overwrite it.
 */
export function writeOnBehind(editor: Editor, element: Element) {
  const { parentNode } = element;
  if (!parentNode) return;
  editor.focus();
  if (element.nodeName === 'BUTTON') {
    // Adds an invisible character behind the button, since the caret would otherwise move into it.
    const place = document.createTextNode('\uFEFF');
    element.after(place);
    editor.selection.setCursorLocation(place, 1);
  } else {
    editor.selection.setCursorLocation(parentNode, editor.dom.nodeIndex(element) + 1);
  }
}
