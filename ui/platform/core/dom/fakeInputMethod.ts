import { cdp } from 'vitest/browser';

/** For tests: controls the browser's input method, with which languages such as Japanese are typed. */
const session = () => cdp() as unknown as { send(method: string, details: object): Promise<void> };

/** For tests: shows text that an input method, such as one for Japanese, hasn't finished yet. */
export function compose(text: string) {
  const end = text.length;
  return session().send('Input.imeSetComposition', {
    text,
    selectionStart: end,
    selectionEnd: end,
  });
}

/** For tests: ends the typing with an input method. `text` replaces the unfinished text. */
export function endComposing(text: string) {
  return session().send('Input.insertText', { text });
}
