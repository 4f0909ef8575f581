/*
 * Tests the draft of a selection against a fake service that keeps a number of employees for each
 * selection. Opening a draft works on a copy, so selection 5 becomes copy 11, and the changes go
 * there. Tests queue faults to lose or replace single answers, then compare the draft's state and
 * the requests sent. The main concern is what the draft claims to know after a failure, and which
 * requests it must not send.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { fakeService } from '../../../../core/http/fakeService';
import { EMPTY_COUNTERS } from '../../../../services/selectorLists/GeneralSelectorListService';
import type { SelectorCounters } from '../../../../services/selectorLists/selectorTypes';
import { Modal } from '../../../modals/Modal';
import { SelectionDraft } from './SelectionDraft';

const count = (people: number, others: Partial<SelectorCounters> = {}) => ({
  counters: { ...EMPTY_COUNTERS, total: people, visible: people, visible_items: people, ...others },
});

/** Faulty responses to the next requests that match, each for a single request. */
let faults: { match: RegExp; answer: () => Response }[] = [];
/** The number of employees in each selection, by the selection's id. */
let people: Map<string, number>;
let requests: Request[];
const listRequests = () =>
  requests.map(({ method, url }) => `${method} ${url.split('general-selector-lists')[1]}`);
/**
 * Adds a separate fault for each time, since one fault is used up by one request. With 2 and a
 * pattern for both, a change and the request for counters after it are lost.
 */
const lose = (match: RegExp, times = 1) =>
  faults.push(...Array.from({ length: times }, () => ({ match, answer: () => Response.error() })));

beforeEach(() => {
  faults = [];
  people = new Map([['5', 3]]);
  vi.spyOn(console, 'error').mockReturnValue();
  requests = fakeService(async (request) => {
    // Splits ".../general-selector-lists/11/employees/included" into the id "11" and the action
    // "employees/included". Creating a selection has neither, so both are empty.
    const [, id = '', action = ''] = /lists\/(\w+)\/?(.*)/.exec(request.url) ?? [];
    const now = people.get(id) ?? 0;
    if (request.method !== 'GET') {
      if (action === 'copies' || !id) {
        // With only selection 5 present the first copy gets the id 11, and the next 12. The tests
        // rely on these ids.
        const copy = String(people.size + 10);
        people.set(copy, now);
        // A copy comes with its counters, but a newly created selection comes without them, so the
        // draft has to ask.
        return Response.json({ id: copy, or_self: true, ...(id && count(now)) });
      }
      const { employees = [] } = JSON.parse((await request.text()) || '{}');
      // Other actions, such as "expanded" or "filter", send no employees here and leave the number
      // as it is.
      people.set(id, action === 'excluded' ? now - employees.length : now + employees.length);
    }
    // Looked up only after the number has changed, so a lost answer means that the service did
    // make the change. Copies and new selections have returned earlier and never meet a fault.
    const fault = faults.find(({ match }) => match.test(`${request.method} ${request.url}`));
    if (!fault) return Response.json(count(people.get(id) ?? 0));
    faults = faults.filter((other) => other !== fault);
    return fault.answer();
  });
});
afterEach(() => vi.restoreAllMocks());

async function open(origin: ConstructorParameters<typeof SelectionDraft>[0] = { id: 5 }) {
  const draft = new SelectionDraft(origin, null);
  await draft.load();
  return draft;
}
const ticks = [
  { value: 1, name: 'Ann' },
  { value: 2, name: 'Bo' },
];
/**
 * Gives the total, whether the contents are unknown, the number of ticked rows and the number of
 * running tasks, in this order.
 */
const read = ({ state }: SelectionDraft) => {
  const { selection, isUnknown, ticked, running } = state.get();
  return [selection?.counters.total, isUnknown, ticked.length, running];
};

test('a change whose answer is lost is counted at once, and may be repeated', async () => {
  const draft = await open();
  draft.tick(ticks);
  // Only the answer to the change is lost. The request for counters that follows succeeds and
  // shows 3 + 2 = 5, while the ticks stay for another attempt.
  lose(/employees.included/);
  await expect(draft.addTicked('employees')).rejects.toBeDefined();
  expect(read(draft)).toEqual([5, false, 2, 0]);
  expect(draft.state.get().failure?.[0]).toContain('didn’t answer');
  expect(draft.state.get().selection).toMatchObject({ or_self: true, version: 1 });
});

test('while nobody knows what it holds, nothing can be done but ask again', async () => {
  const draft = await open();
  draft.tick(ticks);
  // Loses the counters too, so the draft still shows 3 although the service already holds 5.
  lose(/included|counters/, 2);
  await expect(draft.addTicked('employees')).rejects.toBeDefined();
  expect(read(draft)).toEqual([3, true, 2, 0]);
  // Empties the array in place, since the fake service goes on adding to this same one.
  requests.length = 0;
  await expect(draft.apply({ ticked: 'employees' })).rejects.toBeDefined();
  expect(requests).toEqual([]);
  // Loading again asks about the same copy. A new copy of selection 5 would show 3, not 5.
  await draft.load();
  expect(read(draft)).toEqual([5, false, 2, 0]);
});

