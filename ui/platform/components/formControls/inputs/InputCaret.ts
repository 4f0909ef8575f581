import { Device } from '../../../core/shell/Device';

type TextField = HTMLInputElement | HTMLTextAreaElement;

/** Puts the caret of a field in its place after its text has been rewritten. */
export class InputCaret {
  private frame?: number;

  setCaret(input: TextField, position: number) {
    this.dispose();
    // Such a field has no selection, and refuses one.
    if (input.type === 'time') return;
    const move = () => input.setSelectionRange(position, position);
    move();
    // Keyboards of Android put the caret back where they think it is.
    if (Device.droid && Device.mobile) this.frame = requestAnimationFrame(move);
  }

  dispose() {
    if (this.frame !== undefined) cancelAnimationFrame(this.frame);
    this.frame = undefined;
  }
}
