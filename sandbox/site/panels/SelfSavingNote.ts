import { ObservableValue } from '../../../ui/platform/core/collections/ObservableValue';
import { isOutdated } from '../data/saveChanges';

/** How long after the last key a note is saved, in ms. */
const PAUSE = 600;

interface NoteRequests {
  /** Saves the note. Rejects if the service has stored another text than `known` in the meantime. */
  send(text: string, known: string): Promise<unknown>;
  load(): Promise<string>;
}

/** A text that saves itself after a pause in typing, even if its field has been unmounted by then. */
export class SelfSavingNote {
  /** An "outdated" note was changed elsewhere, too. The user decides which text to store. */
  readonly state = new ObservableValue<'' | 'saving' | 'saved' | 'failed' | 'outdated'>('');
  private timer?: ReturnType<typeof setTimeout>;
  private isSending = false;

  constructor(
    public text: string,
    private readonly requests: NoteRequests,
    /** The note's text as the service has stored it, as far as the page knows. */
    public saved = text,
  ) {}

  get isSaved() {
    return this.text === this.saved;
  }

  write(text: string) {
    this.text = text;
    if (this.state.value === 'outdated') return;
    this.state.next('saving');
    clearTimeout(this.timer);
    this.timer = setTimeout(this.save, PAUSE);
  }

  /** Sends one request at a time, so that an older text never overwrites a newer one. */
  save = async () => {
    clearTimeout(this.timer);
    if (this.isSending) return;
    this.isSending = true;
    this.state.next('saving');
    try {
      while (!this.isSaved) {
        const { text } = this;
        await this.requests.send(text, this.saved);
        this.saved = text;
      }
      this.state.next('saved');
    } catch (failure) {
      const newer = isOutdated(failure)
        ? await this.requests.load().catch(() => undefined)
        : undefined;
      if (newer !== undefined) this.saved = newer;
      clearTimeout(this.timer);
      this.state.next(newer === undefined ? 'failed' : 'outdated');
    }
    this.isSending = false;
  };
}
