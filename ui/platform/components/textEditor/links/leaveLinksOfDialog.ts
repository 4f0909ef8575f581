import type { Editor } from 'hugerte';
import { writeOnBehind } from './writeOnBehind';

/** The editor's own dialog leaves the link that it has written selected. */
export function leaveLinksOfDialog(editor: Editor) {
  // The link is written once the dialog is closed, and maybe a question about its address answered.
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
    // Redo brings the caret back to where it is now.
    level.bookmark = editor.selection.getBookmark(2, true);
  });
}
