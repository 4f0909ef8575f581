import type { Editor } from 'hugerte';
import { writeOnBehind } from './writeOnBehind';

/** Moves the caret behind a new link, which the editor library's own dialog leaves selected. */
export function leaveLinksOfDialog(editor: Editor) {
  // Whether a new link may still come: the editor inserts it only after its link dialog has closed.
  let isExpected = false;
  editor.on('CloseWindow', () => {
    isExpected = true;
  });
  editor.on('keydown mousedown', () => {
    isExpected = false;
  });
  editor.on('BeforeExecCommand', ({ command }) => {
    if (!/^mce(Focus|InsertLink)$/.test(command)) isExpected = false;
  });
  editor.on('change', ({ level }) => {
    if (!isExpected) return;
    isExpected = false;
    const link = editor.dom.getParent(editor.selection.getNode(), 'a');
    if (!link || editor.selection.isCollapsed()) return;
    writeOnBehind(editor, link);
    // Stores the caret's new position, so that redo returns to it.
    level.bookmark = editor.selection.getBookmark(2, true);
  });
}
