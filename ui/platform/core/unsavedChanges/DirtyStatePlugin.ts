import { Listeners } from '../collections/Listeners';

/** What the dialog's Save runs; it ends with one of the two, or fails, and the user stays. */
export type PositiveDirtyAction = (answer: { onContinue(): void; onStay(): void }) => unknown;

interface Wiring {
  onChange: () => void;
  onUnRegister: (plugin: DirtyStatePlugin) => void;
  positiveDirtyAction?: PositiveDirtyAction;
  positiveCheckPattern?: string;
  question?: string;
}

/** One form's or editor's word on whether it holds unsaved changes. */
export class DirtyStatePlugin {
  private dirty = false;
  private readonly listeners = new Listeners<[boolean]>();

  /** Made by `DirtyStateService`. */
  constructor(private readonly wiring: Wiring) {
    this.listeners.add(wiring.onChange);
  }

  setDirty(dirty: boolean) {
    if (dirty === this.dirty) return;
    this.dirty = dirty;
    this.listeners.call(dirty);
  }

  isDirty() {
    return this.dirty;
  }

  getPositiveDirtyAction() {
    return this.wiring.positiveDirtyAction;
  }

  getPositiveCheckPattern() {
    return this.wiring.positiveCheckPattern;
  }

  /** What the dialog says when only this would be lost. */
  get question() {
    return this.wiring.question;
  }

  onDirtyStateChanged(listener: (dirty: boolean) => void) {
    if (typeof listener === 'function') this.listeners.add(listener);
  }

  offDirtyStateChange(listener: (dirty: boolean) => void) {
    this.listeners.remove(listener);
  }

  unRegister() {
    this.wiring.onUnRegister(this);
  }
}
