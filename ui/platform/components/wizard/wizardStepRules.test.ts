/*
 * Checks the wizard's step rules as plain functions, without rendering anything. Short builders
 * make steps and groups, which the tests flatten into one indexed list before they ask which steps
 * can be opened, where navigation leads and what the progress bar shows. Groups are the exception:
 * their folding is checked on the nested entries.
 */
import { afterEach, expect, test, vi } from 'vitest';
import {
  buildProgressBarProps,
  findNextReachableStep,
  findPrevReachableStep,
  flattenLinearSteps,
  flattenSteps,
  getInitialExpandedGroups,
  getStepIndexById,
  isStepReachable,
  type WizardStepEntry,
} from './wizardStepRules';

// Puts the real `console.warn` back after the test that replaces it.
afterEach(() => {
  vi.restoreAllMocks();
});

const step = (id: string, completed = false, more = {}): WizardStepEntry => ({
  id,
  name: id,
  completed,
  ...more,
});
/**
 * The group's own `completed` stays false, so a group can only count as finished through its
 * steps.
 */
const group = (id: string, ...steps: WizardStepEntry[]) => ({ ...step(id), steps });
const listReachable = (steps: WizardStepEntry[] | undefined) =>
  steps?.filter(isStepReachable).map(({ id }) => id);

test.each([
  ['the one after a done one', [step('a', true), step('b'), step('c')], ['a', 'b']],
  [
    'also across groups',
    [group('x', step('a', true)), group('y', step('b'), step('c'))],
    ['a', 'b'],
  ],
  ['a done one after an open one', [step('a'), step('b'), step('c', true)], ['a', 'c']],
  [
    'whatever the owner allows',
    [step('a'), step('b', false, { isNavigationAllowed: true })],
    ['a'],
  ],
  ['none that is closed', [step('a', true), step('b', true, { isListEnabled: false })], ['a']],
])('a linear wizard opens the first step, and %s', (_, steps, reachable) => {
  expect(listReachable(flattenLinearSteps({ steps }))).toEqual(reachable);
});

test('a free wizard opens what is done or allowed, and skips the rest', () => {
  const allowed = { isNavigationAllowed: true };
  const steps = [step('a'), group('x', step('b', true), step('c')), step('d', false, allowed)];
  const plain = flattenSteps({ steps }) ?? [];
  expect(plain.map(({ index, groupId }) => [index, groupId])).toEqual([
    [0, 'a'],
    [1, 'x'],
    [2, 'x'],
    [3, 'd'],
  ]);
  // Step "a" is first, but a free wizard doesn't open it for that; it is neither completed nor
  // allowed.
  expect(listReachable(plain)).toEqual(['b', 'd']);
  // From index 1 the search passes over "c" at index 2, which is closed, and stops at "d".
  expect(findNextReachableStep(plain, 1)?.id).toBe('d');
  expect(findNextReachableStep(plain, 3)).toBeUndefined();
  expect(findPrevReachableStep(plain, 3)?.id).toBe('b');
  expect(findPrevReachableStep(plain, 1)).toBeUndefined();
});

test('a step that can’t be opened by its id gives the first one, and says why', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const plain = flattenLinearSteps({
    steps: [step('a', true), step('b', true), step('c', true, { isListEnabled: false })],
  });
  // Step "c" is completed and therefore found, but `isListEnabled` disables it, which gives the
  // first warning. No step has the id "z", which gives the second. Both fall back to index 0,
  // while "b" gives its index without a warning.
  expect(['b', 'c', 'z'].map((id) => getStepIndexById(id, plain))).toEqual([1, 0, 0]);
  expect(warn.mock.calls.flat()).toEqual([
    'Navigation to the provided step is not allowed!',
    'Provided step id does not exists!',
  ]);
});

test('finished groups begin folded, but for the one that is shown', () => {
  const done = step('1', true);
  const steps = [group('a', done), group('b', done, step('2')), group('c', done), group('d')];
  // Group "c" is finished but active, so it stays open. Group "d" has no steps, and `every` is
  // true for an empty list, so it counts as finished and begins folded.
  expect(getInitialExpandedGroups(steps, 'c')).toEqual({ a: false, b: true, c: true, d: false });
});

// The row with 29 of 100 guards the order of the calculation: 29 / 100 * 100 is slightly below 29
// in floating point and would be floored to 28, so the code multiplies first.
test.each([
  [3, 4, {}, 75, 'Incomplete: 3 of 4', 'icon-attention-filled'],
  [1, 3, {}, 33, 'Incomplete: 1 of 3', 'icon-attention-filled'],
  [29, 100, {}, 29, 'Incomplete: 29 of 100', 'icon-attention-filled'],
  [2, 2, {}, 100, 'Complete: 2 of 2', 'icon-outlined-success'],
  [2, 2, { progress: 0, status: 'Wait', icon: 'icon-info' }, 0, 'Wait', 'icon-info'],
])('%i of %i steps, with %o', (done, total, details, progress, status, icon) => {
  const steps = Array.from({ length: total }, (_, index) => step(String(index), index < done));
  const props = buildProgressBarProps(flattenLinearSteps({ steps }), {
    ...details,
    modifications: { size: 'SMALL' },
  });
  expect(props).toMatchObject({ progress, status, icon });
  expect(props.modifications).toEqual({ bar: { bgColor: 'WHITE' } });
});
