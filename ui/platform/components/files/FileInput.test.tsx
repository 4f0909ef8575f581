/*
 * Tests the file fields in the browser, from choosing a file on the device, with the camera or in
 * a cloud drive, to the errors and links that a form shows. The file dialog is replaced by
 * `openFiles`, so a test either counts the calls that would open it or hands files straight to the
 * input with `upload`. The spies and `cloudDriveSlot` are shared by the tests, so they are set up
 * and cleaned around each one. Answers about the camera come from a simulated shell.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { fakeShell } from '../../core/device/fakeShell';
import type { ShellPermissions } from '../../core/shell/ShellBridge';
import { FormControl } from '../formControls/control/FormControl';
import { checkFile } from './checkFile';
import { cloudDriveSlot } from './cloudDriveSlot';
import { FileControl } from './FileControl';
import { FileInput } from './FileInput';
import { FileInputControl } from './FileInputControl';

const onChange = vi.fn();
const order = new File(['%PDF'], 'Order 7.pdf');
const plan = new File(['%PDF'], 'Plan.pdf');
/**
 * The match is exact because the button's accessible name also contains "Work order"; only the
 * input is named by the label alone.
 */
const field = page.getByLabelText('Work order', { exact: true });
const button = page.getByRole('button', { name: 'Choose' });
/** Replaces the browser's file dialog, which a test can't control. */
const openFiles = vi.fn();

// Catches the component's own `input.click()` calls. The button isn't an input, so the clicks of a
// test still reach it.
beforeEach(() => {
  vi.spyOn(HTMLInputElement.prototype, 'click').mockImplementation(openFiles);
});
afterEach(() => {
  vi.restoreAllMocks();
  onChange.mockClear();
  openFiles.mockClear();
  cloudDriveSlot.load = undefined;
});

test('the same file can be chosen twice, and no file is no choice', async () => {
  const screen = await render(<FileInput label="Work order" name="order" onChange={onChange} />);
  await field.upload(order);
  await field.upload(order);
  expect(onChange.mock.calls.map(([file, name]) => [file.name, name])).toEqual([
    ['Order 7.pdf', 'order'],
    ['Order 7.pdf', 'order'],
  ]);
  // Clears the two calls from above, which would otherwise fail the check that an empty choice
  // isn't reported.
  onChange.mockClear();
  await screen.rerender(<FileInput label="Work order" isMultiple onChange={onChange} />);
  await field.upload([]);
  expect(onChange).not.toHaveBeenCalled();
  await field.upload([order, plan]);
  expect(onChange.mock.calls[0]?.[0]).toHaveLength(2);
});

/** Simulates an Android phone whose user gives these answers to the requests for the camera. */
function fakeCamera(
  answers: string[],
  takePicture = async () => `data:image/jpeg;base64,${btoa('x')}`,
) {
  // Each request takes the next answer from the list, and gets `undefined` once the list is empty.
  const request = vi.fn(async () => answers.shift());
  // The status stays "notRequested" whatever the user has answered, so only the component or its
  // service can remember an answer.
  const permissions = { getStatus: async () => 'notRequested', request };
  fakeShell('android', {
    permissions: permissions as unknown as ShellPermissions,
    camera: { takePicture, cleanUp: async () => 'OK' },
  });
  return request;
}
const camera = page.getByRole('menuitem', { name: 'Camera' });

test('the Android app offers its camera in a menu, and files beside it', async () => {
  fakeCamera(['granted', 'granted']);
  await render(<FileInput label="Work order" isMultiple onChange={onChange} />);
  await page.getByText('Work order').click();
  await camera.click();
  await vi.waitFor(() => expect(onChange).toHaveBeenCalledOnce());
  // The photo arrives in a list, since `isMultiple` applies to the camera as well.
  expect(onChange.mock.calls[0]?.[0]).toMatchObject([{ type: 'image/jpeg' }]);
  await button.click();
  await page.getByRole('menuitem', { name: 'Files' }).click();
  expect(openFiles).toHaveBeenCalledOnce();
  await expect.element(camera).not.toBeInTheDocument();
});

test('without a permission for the camera files open at once, and a last no is respected', async () => {
  // The third answer must stay unused: after "deniedAlways" the component goes straight to the
  // files, so three clicks lead to two requests.
  const ask = fakeCamera(['deniedOnce', 'deniedAlways', 'granted']);
  await render(<FileInput label="Work order" />);
  for (const times of [1, 2, 3]) {
    await button.click();
    // The files open only after the answer has arrived, so each click waits for its own result
    // before the next one.
    await vi.waitFor(() => expect(openFiles).toHaveBeenCalledTimes(times));
  }
  expect(ask).toHaveBeenCalledTimes(2);
  expect(camera.query()).toBeNull();
});

