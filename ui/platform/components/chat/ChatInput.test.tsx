/*
 * Runs the chat input in a browser page and plays the user and the speech service against it. The
 * hook for speech recognition is replaced by one that copies its caller's handlers onto the shared
 * object `speech`, so a test speaks by calling these handlers. `renderInput` mounts the component
 * with a recorded `onMessageSend`, `say` delivers recognized words, and `paste` delivers a
 * clipboard. Because `speech`, `rerenderInput` and the user's company outlive a test, they are set
 * back or replaced between tests.
 */
import { User } from '@tovu/runtime';
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { compose, endComposing } from '../../core/dom/fakeInputMethod';
import { getFileExtension } from '../../services/files/fileDescriptions';
import { setUpPopupPage } from '../popups/fakePage';
import type { SpeechIntents, TranscriptionMessage } from '../speech/speechMessages';
import { ChatInput } from './ChatInput';
import type { ChatInputProps } from './chatInputConstants';
import { renderBoldText } from './chatInputUtils';

/** Replaces speech recognition. */
const speech = {
  isListening: false,
  error: null as unknown,
  startListening: vi.fn(async () => rerenderInput(true)),
  stopListening: vi.fn(async () => rerenderInput(false)),
  // Both are placeholders until the component renders; then `Object.assign` in the mocked hook
  // puts the component's own handlers in their place.
  onMessage: (_message: TranscriptionMessage) => {},
  onDoneTranscribing: (_intents?: SpeechIntents) => {},
};
/**
 * Holds the state setter of the input rendered last, so that starting or stopping the fake
 * microphone renders that input again.
 */
let rerenderInput = (_isListening: boolean) => {};
// Vitest moves this call above the imports. That works because `speech` and `rerenderInput` are
// read when the hook is called, not when the factory runs.
vi.mock('../speech/useSpeechTranscription', () => ({
  useSpeechTranscription(handlers: object) {
    const [isListening, setIsListening] = useState(false);
    rerenderInput = setIsListening;
    // Changes and returns `speech` itself, so after each render a test reaches the handlers of
    // that render. `error` isn't overridden here and comes from what the test has set.
    return Object.assign(speech, handlers, { isListening, isEnabled: true, isAvailable: true });
  },
}));

setUpPopupPage();
beforeEach(() => {
  User.set({ company: { toggles: ['NAVIX_AI_ENABLE_IMAGE_PASTE'] } });
});
// Clearing forgets the recorded calls but keeps the implementations of `startListening` and
// `stopListening`, which later tests need to switch the state.
afterEach(() => {
  vi.clearAllMocks();
  speech.error = null;
  User.set({ company: undefined });
});

/**
 * Later props win: the defaults here, then `props`, then the `changes` of a rerender. The spread
 * is shallow, so `attachmentProps` or `speechProps` must be given in full.
 */
async function renderInput(props: ChatInputProps = {}) {
  const onMessageSend = vi.fn();
  const mount = (changes?: ChatInputProps) => (
    <ChatInput
      label="Ask"
      speechProps={{ isVisible: true }}
      onMessageSend={onMessageSend}
      {...props}
      {...changes}
    />
  );
  const screen = await render(mount());
  const field = screen.getByRole('textbox', { name: 'Ask' });
  return {
    screen,
    field,
    onMessageSend,
    area: field.element() as HTMLTextAreaElement,
    // Starts from the first `props` again. Without an argument it therefore undoes the changes of
    // the rerender before it.
    rerender: (changes?: ChatInputProps) => screen.rerender(mount(changes)),
  };
}

/**
 * By default an unfinished result with high confidence. The component must have been rendered
 * before, or the words go to the placeholder.
 */
const say = (message: string, result: Partial<TranscriptionMessage['result']> = {}) =>
  speech.onMessage({
    type: 'transcription',
    result: { message, complete: false, confidence: 0.9, ...result },
  });

