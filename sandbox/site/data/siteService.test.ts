/*
 * Runs loads and saves of the data modules against a faked service, and checks what callers get
 * when an answer is empty, lost or malformed. The function given to fakeService answers by request
 * method, so a test can spoil the write and still let the GET after it return a chosen record.
 * That record decides whether the save resolves or rejects.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { fakeService } from '../../../ui/platform/core/http/fakeService';
import { messagePort } from '../../../ui/platform/core/http/messagePort';
import { ServerErrorHandler } from '../../../ui/platform/core/http/ServerErrorHandler';
import type { KeySet } from '../../../ui/platform/core/navigation/keySets/KeySet';
import { holds } from './holds';
import { closeIncidents } from './incidents';
import { cancelJob, startJob } from './jobs';
import { addEmployee } from './newEmployee';
import { findPeople, loadPerson, saveContactData } from './people';
import { loadProfile, saveProfile } from './profile';
import { approveHours, loadTeamHours } from './teamHours';
import { approveTimeOff, requestTimeOff, saveClock, saveWorkDay, withdrawTimeOff } from './time';
import { finishTodo, loadTodo } from './todo';

// Puts the spied methods of ServerErrorHandler and messagePort back, so a replaced handler doesn't
// reach the next test.
afterEach(() => void vi.restoreAllMocks());

const period = { kind: 'VACATION', from: '2027-02-15', to: '2027-02-16' };
const noTimeOff = { balances: [], requests: [] };
const timeOff = { balances: [], requests: [{ id: 3, ...period }] };
const times = { start: '08:00', end: '16:00', break_minutes: 0, cost_center: null };
/**
 * The later `end` overrides the one from `times`, so timesheet(null) is the same day without its
 * end.
 */
const timesheet = (end: string | null) => ({ days: [{ date: '2027-01-14', ...times, end }] });
const week = { days: [], target_minutes: 2400 };
const hours = (approved: boolean) => ({
  from: '2027-01-01',
  to: '',
  employers: [{ rows: [{ key: '7 1', minutes: {}, approved }] }],
});
const entries = { first_name: 'Zoë', last_name: 'Lee', email: 'zoe@example.com', phone: '' };
const person = { account_id: 7, ...entries };
/**
 * A profile is saved as plain values but read as a form, so the stored city sits in a field's
 * value.
 */
const profile = (city: string) => ({
  type: 'form',
  children: [{ type: 'field', name: 'address', value: { city } }],
});

// Each row has a title, a save, the record that a GET returns if the save worked, and the one it
// returns if not. The known values must differ from the sent ones, or there would be no change to
// compare: for contact data, Li becomes Lee.
test.each<[string, () => Promise<unknown>, done: object, undone: object]>([
  [
    'a clock',
    () => saveClock(true),
    { ...week, clocked_in_at: '2027-01-15T08:00:00Z' },
    { ...week, clocked_in_at: null },
  ],
  ['time off', () => requestTimeOff(period), timeOff, noTimeOff],
  ['no time off', () => withdrawTimeOff(3), noTimeOff, timeOff],
  [
    'a day',
    () => saveWorkDay('2027-01-14', times, { ...times, end: null }),
    timesheet('16:00'),
    timesheet(null),
  ],
  ['approved hours', () => approveHours(['7 1']), hours(true), hours(false)],
  [
    'contact data',
    () => saveContactData(7, entries, { ...entries, last_name: 'Li' }),
    person,
    { ...person, last_name: 'Li' },
  ],
  [
    'a profile',
    () => saveProfile({ address: { city: 'Porto' } }, { address: { city: 'Lisbon' } }),
    profile('Porto'),
    profile('Lisbon'),
  ],
  [
    'a stopped job',
    () => cancelJob({ id: 3, job_url: '/jobs/3' }),
    { status: 'CANCELED' },
    { status: 'RUNNING' },
  ],
  ['a task', () => finishTodo('mailbox', 5), { items: [{ id: 6 }] }, { items: [{ id: 5 }] }],
])('%s, saved without a word of it, is read anew and compared', async (_what, save, ...stored) => {
  // Rejects with the failure itself, so its messages can be matched below. The binding is needed
  // because Promise.reject uses `this` as its constructor.
  vi.spyOn(ServerErrorHandler, 'handler').mockImplementation(Promise.reject.bind(Promise));
  const [done, undone] = stored;
  // With status 200, none of these bodies confirms a save, so the record read afterwards has to
  // decide.
  for (const body of ['', 'null', '[]', '{}']) {
    const answerAs = (record: object) =>
      fakeService(({ method }) =>
        method === 'GET' ? Response.json(record) : new Response(body, { status: 200 }),
      );
    answerAs(done);
    expect(await save()).toEqual(done);
    answerAs(undone);
    await expect(save()).rejects.toMatchObject({
      errors: [{ message: 'This wasn’t saved. Try again in a moment.' }],
    });
  }
  // Here the reading fails too, so the outcome stays unknown and the message must not claim either
  // result.
  fakeService(({ method }) =>
    method === 'GET' ? new Response(null, { status: 500 }) : new Response(null, { status: 204 }),
  );
  await expect(save()).rejects.toMatchObject({
    errors: [{ message: expect.stringContaining('may or may not be saved') }],
  });
});

