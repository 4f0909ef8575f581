import { cdp } from 'vitest/browser';

/** For tests: an input method, as Japanese is typed with. */
const session = () => cdp() as unknown as { send(method: string, details: object): Promise<void> };

/** Shows an unfinished text at the caret, in place of the one before. */
export function compose(text: string) {
  const end = text.length;
  return session().send('Input.imeSetComposition', {
    text,
    selectionStart: end,
    selectionEnd: end,
  });
}

/** Ends with this text in the place of the unfinished one. */
export function endComposing(text: string) {
  return session().send('Input.insertText', { text });
}