test('Enter sends what is written, without blanks around it, and Shift begins a line', async () => {
  const onDraftChange = vi.fn();
  const { field, area, onMessageSend } = await renderInput({ draft: 'Who', onDraftChange });
  await field.click();
  await userEvent.keyboard(' is{Shift>}{Enter}{/Shift}off? {Enter}');
  // The blank after "off?" is trimmed, while the line break inside the text stays.
  expect(onMessageSend.mock.calls).toEqual([['Who is\noff?']]);
  expect([area.value, area.offsetHeight]).toEqual(['', 24]);
  // The draft gets the text untrimmed, as typed, and then an empty text, since sending clears the
  // field before the message is handed over.
  expect(onDraftChange.mock.calls.slice(-2)).toEqual([['Who is\noff? '], ['']]);
  // A blank alone is trimmed to nothing, and there are no files, so the count stays at 1.
  await userEvent.keyboard(' {Enter}');
  expect(onMessageSend).toHaveBeenCalledTimes(1);
});

test('Enter that ends a word of an input method sends nothing', async () => {
  const { field, area, onMessageSend } = await renderInput();
  await field.click();
  await compose('シフト');
  // Sent while the composition is still open, as an input method does when Enter confirms a word.
  // `handleKey` has to leave it alone because of `isComposing`.
  area.dispatchEvent(
    new KeyboardEvent('keydown', { key: 'Enter', bubbles: true, isComposing: true }),
  );
  await endComposing('シフト');
  expect([area.value, onMessageSend.mock.calls]).toEqual(['シフト', []]);
});

test('of five lines four are shown, and what scrolls above stays where it is', async () => {
  const { field, area, screen } = await renderInput();
  const list = document.createElement('div');
  list.innerHTML = '<div style="height: 2000px"></div>';
  list.style.cssText = 'flex: 1; min-height: 0; overflow: auto';
  const frame = screen.container;
  // In a column of fixed height the list gets what the input leaves over, so a change of the
  // input's height changes the list's height too.
  frame.style.cssText = 'display: flex; flex-direction: column; height: 400px';
  frame.prepend(list);
  await field.fill('1\n2\n3\n4\n5');
  // Four lines of 24 px are visible, which makes 96; the content of five lines takes 120 and
  // scrolls.
  expect([area.offsetHeight, area.scrollHeight]).toEqual([96, 120]);
  // The browser limits this to the largest possible position, which is why the value is read back.
  // If the field shrank while it is measured, the list would grow for a moment and this position
  // would be cut down.
  list.scrollTop = 2000;
  const bottom = list.scrollTop;
  await field.click();
  await userEvent.keyboard('6');
  expect(list.scrollTop).toBe(bottom);
});

test('what is said goes behind what is typed, with one blank between', async () => {
  const { field, area, onMessageSend } = await renderInput({
    speechProps: { isVisible: true, autoSend: { type: 'on-intent', useCleanMessage: true } },
  });
  const microphone = document.querySelector('[aria-label="Dictate"]') as HTMLElement;
  await field.fill('Who has ');
  microphone.click();
  await vi.waitFor(() => expect(area.readOnly).toBe(true));
  // The limit of confidence lies between these two results: 0.04 is dropped, 0.05 is accepted.
  say('noise', { confidence: 0.04 });
  await expect.element(field).toHaveValue('Who has ');
  say('the early', { confidence: 0.05 });
  await expect.element(field).toHaveValue('Who has the early');

  // The text of a second dictation is added after the text of the first one.
  microphone.click();
  // Waits for the render, because the microphone button decides by `isListening` whether the next
  // click starts or stops.
  await vi.waitFor(() => expect(area.readOnly).toBe(false));
  microphone.click();
  await vi.waitFor(() => expect(area.readOnly).toBe(true));
  const intents = { clean_message: 'shift?', send_message: true, complete_thought: true };
  // The clean text "shift?" replaces "um shift", as `autoSend` asks for it. The field already ends
  // with "early", so this time the blank has to be added.
  say('um shift', { complete: true, intents });
  await expect.element(field).toHaveValue('Who has the early shift?');
  // The wish to send isn't enough: with an incomplete thought the text stays in the field.
  speech.onDoneTranscribing({ ...intents, complete_thought: false });
  expect(onMessageSend).not.toHaveBeenCalled();
  speech.onDoneTranscribing(intents);
  expect(onMessageSend.mock.calls).toEqual([['Who has the early shift?']]);
  // Words that arrive after sending belong to the message that has gone, and must not appear in
  // the empty field.
  say('late');
  await expect.element(field).toHaveValue('');
});

