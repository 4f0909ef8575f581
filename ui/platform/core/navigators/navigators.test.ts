/*
 * Checks the order of asking, saving and leaving when a page's state is kept. The spies write each
 * step to `steps`, while the real dirty-state and page-state services decide whether a question is
 * needed. Those services are shared, so whatever a test registers there is queued in `cleanUp` and
 * removed afterwards.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { classicHost } from '../navigation/classicHost';
import { PageStateService } from '../pageState/PageStateService';
import { Router } from '../router/Router';
import { DirtyStateService } from '../unsavedChanges/DirtyStateService';
import { leaveDialogs } from '../unsavedChanges/leaveDialogs';
import { ClassicNavigator, SpaNavigator } from './navigators';

const { WITH_REPORT_API, HUB_PAGE } = PageStateService.KEYS;

let steps: string[] = [];
const cleanUp: (() => void)[] = [];

beforeEach(() => {
  steps = [];
  vi.spyOn(PageStateService, 'saveState').mockImplementation(async () => void steps.push('save'));
  // Logs the address with the flag that skips the dirty check: "a/b true" means that the router
  // won't ask again.
  vi.spyOn(Router, 'navigate').mockImplementation((to, _, skip) => {
    steps.push(`${to} ${skip}`);
  });
  vi.spyOn(classicHost, 'changeClassicLocation').mockImplementation((to, skip) => {
    steps.push(`${to} ${skip}`);
  });
});
afterEach(() => {
  // `splice(0)` empties the list as it hands over the tasks, so none runs again after a later
  // test.
  for (const task of cleanUp.splice(0)) task();
  vi.restoreAllMocks();
});

/**
 * Answers the dialog at once with the given button and logs "ask".
 */
function answer(button: 'onOk' | 'onCancel') {
  vi.spyOn(leaveDialogs, 'unsavedChanges').mockImplementation((dialog) => {
    steps.push('ask');
    dialog[button]();
  });
}

/**
 * Registers unsaved changes, either of a plain form or of a report, whose changes the saved state
 * can hold.
 */
function fill(kind: 'form' | 'report') {
  const { PRIMARY_DISCARD } = DirtyStateService.POSITIVE_CHEK_PATTERN;
  const plugin =
    kind === 'form'
      ? DirtyStateService.registerPlugin()
      : DirtyStateService.registerPositiveCheckPlugin({
          onDirtyActionCallback: () => {},
          positiveCheckPattern: PRIMARY_DISCARD,
        });
  plugin.setDirty(true);
  cleanUp.push(() => plugin.unRegister());
}

function keep(key: string) {
  PageStateService.onSaveState({ key, onSaveState: () => ({}) });
  cleanUp.push(() => PageStateService.offSaveState(key));
}

test('entries that the saved state does not hold are asked about before it is saved', async () => {
  fill('form');
  // A saved state for the hub page doesn't hold the form's changes, so the question still comes.
  keep(HUB_PAGE);
  answer('onCancel');
  await SpaNavigator.navigateWithSavedState({ spaUrl: 'time/timesheet' });
  await ClassicNavigator.navigateWithSavedState({ classicUrl: '/time' });
  // Cancelling ends each move before anything is saved. `splice(0)` also clears the log for the
  // second half.
  expect(steps.splice(0)).toEqual(['ask', 'ask']);
  answer('onOk');
  await SpaNavigator.navigateWithSavedState({ spaUrl: 'time/timesheet' });
  await ClassicNavigator.navigateWithSavedState({ classicUrl: '/time' });
  expect(steps).toEqual(['ask', 'save', 'time/timesheet true', 'ask', 'save', '/time true']);
});

test('a report comes back with its changes, so only what stands beside it is asked about', async () => {
  fill('report');
  keep(WITH_REPORT_API);
  answer('onCancel');
  await SpaNavigator.navigateWithSavedState({ spaUrl: 'a/b' });
  expect(steps.splice(0)).toEqual(['save', 'a/b true']);
  // The form isn't part of the report's saved state, so the question returns, and cancelling now
  // stops the move.
  fill('form');
  await SpaNavigator.navigateWithSavedState({ spaUrl: 'a/b' });
  expect(steps).toEqual(['ask']);
});

test('a link to the page that is shown takes nothing away', async () => {
  fill('form');
  answer('onCancel');
  // The target without its "#" equals the current path, so nobody is asked, though the form is
  // dirty and the answer would be to cancel. The state is still saved.
  vi.spyOn(Router, 'path', 'get').mockReturnValue('my/profile');
  await SpaNavigator.navigateWithSavedState({ spaUrl: '#my/profile' });
  expect(steps).toEqual(['save', '#my/profile true']);
});
