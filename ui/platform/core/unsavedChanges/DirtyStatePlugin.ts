import { Listeners } from '../collections/Listeners';

/** Saves changes before the user leaves, then calls `onContinue` or `onStay`. A failure means staying. */
export type PositiveDirtyAction = (answer: { onContinue(): void; onStay(): void }) => unknown;

interface Wiring {
  onChange: () => void;
  onUnRegister: (plugin: DirtyStatePlugin) => void;
  positiveDirtyAction?: PositiveDirtyAction;
  positiveCheckPattern?: string;
  question?: string;
}

/** Reports whether a form or an editor has unsaved changes. */
export class DirtyStatePlugin {
  private dirty = false;
  private readonly listeners = new Listeners<[boolean]>();

  /** Called by `DirtyStateService` only. */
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

  /** The text of the dialog about unsaved changes, if only this form or editor has any. */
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
