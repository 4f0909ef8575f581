/*
 * Checks what happens when the user tries to leave the page or close a popup, from the question to
 * the outcome. `answer` replaces the dialogs with a simulated click, and `leave` calls the guard
 * and records its callbacks and result as one string, such as "asked stay dirty_check". The tests
 * share one `DirtyStateService`, so forms and scopes registered here must be dropped again, or
 * later tests would find unsaved changes.
 */
import { Config } from '@tovu/runtime';
import { afterEach, expect, test, vi } from 'vitest';
import { DirtyStateService } from './DirtyStateService';
import { ExternalLeaveMode } from './ExternalLeaveMode';
import { guardExit } from './guardExit';
import { LeaveGuard, type LeavePageOptions } from './LeaveGuard';
import { type LeaveDialogs, leaveDialogs } from './leaveDialogs';

type Answer = 'onOk' | 'onCancel' | 'onContinue' | 'onAction';

/** Simulates a user who clicks the given button in whichever dialog opens. */
function answer(button: Answer) {
  // A dialog without the chosen button ignores the click, and the question stays open. A test that
  // awaits it then times out, so the button must fit the dialog.
  const press = (dialog: Partial<Record<Answer, () => void>>) => dialog[button]?.();
  const shown = { unsavedChanges: vi.fn(press), positiveDirtyCheck: vi.fn(press) };
  vi.spyOn(leaveDialogs, 'unsavedChanges').mockImplementation(shown.unsavedChanges);
  vi.spyOn(leaveDialogs, 'positiveDirtyCheck').mockImplementation(shown.positiveDirtyCheck);
  return shown satisfies LeaveDialogs;
}

/** Tries to leave the page, and returns what happens, in order. */
async function leave(options: LeavePageOptions = {}, guard = LeaveGuard.leavePage) {
  const steps: string[] = [];
  const promise = guard({
    ...options,
    onLeavePage: () => steps.push('leave'),
    onStayOnPage: () => steps.push('stay'),
  });
  // Recorded as soon as the guard returns. As "asked" comes first in the results, the callbacks
  // run later, even on a clean page or when a dialog answers at once.
  steps.push('asked');
  await promise.then(
    () => steps.push('left'),
    (reason) => steps.push(reason),
  );
  return steps.join(' ');
}

const dropAll: (() => void)[] = [];
function registerDirty(save?: Parameters<typeof DirtyStateService.registerPositiveCheckPlugin>[0]) {
  const plugin = save
    ? DirtyStateService.registerPositiveCheckPlugin(save)
    : DirtyStateService.registerPlugin();
  plugin.setDirty(true);
  dropAll.push(() => plugin.unRegister());
  return plugin;
}

afterEach(() => {
  // `splice(0)` empties the list, so nothing is unregistered twice, which would log a warning. The
  // reverse order removes a popup's forms before the popup itself.
  for (const drop of dropAll.splice(0).reverse()) drop();
  vi.restoreAllMocks();
});

test('a clean page is left without a question', async () => {
  const dialogs = answer('onCancel');
  expect(await leave()).toBe('asked leave left');
  expect(await leave({ isDirty: false })).toBe('asked leave left');
  expect(dialogs.unsavedChanges).not.toHaveBeenCalled();
});

test.each([
  ['onOk', 'asked leave left'],
  ['onCancel', 'asked stay dirty_check'],
] as const)('unsaved changes: %s', async (button, steps) => {
  const dialogs = answer(button);
  expect(await leave({ isDirty: true, content: 'Really?' })).toBe(steps);
  expect(dialogs.unsavedChanges.mock.lastCall?.[0]).toMatchObject({ content: 'Really?' });
  registerDirty();
  expect(await leave()).toBe(steps);
});

test.each([
  ['onContinue', 'asked leave left'],
  ['onCancel', 'asked stay dirty_check'],
  ['onAction', 'asked stay dirty_check'],
] as const)('a report that can be saved first: %s', async (button, steps) => {
  const dialogs = answer(button);
  const onDirtyActionCallback = vi.fn(({ onStay }) => onStay());
  registerDirty({ onDirtyActionCallback });
  expect(await leave()).toBe(steps);
  expect(dialogs.unsavedChanges).not.toHaveBeenCalled();
  // Only `onAction` runs the save action. `onContinue` leaves without saving, and `onCancel` stays
  // without trying.
  expect(onDirtyActionCallback).toHaveBeenCalledTimes(button === 'onAction' ? 1 : 0);
});