// In both cases `stopListening` gives no usable end, so `dictation.finish` has to settle by itself
// for the message to go.
test.each([
  ['fails', async () => Promise.reject(new Error('No'))],
  ['never ends', () => new Promise<void>(() => {})],
])('a message is sent, once, when stopping the microphone %s', async (_, stop) => {
  vi.spyOn(console, 'error').mockReturnValue();
  const { field, area, onMessageSend } = await renderInput();
  await field.fill('Who is off?');
  speech.startListening();
  await vi.waitFor(() => expect(area.readOnly).toBe(true));
  speech.stopListening.mockImplementationOnce(stop);
  // The second Enter finds either `isEnding` still set or a message that is already empty, and so
  // sends nothing more.
  await userEvent.keyboard('{Enter}{Enter}');
  await vi.waitFor(() => expect(onMessageSend.mock.calls).toEqual([['Who is off?']]));
});

test('a message that ends by Enter and by its words goes once, with its files', async () => {
  const onChange = vi.fn();
  const { field, area, onMessageSend } = await renderInput({
    speechProps: { isVisible: true, autoSend: { type: 'on-pause' } },
    attachmentProps: { isVisible: true, onChange },
    selectedFiles: FILES.slice(0, 1),
  });
  (document.querySelector('[aria-label="Dictate"]') as HTMLElement).click();
  await vi.waitFor(() => expect(area.readOnly).toBe(true));
  // While `send` waits for the end of the dictation, the last words and the signal to send them
  // arrive. `onSend` must then hold back, or the message would go by both ways.
  speech.stopListening.mockImplementationOnce(async () => {
    say('Check this', { complete: true });
    speech.onDoneTranscribing();
  });
  await field.click();
  await userEvent.keyboard('{Enter}');
  await vi.waitFor(() => expect(onMessageSend.mock.calls).toEqual([['Check this']]));
  // With a text the files belong to `onMessageSend`; `onChange` is for files alone.
  expect(onChange).not.toHaveBeenCalled();
});

test('a microphone that can’t be used says so until that is read', async () => {
  // Has to be set before rendering, since changing `speech` doesn't render anything.
  speech.error = 'Microphone not accessible';
  const { screen } = await renderInput();
  const notice = screen.getByText('The microphone can’t be used.', { exact: false });
  await expect.element(notice).toBeVisible();
  await screen.getByRole('button', { name: 'Close' }).click();
  await expect.element(notice).not.toBeInTheDocument();
});

/**
 * Tests further up may use this too, because their bodies run after the whole module has been
 * evaluated.
 */
const FILES = ['a.pdf', 'b.pdf', 'c.tar.gz', 'd', 'e.png'].map((name) => new File(['1'], name));

test('files without a text go by their own way; while one speaks, none can be added', async () => {
  const onChange = vi.fn();
  const { field, screen, onMessageSend } = await renderInput({
    selectedFiles: FILES.slice(0, 2),
    attachmentProps: { isVisible: true, onChange },
  });
  await field.click();
  await userEvent.keyboard('{Enter}');
  expect([onChange.mock.calls, onMessageSend.mock.calls]).toEqual([[[FILES.slice(0, 2)]], []]);
  speech.startListening();
  await expect.element(screen.getByRole('button', { name: 'Attach file' })).toBeDisabled();
  // Listening blocks new files but not sending: the selected files keep the button there even
  // without a text.
  await expect.element(screen.getByRole('button', { name: 'Send' })).toBeEnabled();
});

test('the first files are shown, the others in a list that keeps the focus', async () => {
  const onDeleteFile = vi.fn();
  const { screen, rerender } = await renderInput({
    selectedFiles: FILES,
    isFullPageModeOn: true,
    onDeleteFile,
  });
  // "c.tar.gz" is the third of three files shown beside the button for the other two. Its type is
  // what follows the last dot.
  await expect.element(screen.getByText('1 B • gz')).toBeVisible();
  await screen.getByRole('button', { name: 'Remove b.pdf' }).click();
  await screen.getByRole('button', { name: 'Show 2 more files' }).click();
  const list = document.querySelector('[role="dialog"] ul') as HTMLElement;
  // The popup repeats the files that are already visible, so it has 5 entries, not 2.
  expect([...list.children].map(({ textContent }) => textContent)).toHaveLength(5);
  const remove = list.querySelector('button') as HTMLElement;
  remove.focus();
  await userEvent.keyboard('{Enter}');
  expect(onDeleteFile.mock.calls).toEqual([
    ['b.pdf', FILES[1]],
    ['a.pdf', FILES[0]],
  ]);
  // The component reports a deletion but leaves the files to its owner, so the test takes "a.pdf"
  // away itself. The focused button goes with it, and the focus must move to another one in the
  // list.
  await rerender({ selectedFiles: FILES.slice(1) });
  await vi.waitFor(() => expect(list.contains(document.activeElement)).toBe(true));
});

