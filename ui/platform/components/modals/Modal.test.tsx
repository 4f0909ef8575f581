/*
 * Opens dialogs in a real browser, through `Modal` or through `GenericModalPortal`, and answers
 * them with clicks and keys as a user would. Most tests then check two things: which callbacks
 * ran, and which popups `listPopups` still reports. Drawing takes time, so the tests wait with
 * `expect.element` before they press a key, whereas the list of popups is read at once.
 */
import { useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { listPopups, setUpPopupPage } from '../popups/fakePage';
import { isConfirmed } from './isConfirmed';
import { Modal } from './Modal';
import { GenericModalPortal } from './ModalPortal';

setUpPopupPage();
// Puts back `console.error` and `fetch`, which some tests replace with spies.
afterEach(() => {
  vi.restoreAllMocks();
});

/**
 * The locator searches anew at each use, so it also finds a dialog that has replaced another. The
 * countdown has the role `dialog` and isn't found by it.
 */
const getDialog = () => page.getByRole('alertdialog');
/**
 * The copy of the buttons that measures the width is hidden from the accessibility tree, so a
 * search by role finds just the real button.
 */
const press = (name: string) => page.getByRole('button', { name }).click();

/** Callbacks that write down in which order they were called, and with which button. */
function record() {
  const calls: string[] = [];
  // A callback that gets a button writes its label too, as in "onClose Discard"; without one, the
  // name stands alone. `void` drops the new length that `push` returns.
  const write = (name: string) => (button?: { label: string }) =>
    void calls.push(button ? `${name} ${button.label}` : name);
  const [onOk, onCancel, onClose] = ['onOk', 'onCancel', 'onClose'].map(write);
  return { calls, callbacks: { onOk, onCancel, onClose } };
}

// The order is part of the expectation. A button calls `onClose` first, with the button, and then
// its own callback without it. Escape calls `onCancel` first, and neither callback gets a button.
test.each([
  ['Discard', ['onClose Discard', 'onOk']],
  ['Keep editing', ['onClose Keep editing', 'onCancel']],
  ['Escape', ['onCancel', 'onClose']],
])('unsaved changes, answered with %s', async (answer, expected) => {
  const { calls, callbacks } = record();
  Modal.unsavedChanges(callbacks);
  // Keys go to the focused element, so Escape would miss the dialog if it were pressed before the
  // focus has moved.
  await expect.element(getDialog()).toHaveFocus();
  // The name is made of two elements, the hidden label of the type and the title.
  await expect.element(getDialog()).toHaveAccessibleName('Warning Discard your changes?');
  if (answer === 'Escape') await userEvent.keyboard('{Escape}');
  else await press(answer);
  expect(calls).toEqual(expected);
  expect(listPopups()).toEqual([]);
});

// The dialog still closes, but a question about cancelling leaves open what "no" would mean, so
// neither callback may run.
test('Escape calls nothing where no answer is the same as "no"', async () => {
  const { calls, callbacks } = record();
  const { onOk, onCancel } = callbacks;
  Modal.cancel({ title: 'Withdraw the request?', onOk, onCancel });
  await expect.element(getDialog()).toHaveFocus();
  await userEvent.keyboard('{Escape}');
  expect([calls, listPopups()]).toEqual([[], []]);
});

// The first dialog has one button, which Enter clicks. The second has two, so Enter must not
// choose between them.
test('Enter closes a dialog that only says something, but answers no question', async () => {
  const { calls, callbacks } = record();
  Modal.success({ content: 'The message was sent.', onOk: callbacks.onOk });
  await expect.element(getDialog()).toHaveFocus();
  await userEvent.keyboard('{Enter}');
  expect([calls, listPopups()]).toEqual([['onOk'], []]);

  Modal.unsavedChanges(callbacks);
  await expect.element(getDialog()).toHaveFocus();
  await userEvent.keyboard('{Enter}');
  // The earlier "onOk" is still the only call, and one popup, whatever its id, is still open.
  expect([calls, listPopups()]).toEqual([['onOk'], [expect.anything()]]);
});

test('a question can be answered, however long the name in it is', async () => {
  const onOk = vi.fn();
  // A word of 800 wide letters without a space can't wrap at a gap, so it would push the buttons
  // out of reach if the layout let it.
  const name = 'W'.repeat(800);
  Modal.delete({ title: `Delete ${name}?`, content: `${name} will be deleted.`, onOk });
  await press('Delete');
  expect(onOk).toHaveBeenCalledOnce();
});

test('dialogs replace one another, and an error lies above them', async () => {
  const close = Modal.progress({ content: 'Sending 12 timesheets' });
  await expect.element(getDialog()).toHaveFocus();
  Modal.success({ content: 'All 12 are sent.' });
  Modal.error({ content: 'Payroll is closed.', trackingIdRoot: 'payroll' });
  // Read without waiting, since the list changes as soon as the calls return. The success has
  // taken the place of the progress, while the error has an id of its own.
  expect(listPopups()).toEqual(['component_modal', 'component_modal_error']);
  await expect.element(page.getByText('All 12 are sent.')).toBeVisible();
  // Searches within the error dialog, because the one below it may have an "OK" button as well.
  const ok = page.getByRole('alertdialog', { name: 'Error' }).getByRole('button', { name: 'OK' });
  await expect.element(ok).toHaveAttribute('data-tracking-id', 'payroll_modal_ok_button');
  await ok.click();
  // This function came from the progress dialog, which is long replaced. Nothing may be left open
  // after it.
  close();
  expect(listPopups()).toEqual([]);
});

// The tuple is `as const`, so that `Modal[question]` has a type that can be called.
test.each(['unsavedChanges', 'positiveDirtyCheck'] as const)(
  '%s under an id of its own is not taken away by another dialog',
  async (question) => {
    Modal[question]({ id: 'leaving' });
    Modal.success({ content: 'All 12 are sent.' });
    expect(listPopups()).toEqual(['leaving', 'component_modal']);
    // Closes the success, which has the default id; the question needs its own id to be closed.
    Modal.close();
    Modal.close('leaving');
  },
);

test('progress ends with its promise, and hands its failure to nobody', async () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  // The executor of a promise runs at once, so `fail` is the real `reject` before anything calls
  // it.
  let fail = (_reason: string) => {};
  const promise = new Promise((_resolve, reject) => {
    fail = reject;
  });
  // Not awaited here: the promise is settled only by `fail` further down, so the test would hang.
  const progress = Modal.progressAsync({ promise, progressMessage: 'Saving the schedule' });
  await expect.element(page.getByText('Saving the schedule')).toBeVisible();
  fail('no answer');
  // The caller gets `undefined` instead of a rejection, and the reason is only logged.
  await expect(progress).resolves.toBeUndefined();
  expect(listPopups()).toEqual([]);
  expect(log).toHaveBeenCalledWith('no answer');
});

