/*
 * Shows the editor with a long letter and offers two measurements to the bench: the delay of a
 * key, and the time and memory that opening editors takes. Both find the running editor through
 * the global `hugerte`, for which `getEditor` polls once per frame, without a limit. `measureKeys`
 * needs the long letter to be on the page already, while `measureOpening` mounts editors of its
 * own.
 */
import type { HugeRTE } from 'hugerte';
import { useState } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { SHIFT_LETTER } from './exampleLetters';
import { TextEditor } from './TextEditor';

const WORDS =
  '<p>From Monday on, the early shift begins at a quarter to six, as it did in summer.</p>';
/**
 * One paragraph has 87 characters, so 1150 of them make 100,050, plus the first letter.
 */
const LETTER = SHIFT_LETTER + WORDS.repeat(1150);

export function OfHundredKilobytes() {
  const [text, setText] = useState<string>(LETTER);
  return <TextEditor label="Rules of the yard" value={text} onChange={setText} />;
}

async function getEditor() {
  for (;;) {
    const editor = (Reflect.get(window, 'hugerte') as HugeRTE | undefined)?.get().at(-1);
    if (editor?.initialized) return editor;
    await new Promise(requestAnimationFrame);
  }
}

/** Measures the time from a key to the new layout, and the time for reading the text from the editor. */
async function measureKeys() {
  const editor = await getEditor();
  const page = editor.getDoc();
  editor.focus();
  // Puts the caret in the middle of the letter, at offset 10 of a paragraph.
  editor.selection.setCursorLocation(editor.getBody().children[600]?.firstChild as Node, 10);
  const times: number[] = [];
  for (const letter of 'a crane in the harbour') {
    const start = performance.now();
    page.execCommand('insertText', false, letter);
    // Reading the rectangle forces the layout now. Otherwise it would happen after the clock has
    // stopped.
    editor.getBody().getBoundingClientRect();
    times.push(performance.now() - start);
    await new Promise(requestAnimationFrame);
  }
  const start = performance.now();
  editor.getContent();
  const reading = performance.now() - start;
  return `${Math.max(...times).toFixed(1)} ms at most, reading it out ${reading.toFixed(1)} ms`;
}

function measureMemory() {
  // `gc` exists only if the browser was started with it exposed, and `performance.memory` isn't in
  // all browsers. Without the latter the result is 0.
  globalThis.gc?.();
  return performance.memory?.usedJSHeapSize ?? 0;
}

async function openEditors(count: number) {
  const place = document.createElement('div');
  document.body.append(place);
  const start = performance.now();
  for (let index = 0; index < count; index++) {
    const root = createRoot(place);
    flushSync(() => root.render(<TextEditor value="<p>Hi</p>" onChange={() => {}} />));
    // The editor's code is loaded on demand, so the first render may show a placeholder without an
    // iframe.
    while (!place.querySelector('iframe')) await new Promise(requestAnimationFrame);
    await getEditor();
    root.unmount();
  }
  place.remove();
  return (performance.now() - start) / count;
}

async function measureOpening() {
  // A first round takes the cost of loading the library, so that it doesn't count in the 100
  // editors below.
  await openEditors(20);
  const before = measureMemory();
  const time = await openEditors(100);
  const left = (measureMemory() - before) / 1_000_000;
  return `${Math.round(time)} ms each, ${Math.round(left)} MB left behind`;
}

// `npm run bench` runs these measurements and prints the results.
Object.assign(window, {
  measurements: {
    'A key in a letter of 100 kB': measureKeys,
    '100 editors opened and closed': measureOpening,
  },
});
