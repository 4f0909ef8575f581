import { bindToForm } from '../formControls/control/bindToForm';
import { TextEditor } from './TextEditor';
import type { TextEditorProps } from './TextEditorProps';

/** A text editor that is bound to a form. */
export class TextEditorControl extends bindToForm<string, TextEditorProps>(
  'TextEditorControl',
  TextEditor,
) {
  /** While the user types, the focus is in the editor's frame, inside this field. */
  protected override hasFocus() {
    return this.input?.contains(document.activeElement) ?? false;
  }
}