test('a save whose answer got lost is looked up, and never sent twice', async () => {
  // Response.error() stands for a network failure: the write yields neither a status nor a body.
  const loseAnswers = (read: () => Response) =>
    fakeService(({ method }) => (method === 'GET' ? read() : Response.error()));
  const requests = loseAnswers(() => Response.json(timeOff));
  expect(await requestTimeOff(period)).toEqual(timeOff);
  // One POST and one GET. A repeated POST could create the same request twice.
  expect(requests.map(({ method }) => method)).toEqual(['POST', 'GET']);
  const explain = (message: string) => ({
    errors: [{ message: expect.stringContaining(message) }],
  });
  // The service can be read again and has no such request, so the save surely failed and the
  // message can say why.
  loseAnswers(() => Response.json(noTimeOff));
  await expect(requestTimeOff(period)).rejects.toMatchObject(explain('can’t be reached'));
  loseAnswers(() => Response.error());
  await expect(requestTimeOff(period)).rejects.toMatchObject(explain('may or may not'));
  // The fake that fails each request is still in place, so these two saves can't learn their
  // outcome either.
  const incidents = { toPayload: () => ({}) } as unknown as KeySet;
  await expect(closeIncidents(incidents)).rejects.toMatchObject(explain('may or may not'));
  await expect(approveTimeOff([3])).rejects.toMatchObject(explain('may or may not'));
});

test('nobody is warned of a lost answer once the record has what was saved', async () => {
  const warn = vi.spyOn(ServerErrorHandler, 'offlineHandler');
  const loseAnswers = (isApproved: boolean) =>
    fakeService(({ method }) =>
      method === 'GET' ? Response.json(hours(isApproved)) : Response.error(),
    );
  // A call without an argument counts as true, through the default in the destructuring.
  const isShown = () => warn.mock.calls.map(([canShow = true]) => canShow);
  loseAnswers(true);
  expect(await approveHours(['7 1'])).toEqual(hours(true));
  expect(isShown()).toEqual([false]);
  loseAnswers(false);
  await expect(approveHours(['7 1'])).rejects.toMatchObject({
    errors: [{ message: expect.stringContaining('can’t be reached') }],
  });
  // The spy keeps its calls from the first save. The second adds false while the outcome is open,
  // then true once the record shows that nothing was approved.
  expect(isShown()).toEqual([false, false, true]);
});

test('where the service is at fault, nobody is sent to their connection', async () => {
  const warn = vi.spyOn(messagePort, 'warning');
  for (const status of [502, 503, 504]) {
    fakeService(({ method }) =>
      method === 'GET' ? Response.json(hours(false)) : new Response('', { status }),
    );
    // The hours stay unapproved, so each save fails. The rejection is swallowed because only the
    // warning matters here.
    await approveHours(['7 1']).catch(() => {});
    const { content } = warn.mock.lastCall?.[0] ?? {};
    expect(content).toBe('The service can’t be reached right now. Try again in a moment.');
  }
});

