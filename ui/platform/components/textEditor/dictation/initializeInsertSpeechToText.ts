/*
 * Connects a toolbar button to the browser's speech recognition and passes the results to a
 * `DictatedText`: final words are written, the others only shown. A press starts a new recognizer,
 * or stops the one in `running`. A stopped recognizer can still deliver words or end after the
 * next one has begun, so its `onend` compares itself with `running` before it changes the button.
 */
import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import type { Editor } from 'hugerte';
import { Modal } from '../../modals/Modal';
import { DictatedText } from './DictatedText';
import { getRecognizer, type Recognizer, type RecognizerResults } from './recognizer';
import '../texts';

const MICROPHONE = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" stroke="currentColor"
  stroke-width="1.75" stroke-linecap="round" stroke-linejoin="round" style="fill: none">
  <path d="M9 5a3 3 0 0 1 6 0v5a3 3 0 0 1-6 0z M5 10a7 7 0 0 0 14 0 M8 21h8 M12 17v4" /></svg>`;

/** Adds the button for dictation to a text editor. */
export function initializeInsertSpeechToText(editor: Editor, isEnabled = false) {
  const text = new DictatedText(editor);
  let running: Recognizer | undefined;

  const readResults = ({ resultIndex, results }: RecognizerResults) => {
    let heard = '';
    // Earlier results haven't changed, and going through them again would write their final words
    // twice.
    for (const result of Array.from(results).slice(resultIndex)) {
      const words = result[0]?.transcript ?? '';
      if (result.isFinal) text.write(words);
      else heard += words;
    }
    // Without unfinished words `heard` is empty, which removes the preview even if a final result
    // was blank and `write` returned early.
    text.showHeard(heard);
  };

  const start = (setActive: (isActive: boolean) => void) => {
    const Recognition = getRecognizer();
    if (!Recognition || !isEnabled) {
      Modal.error({ content: localize('core.speechRecognitionNoSupported') });
      return;
    }
    const run = new Recognition();
    run.lang = User.locale?.id || 'en-US';
    run.continuous = true;
    run.interimResults = true;
    run.maxAlternatives = 1;
    // The last words arrive after the user has stopped the dictation. The text may be read-only by then.
    run.onresult = (event) => {
      if (!editor.removed && !editor.mode.isReadOnly()) readResults(event);
    };
    run.onerror = ({ error }) => console.error(`Speech recognition error detected: ${error}`);
    run.onend = () => {
      // After a press to stop, `running` is undefined and the preview still has to go. If a newer
      // recognizer runs, the preview may be its own and stays.
      if (!editor.removed && (!running || running === run)) text.drop();
      if (running !== run) return;
      running = undefined;
      setActive(false);
    };
    running = run;
    run.start();
    setActive(true);
  };

  const stop = () => {
    running?.stop();
    running = undefined;
  };

  editor.ui.registry.addIcon('microphone', MICROPHONE);
  editor.ui.registry.addToggleButton('insertSpeechToText', {
    icon: 'microphone',
    tooltip: localize('core.talkToText'),
    onAction(button) {
      if (!running) return start((isActive) => button.setActive(isActive));
      stop();
      button.setActive(false);
    },
    onSetup(button) {
      button.setActive(Boolean(running));
      return () => {};
    },
  });
  // Leaves `running` set, so that `onend` recognizes its recognizer and releases the button.
  editor.on('SwitchMode', () => {
    if (editor.mode.isReadOnly()) running?.stop();
  });
  editor.on('remove', () => {
    running?.abort();
    running = undefined;
  });
}
