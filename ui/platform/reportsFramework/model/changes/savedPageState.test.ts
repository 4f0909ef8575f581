/*
 * Plays visits to a page with a fake service: reports register with `start`, `leave` stores what
 * their callbacks return, and the next visit takes it back for each report. Reports of a page
 * share one key of the service, so the tests check that they don't mix up, lose or keep each
 * other's state. The order of starting, leaving and stopping is what differs between the cases.
 */
import { expect, test } from 'vitest';
import { ReportLoadingState, type ReportState } from '../ReportState';
import { loadView } from '../views/fakeView';
import {
  applySavedState,
  offSaveState,
  onSaveState,
  retrieveSavedStateOnce,
} from './savedPageState';

/** Works like `PageStateService`: one state for each key, returned only once. */
function createService() {
  const callbacks = new Map<string, () => unknown>();
  let kept: Record<string, unknown> = {};
  return {
    callbacks,
    onSaveState: ({ key, onSaveState }: { key: string; onSaveState: () => unknown }) => {
      callbacks.set(key, onSaveState);
    },
    offSaveState: (key: string) => {
      callbacks.delete(key);
    },
    getSavedStateOnce: (key: string) => {
      // Removes the entry while reading it, so a second read gives an empty object.
      const { [key]: state = {}, ...rest } = kept;
      kept = rest;
      return state;
    },
    leave: () => {
      // Replaces all that was kept before. Cloning detaches the stored values from the state and
      // throws if one can't be cloned, such as a function.
      kept = structuredClone(
        Object.fromEntries([...callbacks].map(([key, save]) => [key, save()])),
      );
    },
  };
}

function setUp() {
  const service = createService();
  const place = (reportKey: string) => ({ reportKey, externalStateService: service });
  const start = (reportKey: string, more: Partial<ReportState> = {}) => {
    // The view counts as loaded unless a test says otherwise, since changes of a view that isn't
    // shown aren't stored.
    const state = loadView(undefined, { loadingState: ReportLoadingState.LOADED, ...more });
    const getDataTableScrollPositionFn = () => ({ dataTableScrollPositionY: 80 });
    onSaveState({ ...place(reportKey), getStateFn: () => state, getDataTableScrollPositionFn });
  };
  return { service, place, start };
}

test('each report of a page gets its own changes back, once', () => {
  const { service, place, start } = setUp();
  const filterEdits = { Name: { field_name: 'Name', rawValues: ['An'] } };
  start('42', { fields: ['Name'], filterEdits });
  start('43', { fields: ['Hours'] });
  start('44', { fields: ['Gone'], loadingState: ReportLoadingState.INITIAL });
  service.leave();
  for (const key of ['42', '43', '44']) offSaveState(place(key));
  // The shared callback has to go once the last of the three reports has stopped.
  expect(service.callbacks.size).toBe(0);

  // Only report 43 starts on this visit, so the state of 42 has to survive the next `leave`
  // unclaimed.
  start('43');
  const second = retrieveSavedStateOnce(place('43'));
  expect(second).toMatchObject({ fields: ['Hours'], dataTableScrollPositionY: 80 });
  expect(retrieveSavedStateOnce(place('43'))).toEqual({});
  // The user leaves the page again before report 42 is rendered.
  service.leave();
  start('42');
  const currentState = loadView();
  const state = applySavedState({ currentState, savedState: retrieveSavedStateOnce(place('42')) });
  // `name` isn't among the stored fields, so it comes from the current state.
  expect(state).toMatchObject({ fields: ['Name'], filterEdits, name: currentState.name });
  expect(state).not.toHaveProperty('dataTableScrollPositionY');
  expect(retrieveSavedStateOnce(place('44'))).toEqual({});
});

test('what isn’t wanted is gone all the same, and no other page gets it', () => {
  const { service, place, start } = setUp();
  start('42');
  start('43');
  service.leave();
  expect(retrieveSavedStateOnce({ ...place('42'), isIgnoreSavedStateRestore: true })).toEqual({});
  expect(retrieveSavedStateOnce(place('42'))).toEqual({});
  // The state of 43 is still waiting when the last report stops, and has to be dropped then.
  for (const key of ['42', '43']) offSaveState(place(key));
  start('43');
  expect(retrieveSavedStateOnce(place('43'))).toEqual({});
});

test('a popup with the same report leaves that of the page alone', () => {
  const { service, place, start } = setUp();
  start('42', { fields: ['Name'] });
  // Stands for the popup: the second registration under the same report key must not replace the
  // first.
  start('42', { fields: ['Hours'] });
  // Stops only one of the two, so the page's own report is still stored on leaving.
  offSaveState(place('42'));
  service.leave();
  expect(retrieveSavedStateOnce(place('42'))).toMatchObject({ fields: ['Name'] });
});
