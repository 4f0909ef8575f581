import { Device } from '../../../core/shell/Device';

type TextField = HTMLInputElement | HTMLTextAreaElement;

/** Sets the position of the caret after the text of a field was rewritten. */
export class InputCaret {
  private frame?: number;

  setCaret(input: TextField, position: number) {
    this.dispose();
    // Time inputs have no selection, and throw if one is set.
    if (input.type === 'time') return;
    const move = () => input.setSelectionRange(position, position);
    move();
    // Android keyboards may move the caret afterwards, so it is set again in the next frame.
    if (Device.droid && Device.mobile) this.frame = requestAnimationFrame(move);
  }

  dispose() {
    if (this.frame !== undefined) cancelAnimationFrame(this.frame);
    this.frame = undefined;
  }
}