test('what can’t be taken back has to be typed first', async () => {
  const onOk = vi.fn();
  Modal.destruct({ title: 'Remove?', okLabel: 'Remove', confirmationText: 'Store Łódź', onOk });
  const remove = page.getByRole('button', { name: 'Remove' });
  const field = page.getByRole('textbox', { name: 'Type “Store Łódź” to confirm' });
  // Plain letters don't replace the accented ones, but the second attempt, without capitals and
  // space, is accepted.
  await field.fill('store lodz');
  await expect.element(remove).toBeDisabled();
  await field.fill('storełódź');
  await expect.element(remove).toBeEnabled();
  // The next dialog starts with an empty field, although it replaces the first one.
  Modal.destruct({ title: 'Sure?', okLabel: 'Remove', confirmationText: 'Store Łódź', onOk });
  await expect.element(page.getByText('Sure?')).toBeVisible();
  await expect.element(remove).toBeDisabled();
  await field.fill('storełódź');
  await remove.click();
  // Counts across both dialogs, which share the callback, so replacing the first one must not have
  // called it.
  expect(onOk).toHaveBeenCalledOnce();
});

test('the word to type may be in capitals, Turkish ones too', () => {
  // `toLowerCase` turns "İ" into an "i" with a separate combining dot, so comparing lower-case
  // texts alone would fail here.
  expect(isConfirmed('SİL', 'Sil')).toBe(true);
  // The whole text has to match, not just its beginning.
  expect(isConfirmed('SİLME', 'Sil')).toBe(false);
});

test('Tab goes round in a dialog, both ways and from where the focus is', async () => {
  Modal.positiveDirtyCheck({});
  await expect.element(getDialog()).toHaveFocus();
  // Starts at the dialog itself and goes past both ends: Shift+Tab on "Cancel" leads to "Save",
  // and Tab on "Save" leads back to "Cancel". The dialog isn't a stop on the way round.
  for (const [name, shift] of [
    ['Cancel', false],
    ['Discard', false],
    ['Save', false],
    ['Discard', true],
    ['Cancel', true],
    ['Save', true],
    ['Cancel', false],
  ] as const) {
    await userEvent.tab({ shift });
    await expect.element(page.getByRole('button', { name })).toHaveFocus();
  }
  Modal.destruct({ title: 'Remove?', okLabel: 'Remove', confirmationText: 'Łódź' });
  await page.getByRole('textbox').click();
  // "Remove" is disabled while the field is empty, so "Cancel" is next.
  await userEvent.tab();
  await expect.element(page.getByRole('button', { name: 'Cancel' })).toHaveFocus();
  await userEvent.tab({ shift: true });
  await expect.element(page.getByRole('textbox')).toHaveFocus();
});

