import { ObservableValue } from '../../../ui/platform/core/collections/ObservableValue';

/** How long after the last key a note is saved, in ms. */
const PAUSE = 600;

/** A text that saves itself. It outlives its field, so that what is typed is saved when that has gone. */
export class SelfSavingNote {
  readonly state = new ObservableValue<'' | 'saving' | 'saved' | 'failed'>('');
  private timer?: ReturnType<typeof setTimeout>;
  private isSending = false;

  constructor(
    public text: string,
    private readonly send: (text: string) => Promise<unknown>,
    private saved = text,
  ) {}

  get isSaved() {
    return this.text === this.saved;
  }

  write(text: string) {
    this.text = text;
    this.state.next('saving');
    clearTimeout(this.timer);
    this.timer = setTimeout(this.save, PAUSE);
  }

  /** One request at a time, so that an older text never comes after a newer one. */
  save = async () => {
    clearTimeout(this.timer);
    if (this.isSending) return;
    this.isSending = true;
    this.state.next('saving');
    try {
      while (!this.isSaved) {
        const { text } = this;
        await this.send(text);
        this.saved = text;
      }
      this.state.next('saved');
    } catch {
      this.state.next('failed');
    }
    this.isSending = false;
  };
}