test('files open by a press of their own after a question that took long', async () => {
  const answers = Promise.withResolvers<string>();
  // The promise keeps the question open until the test resolves it, like a user who takes long to
  // answer.
  fakeCamera([]).mockReturnValue(answers.promise);
  await render(<FileInput label="Work order" />);
  await button.click();
  // Must come before the answer, because the component reads the activation only when it is about
  // to open the files. With `false` it opens the menu instead.
  vi.spyOn(navigator.userActivation, 'isActive', 'get').mockReturnValue(false);
  answers.resolve('deniedOnce');
  await page.getByRole('menuitem', { name: 'Files' }).click();
  // One call, from the menu item. The late answer itself didn't try to open the dialog.
  expect(openFiles).toHaveBeenCalledOnce();
  expect(camera.query()).toBeNull();
});

test('a token opens the cloud drive, while the key on the label opens the device’s files', async () => {
  const pickFiles = vi.fn(async () => [order, plan]);
  cloudDriveSlot.load = async () => ({
    pickFiles,
    pickFolder: async () => undefined,
    prepare: async () => {},
  });
  await render(
    <FileInput label="Work order" name="order" googleSheetsToken="t" onChange={onChange} />,
  );
  await button.click();
  // Both picked files are reported in a list, although `isMultiple` isn't set.
  await vi.waitFor(() => expect(onChange).toHaveBeenCalledWith([order, plan], 'order'));
  expect(openFiles).not.toHaveBeenCalled();
  const label = page.getByText('Work order').element();
  // The text is in a span inside the label, so the event has to bubble to reach the label's
  // handler. That handler clicks the input directly and so bypasses the cloud drive.
  label.dispatchEvent(new KeyboardEvent('keydown', { keyCode: 13, bubbles: true }));
  expect(openFiles).toHaveBeenCalledOnce();
});

test('a required file that is missing is found by the form, and its name is shown once it is there', async () => {
  await render(
    <FormControl displayErrors>
      <FileInputControl label="Work order" required />
    </FormControl>,
  );
  await expect.element(page.getByText('Work order is required.')).toBeVisible();
  // The input passes its focus on to the button, so a form that focuses the invalid input leads
  // the user to the visible control.
  (field.element() as HTMLElement).focus();
  await expect.element(page.getByRole('button')).toHaveFocus();
  await field.upload(order);
  await expect.element(page.getByRole('button', { name: 'Order 7.pdf' })).toBeVisible();
  expect(page.getByText('Work order is required.').query()).toBeNull();
});

// An empty list, a blank name or a size alone is no file, while an entry with an id and a display
// name is one. Without `isRequired`, each of these values passes.
test.each([
  [null, false],
  [{ name: ' ' }, false],
  [{ size: 4 }, false],
  [[], false],
  [order, true],
  [[order], true],
  [{ id: 'x', display_name: 'Sheet' }, true],
])('%j counts as a file: %s', (value, isThere) => {
  expect(checkFile({ value, props: { isRequired: true } }) === null).toBe(isThere);
  expect(checkFile({ value, props: {} })).toBeNull();
});

test('a stored file is a link, reported when it is new, and gone where there is none', async () => {
  const remove = vi.fn();
  const choose = vi.fn();
  const onFormChange = vi.fn();
  const form = (file: object) => (
    <FormControl displayErrors onChange={onFormChange}>
      <FileControl
        onChange={onChange}
        {...file}
        label="Work order"
        name="order"
        required
        deleteHandler={remove}
        uploadHandler={choose}
      />
    </FormControl>
  );
  const screen = await render(form({}));
  const chooser = page.getByRole('button', { name: 'Work order Choose file' });
  await expect.element(chooser).toHaveAccessibleDescription(/required/);
  // Choosing only calls `uploadHandler`. `onChange` has to wait until a new address arrives.
  await chooser.click();
  expect(choose).toHaveBeenCalledOnce();
  expect(onChange).not.toHaveBeenCalled();

  await screen.rerender(form({ fileUrl: '/files/7', fileName: 'Plan.pdf', deleteUrl: '/ids/7' }));
  const link = page.getByRole('link', { name: 'Plan.pdf' });
  await expect.element(link).toHaveAttribute('href', '/files/7');
  // Comparing the whole list of calls also proves that the address was reported just once.
  expect(onChange.mock.calls).toEqual([['/files/7', 'order']]);
  // The file is stored already, so the form has no changes to save.
  expect(onFormChange.mock.lastCall?.slice(0, 2)).toEqual([true, false]);
  // The handler gets `deleteUrl`, which differs from the link's address here so that a mix-up
  // would show.
  await page.getByRole('button', { name: 'Delete Plan.pdf' }).click();
  expect(remove).toHaveBeenCalledWith('/ids/7');
});
