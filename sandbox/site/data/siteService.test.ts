import { afterEach, expect, test, vi } from 'vitest';
import { fakeService } from '../../../ui/platform/core/http/fakeService';
import { startJob } from './jobs';
import { findPeople, loadPerson, saveContactData } from './people';
import { loadPersonalData, savePersonalData } from './personalData';
import { approveHours } from './teamHours';
import { requestTimeOff, saveClock, saveWorkDay, withdrawTimeOff } from './time';
import { loadTodo } from './todo';

afterEach(() => void vi.restoreAllMocks());

const timeOff = { balances: [], requests: [] };
const timesheet = { days: [{ date: '2027-01-14' }] };
const person = { account_id: 7, first_name: 'Zoë' };
const personalData = { national_id_types: [{ id: 'SSN' }] };

test.each<[string, () => Promise<unknown>, object]>([
  ['a clock', () => saveClock(true), { ...timesheet, clocked_in_at: null, target_minutes: 2400 }],
  ['time off', () => requestTimeOff({ kind: 'a', from: '', to: '' }), timeOff],
  ['no time off', () => withdrawTimeOff(3), timeOff],
  [
    'a day',
    () => saveWorkDay('2027-01-14', { start: '08:00', end: '16:00', break_minutes: 0 }),
    timesheet,
  ],
  ['approved hours', () => approveHours([]), { from: '2027-01-01', to: '', employers: [] }],
  ['contact data', () => saveContactData(7, person as never), person],
  ['personal data', () => savePersonalData(personalData as never), personalData],
])('%s, saved without a word of it, is read anew', async (_what, save, stored) => {
  for (const answer of [new Response(null, { status: 204 }), Response.json({}, { status: 201 })]) {
    fakeService(({ method }) => (method === 'GET' ? Response.json(stored) : answer));
    expect(await save()).toEqual(stored);
  }
  // Where the answer tells, nothing is read.
  fakeService(({ method }) =>
    method === 'GET' ? Response.error() : Response.json(stored, { status: 201 }),
  );
  expect(await save()).toEqual(stored);
});

test.each<[string, () => Promise<unknown>, ...unknown[]]>([
  [
    'people',
    () => findPeople({ q: '', sort: '', page: 1 }),
    { employees: [null], _total_count: 1 },
  ],
  ['a person', () => loadPerson(7), []],
  ['personal data', loadPersonalData, { national_id_types: 'none' }],
  ['a list', () => loadTodo('mailbox'), { items: {} }],
  ['a job', () => startJob('recalculate-timesheets'), { id: 3 }],
])('what can’t be drawn counts as a failure: %s', async (_what, load, odd) => {
  for (const answer of [null, {}, 'Hello', odd]) {
    fakeService(() => Response.json(answer));
    await expect(load()).rejects.toThrow();
  }
});