test('whose changes can not be saved stays', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  answer('onAction');
  // A rejected save calls neither `onContinue` nor `onStay`. The guard catches the error, logs it
  // and answers with staying, so the promise still settles.
  registerDirty({ onDirtyActionCallback: () => Promise.reject('refused') });
  expect(await leave()).toBe('asked stay dirty_check');
});

test('a question that gives way to the next one is answered: the user stays', async () => {
  vi.spyOn(leaveDialogs, 'unsavedChanges')
    .mockReturnValueOnce()
    .mockImplementationOnce(({ onOk }) => onOk());
  // The first dialog gets no click, so this promise stays pending. Opening the second question
  // withdraws the first, and without that the last `await` would hang.
  const first = leave({ isDirty: true });
  expect(await leave({ isDirty: true })).toBe('asked leave left');
  expect(await first).toBe('asked stay dirty_check');
});

test('a popup is judged by itself', async () => {
  answer('onCancel');
  const page = registerDirty();
  const scope = DirtyStateService.createScope();
  dropAll.push(() => DirtyStateService.dropScope(scope));
  expect(await leave({}, LeaveGuard.leavePopup)).toBe('asked leave left');
  registerDirty();
  expect(await leave({}, LeaveGuard.leavePopup)).toBe('asked stay dirty_check');
  // The list only narrows down the popup's own forms. `page` isn't among them, so nothing dirty is
  // left, although both forms are dirty.
  expect(await leave({ plugins: [page] }, LeaveGuard.leavePopup)).toBe('asked leave left');
  expect(await leave({ isDirty: false }, LeaveGuard.leavePopup)).toBe('asked leave left');
});

/**
 * `dispatchEvent` returns false when a listener prevents the default, so `true` here means that
 * the browser would be told to ask before the reload.
 */
const reload = () => !dispatchEvent(new Event('beforeunload', { cancelable: true }));

test('entries that outlive their screen are lost with the page alone', async () => {
  guardExit();
  const hasAny = () => true;
  DirtyStateService.keptEntries.add(hasAny);
  // Kept entries count in `mayLoseChanges` but not in `getLeaveState`, so the guard lets the user
  // go while a reload is held up.
  expect([await leave(), reload()]).toEqual(['asked leave left', true]);
  DirtyStateService.keptEntries.delete(hasAny);
  expect(reload()).toBe(false);
});

test('a popup that tells of its changes only when it is asked counts for who takes all away', async () => {
  answer('onCancel');
  guardExit();
  expect([await leave(), reload()]).toEqual(['asked leave left', false]);
  const scope = DirtyStateService.createScope({ hasOwnWord: () => true, hasAgreed: false });
  expect([await leave(), reload()]).toEqual(['asked stay dirty_check', true]);
  // Whether the page may close is decided last, when the popup's unsaved changes no longer count.
  const { pageScope } = DirtyStateService;
  // `leave` reads the state before its first `await`, while the page is listed as asked, so only
  // the page's own forms are judged.
  expect(await DirtyStateService.judgeBy(pageScope, leave)).toBe('asked leave left');
  DirtyStateService.dropScope(scope);
});

test('a page that embeds the client can ask in its place', async () => {
  answer('onCancel');
  window.location.hash = '#/home?unSavedOff=y';
  expect(await leave({ isDirty: true })).toBe('asked stay dirty_check');
  Config.set({ isEmbedMode: true });
  expect(await leave({ isDirty: true })).toBe('asked leave left');
  Config.set({ isEmbedMode: false });
  // Outside embed mode the flag keeps the value last read from the hash, here `true`. Without this
  // reset, later tests would leave without a question.
  ExternalLeaveMode.setExternalParam(false);
  window.location.hash = '';
});

test.each<[object, string]>([
  [{ isDirty: 'yes' }, 'customDirtyState can be either undefined or boolean'],
  [{ onLeavePage: 1 }, 'onLeavePage can be either undefined or function'],
  [{ onStayOnPage: 1 }, 'onStayOnPage can be either undefined or function'],
  [{ isDirty: true, plugins: [{}] }, 'dirty state could be controlled either'],
])('wrong options %j are refused at once', (options, message) => {
  // The options are checked before a promise exists, so the error is thrown directly and needs no
  // `await`.
  expect(() => LeaveGuard.leavePage(options as LeavePageOptions)).toThrow(message);
});

test('until there are dialogs of our own, the browser asks', async () => {
  const confirm = vi.spyOn(window, 'confirm').mockReturnValue(false);
  expect(await leave({ isDirty: true })).toBe('asked stay dirty_check');
  confirm.mockReturnValue(true);
  expect(await leave({ isDirty: true })).toBe('asked leave left');
  expect(confirm).toHaveBeenCalledWith('If you choose OK, your unsaved changes will be lost.');
});