test('who has got the address meanwhile isn’t taken for the new employee', async () => {
  const work = { ein_id: 1, job_id: 1, hired_on: '2027-02-01', request_key: 'a' };
  const added = {
    ...person,
    hired_on: work.hired_on,
    display_name: 'Zoë Lee',
    employee_id: 'HV-7',
  };
  // The POST gets no answer, and the GET finds this employee whatever address is looked up.
  const findInstead = (employee: object) =>
    fakeService(({ method }) =>
      method === 'GET' ? Response.json({ employees: [employee] }) : Response.error(),
    );
  findInstead(added);
  expect(await addEmployee({ ...entries, ...work })).toEqual(added);
  // The last name and first day still match, but one differing value is enough to reject the found
  // employee.
  findInstead({ ...added, first_name: 'Ann' });
  await expect(addEmployee({ ...entries, ...work })).rejects.toThrow();
});

test('where the answer tells, nothing is read', async () => {
  const requests = fakeService(() => Response.json(person, { status: 201 }));
  expect(await saveContactData(7, entries, { ...entries, last_name: 'Li' })).toEqual(person);
  // A second request would mean that the record was read although the answer to the save already
  // contained it.
  expect(requests).toHaveLength(1);
});

// These rows define what counts as saved. Stored records may have further fields, and spaces
// around a text don't matter. Empty texts, nulls and empty objects match a missing field, but a
// null doesn't match a stored city. A masked number is compared by its visible digits, so
// *****9998 fits 219099998 and *****1001 doesn't. A list with an additional item doesn't match.
test.each<[isHeld: boolean, stored: object, sent: object]>([
  [true, { name: 'Zoë', age: 7 }, { name: ' Zoë ' }],
  [false, { name: 'Zoe' }, { name: 'Zoë' }],
  [true, {}, { name: '', phones: {}, address: { line_2: null } }],
  [true, { number: '*****9998' }, { number: '219099998' }],
  [false, { number: '*****1001' }, { number: '219099998' }],
  [false, { numbers: ['1', '2'] }, { numbers: ['1'] }],
  [false, { address: { city: 'Porto' } }, { address: { city: null } }],
])('%s: %j has what was sent as %j', (isHeld, stored, sent) => {
  expect(holds(stored, sent)).toBe(isHeld);
});

// The last column is an answer of the wrong shape for that load, such as a list of people whose
// only item is null.
test.each<[string, () => Promise<unknown>, ...unknown[]]>([
  [
    'people',
    () => findPeople({ q: '', sort: '', page: 1, rows: 25, job: '', ein: '' }),
    { employees: [null], _total_count: 1 },
  ],
  ['a person', () => loadPerson(7), []],
  ['a profile', loadProfile, { type: 'form', children: 'none' }],
  ['a list', () => loadTodo('mailbox'), { items: {} }],
  ['a job', () => startJob('recalculate-timesheets'), { id: 3 }],
])('what can’t be drawn counts as a failure: %s', async (_what, load, odd) => {
  for (const answer of [null, {}, 'Hello', odd]) {
    fakeService(() => Response.json(answer));
    await expect(load()).rejects.toThrow();
  }
});

test('a record that can’t be drawn takes no other of its list along', async () => {
  const [sound] = hours(true).employers;
  const answer = {
    ...hours(true),
    employers: [sound, {}, { rows: [null, ...(sound?.rows ?? [])] }],
  };
  // The employer without rows is dropped, and so is the null row of the third, which then equals
  // the first. That is why `sound` is expected twice.
  fakeService(() => Response.json(answer));
  expect(await loadTeamHours()).toEqual({ ...answer, employers: [sound, sound] });
  // A list with only invalid items must not be treated as an empty list.
  fakeService(() => Response.json({ ...answer, employers: [{}] }));
  await expect(loadTeamHours()).rejects.toThrow();
});