test('a filter can be sent again from its editor, which covers the way to ask again', async () => {
  const draft = await open();
  lose(/filter|counters/, 2);
  await expect(draft.updateFilter({})).rejects.toBeDefined();
  expect(read(draft)).toEqual([3, true, 0, 0]);
  // Unlike adding or applying, a filter may be sent while the contents are unknown, and its answer
  // makes them known again.
  await draft.updateFilter({});
  expect(read(draft)).toEqual([3, false, 0, 0]);
});

test.each([
  { hasLeft: true, applied: undefined },
  { hasLeft: false, applied: { id: '11', display_name: 'Employees (3)' } },
])('who leaves while it is applied gets nothing: $hasLeft', async ({ hasLeft, applied }) => {
  const draft = await open();
  const question = Promise.withResolvers<void>();
  const applying = draft.apply({});
  // Set after `apply` has begun, so the draft must look at it when the answer is there. Resolving
  // means that the user left, and rejecting that the user stayed.
  draft.leaving = question.promise;
  if (hasLeft) question.resolve();
  else question.reject();
  if (applied) expect(await applying).toMatchObject(applied);
  else expect(await applying).toBeUndefined();
});

test('a refusal changes nothing, and is told', async () => {
  const draft = await open();
  draft.tick(ticks);
  const body = { user_messages: [{ severity: 'ERROR', text: 'Too many.' }] };
  faults = [{ match: /included/, answer: () => Response.json(body, { status: 400 }) }];
  requests.length = 0;
  await expect(draft.addTicked('employees')).rejects.toBeDefined();
  expect([read(draft), draft.state.get().failure]).toEqual([[3, false, 2, 0], ['Too many.']]);
  // A refusal is a definite answer, so no counters are asked for, unlike after a lost one.
  expect(requests).toHaveLength(1);
});

test('changes go out one after the other, those of a copy that is no more not at all', async () => {
  const draft = await open();
  requests.length = 0;
  // All four start without waiting for each other. The last was meant for copy 11, which `clear`
  // has replaced by then, so it is rejected without a request.
  const tasks = [
    draft.remove('employees', [{ account_id: 1 }]),
    draft.remove('employees', [{ account_id: 2 }]),
    draft.clear(),
    draft.remove('employees', [{ account_id: 3 }]),
  ];
  expect((await Promise.allSettled(tasks)).map(({ status }) => status)).toEqual([
    'fulfilled',
    'fulfilled',
    'fulfilled',
    'rejected',
  ]);
  expect(listRequests()).toEqual(['PUT /11/excluded', 'PUT /11/excluded', 'POST ']);
  expect(read(draft)).toEqual([0, false, 0, 0]);
  expect(draft.state.get()).toMatchObject({ failure: undefined, selection: { or_self: true } });
});

test('a selection that comes without counters is asked for them', async () => {
  const draft = await open('1,2');
  // The new selection 11 has no counters, so they are fetched before it is copied like any other.
  expect(listRequests()).toEqual(['POST ', 'GET /11/counters', 'POST /11/copies']);
  expect(read(draft)).toEqual([0, false, 0, 0]);
});

test.each([
  { left: 2, isYes: true, total: 2, failure: undefined },
  { left: 0, isYes: true, total: 3, failure: ['No one belongs to this'] },
  { left: 2, isYes: false, total: 3, failure: undefined },
])('groups become employees only if there are any: $left', async ({ left, isYes, ...expected }) => {
  const draft = await open();
  const { total, failure } = expected;
  // Answers the question at once, with the main button or the other one, instead of showing a
  // dialog.
  vi.spyOn(Modal, 'cancel').mockImplementation(({ onClose }) =>
    onClose?.({ label: '', primary: isYes }),
  );
  faults = [{ match: /expanded/, answer: () => Response.json(count(left)) }];
  await draft.expand('groups').catch(() => {});
  expect(read(draft)).toEqual([total, false, 0, 0]);
  expect(draft.state.get().failure?.map((text) => text.slice(0, 22))).toEqual(failure);
});

test('what has parts that change by themselves is applied as employees, or not at all', async () => {
  const draft = await open();
  faults = [
    {
      match: /included/,
      // Claims 9 people and a group, so that the draft has to ask before applying. The fake's own
      // number for copy 11 is 3 + 2 = 5.
      answer: () => Response.json({ ...count(9, { visible_groups: 1 }), mixed_mode: true }),
    },
  ];
  draft.tick(ticks);
  const ask = vi.spyOn(Modal, 'cancel').mockImplementation(({ onClose }) => onClose?.());
  expect(await draft.apply({ ticked: 'employees' })).toBeUndefined();
  expect(listRequests().at(-1)).toBe('PUT /11/employees/included');
  ask.mockImplementation(({ onClose }) => onClose?.({ label: '', primary: true }));
  const applied = await draft.apply({ ticked: 'employees' });
  // Still 5 and not 7, so the second attempt didn't add the ticked rows again. Copy 12 is the one
  // expanded, which leaves the working copy 11 with its groups.
  expect(applied).toMatchObject({ id: '12', display_name: 'Employees (5)', ...count(5) });
  expect(listRequests().slice(-2)).toEqual(['POST /11/copies', 'PUT /12/expanded']);
});