/**
 * Returns whether the component has handled the paste itself. An event made by a script inserts
 * nothing on its own, so any text that appears comes from the component's handler.
 */
function paste(area: HTMLElement, text: string, ...pictures: string[]) {
  const clipboardData = new DataTransfer();
  if (text) clipboardData.items.add(text, 'text/plain');
  for (const picture of pictures) {
    clipboardData.items.add(new File([picture], 'image.png', { type: 'image/png' }));
  }
  const event = new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true });
  area.dispatchEvent(event);
  return event.defaultPrevented;
}

test('a pasted picture comes once for a message, with its text at the caret', async () => {
  const onFileChange = vi.fn();
  const { field, area, rerender } = await renderInput({
    attachmentProps: { isVisible: true, onFileChange },
  });
  await field.fill('ab');
  area.setSelectionRange(1, 1);
  // An image that is pasted while attachments are disabled can be pasted again later.
  await rerender({ attachmentProps: { isVisible: true, isDisabled: true, onFileChange } });
  // The paste is still taken from the browser, but the picture must not be remembered as used.
  expect(paste(area, '', 'one')).toBe(true);
  await rerender();

  expect(paste(area, '1\r\n2', 'one')).toBe(true);
  // "one" is already part of this message and is dropped, so this paste leads to one more call,
  // for "two".
  paste(area, '', 'one', 'two');
  await vi.waitFor(() => expect(onFileChange).toHaveBeenCalledTimes(2));
  const [first, second] = onFileChange.mock.calls.map(([files]) => (files as File[])[0]);
  // The caret stood between "a" and "b", and the Windows line break has become a plain one.
  expect([await first?.text(), await second?.text(), area.value]).toEqual(['one', 'two', 'a1\n2b']);
  expect(first?.name).toMatch(/^Image-\w+\.png$/);
  // The text must be inserted in a way that the browser's undo history knows; setting the field's
  // value wouldn't do.
  document.execCommand('undo');
  expect(area.value).toBe('ab');

  // Sending makes the input forget the pictures, so "one" counts as new for the next message.
  await userEvent.keyboard('{Enter}');
  paste(area, '', 'one');
  await vi.waitFor(() => expect(onFileChange).toHaveBeenCalledTimes(3));
});

test('without the feature only the text of a paste is taken', async () => {
  User.set({ company: undefined });
  const onFileChange = vi.fn();
  const { field, area } = await renderInput({ attachmentProps: { isVisible: true, onFileChange } });
  await field.click();
  // A paste with a picture is taken over even if just its text is used. Plain text is left to the
  // browser, which ignores this artificial event; that is why "y" is missing below.
  expect([paste(area, 'x', 'one'), paste(area, '', 'one'), paste(area, 'y')]).toEqual([
    true,
    true,
    false,
  ]);
  expect([area.value, onFileChange.mock.calls]).toEqual(['x', []]);
});

test('a key combination turns the microphone on, unless the composer is off', async () => {
  const keybind = (event: KeyboardEvent) => event.ctrlKey && event.key === 'm';
  const { rerender } = await renderInput({
    speechProps: { isVisible: true, keybind },
    isDisabled: true,
  });
  await userEvent.keyboard('{Control>}m{/Control}');
  expect(speech.startListening).not.toHaveBeenCalled();
  await rerender({ isDisabled: false });
  // The first "m" lacks Ctrl and doesn't match, so one call is expected.
  await userEvent.keyboard('m{Control>}m{/Control}');
  await vi.waitFor(() => expect(speech.startListening).toHaveBeenCalledTimes(1));
});

test('small texts', () => {
  // A name without a dot, or with nothing behind it, has no extension.
  expect(['a.tar.gz', 'a', 'a.'].map(getFileExtension)).toEqual(['gz', '', '']);
  // The last pair of asterisks has no partner and stays as text.
  expect(renderBoldText('a **b** c**')).toMatchObject(['a ', { props: { children: 'b' } }, ' c**']);
});
