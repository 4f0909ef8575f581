/*
 * Binds the text area to a form and moves the focus back to the field when its text is cleared.
 */
import { bindToForm } from '../control/bindToForm';
import { scrollAfterFocus } from './scrollAfterFocus';
import { type TextAreaProps, TextAreaUnified } from './TextAreaUnified';

/** A text area that is bound to a form. */
export class TextAreaUnifiedControl extends bindToForm<string, TextAreaProps>(
  'TextAreaUnifiedControl',
  scrollAfterFocus(TextAreaUnified),
) {
  private handleClear = () => {
    this.input?.focus();
    this.props.onTextAreaClear?.();
  };

  /**
   * Comes after the inherited props to replace the parent's `onTextAreaClear`, which `handleClear`
   * calls itself.
   */
  protected override getInputProps() {
    return { ...super.getInputProps(), onTextAreaClear: this.handleClear };
  }
}
