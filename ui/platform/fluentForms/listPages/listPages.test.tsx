/*
 * Checks the actions of a report from the request to what the user sees: the order of reload and
 * messages, the progress dialog, the conditions for showing a button, and the focus. `fakeContext`
 * stands in for the report and records its calls in one list, so that a single comparison covers
 * both content and order. Config and Device are shared by the tests, so the test that changes them
 * also resets them.
 */
import { Config } from '@tovu/runtime';
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { BasicReportContext } from '../../components/lookupsReportBased/common/reportContract';
import { Modal } from '../../components/modals/Modal';
import { listPopups, setUpPopupPage } from '../../components/popups/fakePage';
import { Device } from '../../core/shell/Device';
import { ListPageActionHelper } from './ListPageActionHelper';
import { withViewConditionRender } from './withViewConditionRender';

setUpPopupPage();
afterEach(() => vi.restoreAllMocks());

/** Simulates a report. `shown` lists its messages and reloads in the order in which they occur. */
function fakeContext(refreshReport: () => Promise<void> = async () => {}) {
  const shown: unknown[] = [];
  // Makes a recorder that stores the kind along with the texts, as in `['error', ['The fifth is
  // locked']]`.
  const note = (kind: string) => (texts: unknown) => void shown.push([kind, texts]);
  const reportContext = {
    refreshReport: () => {
      shown.push('reload');
      return refreshReport();
    },
    showError: note('error'),
    showWarning: note('warning'),
    showSuccess: note('success'),
    // No expected list contains "clear", so a test would fail if handling a request cleared the
    // messages.
    clearInlineMessages: () => void shown.push('clear'),
  } as unknown as BasicReportContext;
  return { reportContext, shown };
}

const body = {
  user_messages: [
    { severity: 'INFO', text: 'Four are closed' },
    { severity: 'ERROR', text: 'The fifth is locked' },
    { severity: 'WARN', text: 'Nobody was told' },
  ],
};
/**
 * Errors come first, then warnings, then successes, though the body starts with the `INFO`
 * message: the order is that of the calls in `showReportMessages`.
 */
const sorted = [
  ['error', ['The fifth is locked']],
  ['warning', ['Nobody was told']],
  ['success', ['Four are closed']],
];
const general = [['error', expect.stringContaining('That didn’t work')]];
/**
 * A function, so that each use gets its own rejected promise, and none exists before a test
 * handles it.
 */
const fail = () => Promise.reject(new Error('No connection'));

// Each row gives a name, the request, how the reload behaves, and the expected calls. The refusal
// carries its body under `response`, and the third row shows that a failed reload doesn't swallow
// the messages. The last two have no texts to show, so the general error takes their place.
test.each([
  ['an answer', () => Promise.resolve(body), undefined, ['reload', ...sorted]],
  ['a refusal', () => Promise.reject({ response: body }), undefined, ['reload', ...sorted]],
  ['a list that doesn’t come anew', () => Promise.resolve(body), fail, ['reload', ...sorted]],
  ['a refusal without a word', () => Promise.reject({}), undefined, ['reload', ...general]],
  ['an accident', fail, undefined, ['reload', ...general]],
])('messages are shown after %s', async (_what, request, refreshReport, expected) => {
  // Silences the log entry that a failed reload writes.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { reportContext, shown } = fakeContext(refreshReport);
  await ListPageActionHelper.handleRawEndRequest({ request: request(), reportContext });
  // The awaited call doesn't wait for the reload, so the messages can come after it has finished.
  await vi.waitFor(() => expect(shown).toEqual(expected));
});