test('a declarative dialog is updated in place, and its buttons go on closing it', async () => {
  const onClick = vi.fn();
  let rerender = () => {};
  function Owner() {
    const [count, setCount] = useState(0);
    const [isOpened, setIsOpened] = useState(true);
    // Assigned at each render, so that the test can change the state from outside with the current
    // count.
    rerender = () => setCount(count + 1);
    return (
      <GenericModalPortal
        id="import"
        isOpened={isOpened}
        type={Modal.TYPE.INFO}
        title={`${count} rows read`}
        content={<input aria-label="Name of the import" />}
        buttons={[{ label: 'Stop', onClick: () => onClick(count) }]}
        onClose={() => setIsOpened(false)}
      />
    );
  }
  await render(<Owner />);
  const field = page.getByRole('textbox');
  await field.fill('March');
  rerender();
  await expect.element(page.getByRole('alertdialog', { name: '1 rows read' })).toBeVisible();
  // Value and focus would be lost if the new title made React create the dialog again.
  await expect.element(field).toHaveValue('March');
  await expect.element(field).toHaveFocus();
  await press('Stop');
  // The 1 shows that the handler of the latest render ran; one kept from the first render would
  // pass 0.
  expect(onClick.mock.calls).toEqual([[1]]);
  expect(listPopups()).toEqual([]);
});

test('a dialog that a component draws leaves alone what opens as it closes', async () => {
  function Owner() {
    const [isSaving, setIsSaving] = useState(true);
    const finish = () => {
      // Opens the next dialog before the state closes the current one, so that the closing could
      // hit the wrong dialog.
      Modal.success({ content: 'All 12 are sent.' });
      setIsSaving(false);
    };
    const buttons = [{ label: 'Skip', onClick: finish }];
    return <GenericModalPortal isOpened={isSaving} title="Sending" buttons={buttons} />;
  }
  await render(<Owner />);
  await press('Skip');
  await expect.element(page.getByText('All 12 are sent.')).toBeVisible();
  expect(listPopups()).toEqual(['component_modal']);
  await press('OK');
  await expect.element(getDialog()).not.toBeInTheDocument();
});

test('a dialog that can’t be drawn goes with the message about it', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  // Answers requests with an empty response, so that none leaves the page.
  vi.spyOn(globalThis, 'fetch').mockResolvedValue(new Response());
  const Broken = () => {
    throw new Error('no rates');
  };
  Modal.info({ content: <Broken /> });
  await expect.element(page.getByRole('alertdialog', { name: 'Error' })).toHaveFocus();
  await press('OK');
  // One click has to remove both the message and the dialog that failed.
  expect(listPopups()).toEqual([]);
});

test('the last seconds are counted aloud', async () => {
  // Only the clock and the intervals are faked. Animation frames stay real, since the loop below
  // waits for them.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval', 'Date'] });
  const onExpire = vi.fn();
  Modal.expiration({ title: 'Still there?', expirationSeconds: 20, onExpire });
  await expect.element(page.getByRole('dialog', { name: 'Still there?' })).toHaveFocus();
  // The interval starts in an effect, so time must not be moved on before it exists.
  await vi.waitFor(() => expect(vi.getTimerCount()).toBe(1));
  const heard: string[] = [];
  // Turn 0 reads 20 and turn 20 reads the end. The countdown expires one second after it shows
  // zero, so `onExpire` runs only when the last turn moves the clock.
  for (let second = 0; second < 21; second++) {
    const text = page.getByRole('timer').element().textContent ?? '';
    if (text !== heard.at(-1)) heard.push(text);
    expect(onExpire).not.toHaveBeenCalled();
    vi.advanceTimersByTime(1000);
    // Waits for some frames, since a busy machine may render the new second late.
    for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
  }
  vi.useRealTimers();
  expect(onExpire).toHaveBeenCalledOnce();
  expect(heard.slice(0, 4).map((text) => Number.parseInt(text, 10))).toEqual([20, 15, 10, 9]);
  expect(heard.slice(-2)).toEqual(['1 second until you are signed out', 'Your time is up.']);
  // 20 and 15, then 10 down to 1, then the final sentence: 2 + 10 + 1.
  expect(heard).toHaveLength(13);
});
