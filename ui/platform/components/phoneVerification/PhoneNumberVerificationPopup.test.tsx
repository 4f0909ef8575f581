/*
 * Drives the popup as a person would, with clicks, keys and a paste, and checks the boxes, the
 * focus, the messages and the calls to its owner. Each test opens the popup through
 * `ViewPopupService`, with the mocks in `owner` as callbacks. The dialogs are connected before
 * each test, since the success message and the question about discarding input appear as
 * `alertdialog` elements.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { connectDialogs } from '../../app/shell/dialogs/connectDialogs';
import { pretendDevice } from '../../core/device/fakeShell';
import { listPopups, setUpPopupPage } from '../popups/fakePage';
import { ViewPopupService } from '../popups/ViewPopupService';
import {
  PhoneNumberVerificationPopup,
  type VerificationResult,
} from './PhoneNumberVerificationPopup';

setUpPopupPage();

const owner = {
  onSendCode: vi.fn(async () => {}),
  onVerify: vi.fn(async (_code: number): Promise<VerificationResult> => ({ status: 'SUCCESS' })),
  onClose: vi.fn(),
};
beforeEach(() => {
  // Forgets the recorded calls but keeps the implementations, so an answer set with
  // `mockRejectedValue` outlasts its test.
  vi.clearAllMocks();
  connectDialogs();
});
// Runs even after a failed test, so that faked timers don't reach the next one. `void` drops the
// return value.
afterEach(() => void vi.useRealTimers());

/**
 * The given props come last and can replace those of the owner.
 */
const open = (props = {}) =>
  ViewPopupService.showPopup({
    componentElement: <PhoneNumberVerificationPopup {...owner} {...props} />,
  });
const getBox = (digit: number) => page.getByRole('textbox', { name: `digit ${digit}` });
/**
 * An empty box reads as "_", so a gap shows where it is: "12____" has two digits in front.
 */
const readBoxes = () =>
  page
    .getByRole('textbox')
    .elements()
    .map((box) => (box as HTMLInputElement).value || '_')
    .join('');
/**
 * Exact, so that a key such as "4" doesn't match a longer name that contains it.
 */
const press = (name: string) => page.getByRole('button', { name, exact: true }).click();

// Letters are skipped: "12x4" fills three boxes. After Backspace the focus rests on the last digit
// left, and the next digit goes behind it, so "34" turns "12____" into "1234__". Five more digits
// for four empty boxes end in the last box.
test('the boxes are typed into like one text', async () => {
  open();
  await page.getByText('Code from our text message').click();
  for (const [keys, boxes, focused] of [
    ['12x4', '124___', 4],
    ['{Backspace}', '12____', 2],
    ['34', '1234__', 5],
    ['{Backspace}{Backspace}', '12____', 2],
    ['22222', '122222', 6],
  ] as const) {
    await userEvent.keyboard(keys);
    await expect.element(getBox(focused)).toHaveFocus();
    expect(readBoxes()).toBe(boxes);
  }
  // A digit typed into a filled box replaces the one there and moves the focus on.
  await getBox(2).click();
  await userEvent.keyboard('7');
  await expect.element(getBox(3)).toHaveFocus();
  expect(readBoxes()).toBe('172222');

  const clipboardData = new DataTransfer();
  clipboardData.setData('text', 'Your code: 048 213');
  // A scripted paste event inserts no text by itself, so the digits must come from the popup's own
  // handler. It has to bubble, because React listens at the root.
  const paste = new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true });
  getBox(3).element().dispatchEvent(paste);
  // The code fills the row from the first box, although the paste went to the third, and the words
  // and the space are dropped.
  await vi.waitFor(() => expect(readBoxes()).toBe('048213'));
});

test('on a phone the keypad goes from box to box', async () => {
  pretendDevice({ mobile: true });
  open();
  await getBox(1).click();
  // The second 4 is deleted again, which leaves 4 and 8.
  for (const key of ['4', '4', 'Delete last character', '8']) await press(key);
  await expect.element(getBox(3)).toHaveFocus();
  expect(readBoxes()).toBe('48____');
  pretendDevice({ mobile: false });
});