test('the dialog stays as long as the request, and no reload is waited for', async () => {
  // This reload would never end; a dialog that waited for it would stay open, and the test would
  // time out.
  const { reportContext, shown } = fakeContext(() => new Promise(() => {}));
  const { promise, reject } = Promise.withResolvers();
  // With `isRefreshReport: false` for errors, the rejection below shows its messages at once,
  // without a "reload" entry.
  const done = ListPageActionHelper.handleRawEndRequest({
    request: promise,
    reportContext,
    processingModal: { id: 'closing', title: 'Closing' },
    error: { isRefreshReport: false },
  });
  await expect.element(page.getByText('Closing')).toBeVisible();
  expect(listPopups()).toEqual(['closing']);
  // Rejects with the bare body, not wrapped in `response` as in the table above; the messages are
  // found in both forms.
  reject(body);
  // Doesn't throw, because `handleEndRequest` turns a rejection into messages.
  await done;
  expect(listPopups()).toEqual([]);
  expect(shown).toEqual(sorted);
  // `showProcessing` on its own passes the rejection on to its caller.
  await expect(ListPageActionHelper.showProcessing(fail())).rejects.toThrow('No connection');
});

test('a question that came before the dialog is not covered by it', async () => {
  const { promise, reject } = Promise.withResolvers();
  const saving = ListPageActionHelper.showProcessing(promise, { id: 'saving' });
  // Opens right after `showProcessing` was called but before its dialog is there, which is the
  // order under test.
  Modal.showWarning('You’re signed out');
  // Waits until the progress dialog would be open, since its code has loaded by then.
  await import('../../components/modals/Modal');
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(listPopups()).not.toContain('saving');
  await page.getByRole('button', { name: 'OK' }).click();
  // The request is settled only after the question is answered, and its reason still reaches the
  // caller unchanged.
  reject('no');
  await expect(saving).rejects.toBe('no');
});

// The first entry is used as the name of a prop, so its spelling must be exactly that of the
// condition. The three booleans follow the order of `places`: `notShowInNewUiForHybridDevice`
// gives `[true, true, false]`, hidden only in the last place.
test.each([
  ['isOnlyVisibleInBlendedUi', [true, false, false]],
  ['isOnlyVisibeInNewUi', [false, true, true]],
  ['notShowInNewUiForHybridDevice', [true, true, false]],
])('%s shows it in the older site, in a browser, and in the phone app', async (name, expected) => {
  const Word = withViewConditionRender()(() => <p>Here</p>);
  const places = [
    { isBlendedUX: true, hybrid: false },
    { isBlendedUX: undefined, hybrid: false },
    { isBlendedUX: undefined, hybrid: true },
  ];
  const found: boolean[] = [];
  for (const { isBlendedUX, hybrid } of places) {
    Config.set({ isBlendedUX });
    Object.assign(Device, { hybrid });
    // Renders anew for each place, after its settings are made, and unmounts before the next.
    const { container, unmount } = await render(<Word {...{ [name]: true }} />);
    found.push(container.textContent === 'Here');
    await unmount();
  }
  // Reset before the expectation, so that a failure doesn't leave the settings to later tests;
  // `restoreAllMocks` wouldn't undo them.
  Config.set({ isBlendedUX: undefined });
  Object.assign(Device, { hybrid: false });
  expect(found).toEqual(expected);
});

test('an action that leaves no row selected passes the focus on', async () => {
  // Built outside `mount`, so both renders use the same component type and the button is updated,
  // not replaced.
  const Approve = ListPageActionHelper.buildButton({ label: 'Approve', isForSelection: true });
  const { reportContext } = fakeContext();
  const mount = (hasSelectedRows: boolean) => (
    <div>
      <Approve reportContext={reportContext} hasSelectedRows={hasSelectedRows} />
      <button type="button">Filters</button>
    </div>
  );
  const screen = await render(mount(true));
  (screen.getByRole('button', { name: 'Approve' }).element() as HTMLElement).focus();
  // Without selected rows the focused button becomes disabled, and the focus must move to the
  // button beside it.
  await screen.rerender(mount(false));
  await expect.element(screen.getByRole('button', { name: 'Filters' })).toHaveFocus();
});
