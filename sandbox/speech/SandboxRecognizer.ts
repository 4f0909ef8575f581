import type {
  Recognizer,
  RecognizerResults,
} from '../../ui/platform/components/textEditor/dictation/recognizer';

/** Simulated speech recognition: returns this sentence for each language, whatever the user says. */
const SENTENCES: Record<string, string> = {
  de: 'Bitte tragen Sie auf dem Kai einen Helm',
  en: 'Please wear a helmet on the quay',
  fr: 'Portez un casque sur le quai',
};
const MS_A_WORD = 300;

/** Replaces the browser's speech recognition, which may send recordings to the browser's maker. */
class SandboxRecognizer implements Recognizer {
  lang = 'en-US';
  continuous = false;
  interimResults = false;
  maxAlternatives = 1;
  onresult: Recognizer['onresult'] = null;
  onerror: Recognizer['onerror'] = null;
  onend: Recognizer['onend'] = null;
  private timer?: ReturnType<typeof setInterval>;
  private heard: string[] = [];

  start() {
    const words = (SENTENCES[this.lang.slice(0, 2)] ?? SENTENCES.en ?? '').split(' ');
    this.heard = [];
    this.timer = setInterval(() => {
      this.heard = words.slice(0, this.heard.length + 1);
      this.tell(this.heard.length === words.length);
      if (this.heard.length === words.length) this.rest();
    }, MS_A_WORD);
  }

  /** The words that were recognized so far become the final result. */
  stop() {
    if (this.heard.length) this.tell(true);
    this.abort();
  }

  abort() {
    this.rest();
    setTimeout(() => this.onend?.());
  }

  private rest() {
    clearInterval(this.timer);
    this.heard = [];
  }

  private tell(isFinal: boolean) {
    const result = Object.assign([{ transcript: this.heard.join(' ') }], { isFinal });
    const event: RecognizerResults = { resultIndex: 0, results: [result] };
    this.onresult?.(event);
  }
}

export function installRecognizer() {
  window.SpeechRecognition = SandboxRecognizer;
}