test('a right code closes the popup without a question, and goes without its zeros', async () => {
  open();
  await getBox(1).click();
  await userEvent.keyboard('048213{Enter}');
  const done = page.getByRole('alertdialog');
  await expect.element(done).toHaveTextContent('Your phone number is verified.');
  // The code is passed on as a number, so "048213" arrives as 48213.
  expect(owner.onVerify.mock.calls).toEqual([[48213]]);
  expect(owner.onClose.mock.calls).toEqual([['SUCCESS']]);
  expect(listPopups()).toHaveLength(1);
});

test('wrong codes are told, until there were too many', async () => {
  owner.onVerify.mockRejectedValue(new Error('Wrong code'));
  open({ maxVerifyAttempts: 2 });
  await getBox(1).click();
  // A failed try empties the boxes and returns the focus to the first, so the second round can
  // type without a click.
  for (const _time of [1, 2]) {
    await userEvent.keyboard('123456{Enter}');
    await expect.element(page.getByText('Wrong code')).toBeVisible();
    await expect.element(getBox(1)).toHaveFocus();
    expect(readBoxes()).toBe('______');
  }
  // Typed without Enter, to show that new input alone removes the old message.
  await userEvent.keyboard('123456');
  await expect.element(page.getByText('Wrong code')).not.toBeInTheDocument();
  await press('Verify');
  await expect.element(page.getByText('Too many attempts.')).toBeVisible();
  await expect.element(page.getByRole('button', { name: 'Verify' })).toBeDisabled();
  // The third try was refused by the popup itself and didn't reach the owner.
  expect(owner.onVerify).toHaveBeenCalledTimes(2);
});

test('an empty answer verifies nothing, and leaves the popup ready for another try', async () => {
  // `as never` gets the `null` past the type, which allows no empty answer.
  owner.onVerify.mockResolvedValueOnce(null as never);
  open();
  await getBox(1).click();
  await userEvent.keyboard('123456{Enter}');
  await expect.element(page.getByText('Something went wrong.')).toBeVisible();
  await expect.element(getBox(1)).toHaveFocus();
  expect(listPopups()).toHaveLength(1);
  expect(owner.onClose).not.toHaveBeenCalled();
});

test('who stays has not closed it', async () => {
  open();
  await getBox(1).click();
  // One digit is enough for Cancel to ask first.
  await userEvent.keyboard('1');
  await press('Cancel');
  const question = page.getByRole('alertdialog');
  await question.getByRole('button', { name: 'Keep editing' }).click();
  await expect.element(question).not.toBeInTheDocument();
  expect(owner.onClose).not.toHaveBeenCalled();
  expect(readBoxes()).toBe('1_____');
  await press('Cancel');
  await question.getByRole('button', { name: 'Discard' }).click();
  await vi.waitFor(() => expect(listPopups()).toEqual([]));
  expect(owner.onClose).toHaveBeenCalledOnce();
});

test('a new code can be asked for after a while, and not for ever', async () => {
  // Must come before the popup opens, so that its countdown uses the faked clock. `setTimeout`
  // stays real, because the waiting assertions rely on time going on.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval', 'Date'] });
  vi.spyOn(console, 'error').mockReturnValue();
  owner.onSendCode.mockRejectedValueOnce('no');
  open({ phoneNumber: '+1 555', maxSendAttempts: 1 });
  await getBox(1).click();
  await userEvent.keyboard('1');
  // The first request fails, which starts the countdown again, keeps the typed digit and doesn't
  // use up the single attempt allowed. The second succeeds, empties the boxes and ends the
  // requests.
  for (const _time of ['fails', 'is sent']) {
    await expect.element(page.getByText('in 30 s')).toBeVisible();
    vi.advanceTimersByTime(29_000);
    await expect.element(page.getByText('in 1 s')).toBeVisible();
    expect(readBoxes()).toBe('1_____');
    vi.advanceTimersByTime(1000);
    await press('Send new code');
  }
  await expect.element(page.getByText('We sent a code to +1 555.')).toBeVisible();
  await expect.element(page.getByText('You can’t request another code now.')).toBeVisible();
  expect(readBoxes()).toBe('______');
});
