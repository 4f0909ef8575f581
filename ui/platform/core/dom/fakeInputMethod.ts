import { cdp } from 'vitest/browser';

/** For tests: controls the browser's input method, with which languages such as Japanese are typed. */
const session = () => cdp() as unknown as { send(method: string, details: object): Promise<void> };

/** Shows an unfinished text at the caret, in place of the last unfinished one. */
export function compose(text: string) {
  const end = text.length;
  return session().send('Input.imeSetComposition', {
    text,
    selectionStart: end,
    selectionEnd: end,
  });
}

/** Ends the input with this text in place of the unfinished one. */
export function endComposing(text: string) {
  return session().send('Input.insertText', { text });
}
