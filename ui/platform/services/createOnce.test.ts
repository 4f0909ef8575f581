/*
 * Plays through saving a named entry when the service's answers get lost, with a list in memory as
 * the service. Each test sets the list's fault before a step, which decides whether loading fails,
 * and whether a write is stored, refused or left without an answer. The tests then compare the
 * stored entries with what save reported.
 */
import { expect, onTestFinished, test } from 'vitest';
import { Session } from '../core/session/Session';
import { createOnce } from './createOnce';

const REFUSAL = { status: 400, errors: [{ message: 'Not this name.' }] };

/** Simulates a list whose service may lose responses, or receive no requests at all. */
function createList() {
  const entries = [{ id: 1, name: 'Overtime' }];
  const list = {
    entries,
    fault: undefined as 'unread' | 'lost' | 'unsent' | 'refused' | undefined,
    load: async () => {
      if (list.fault === 'unread') throw new Error('Offline');
      return entries.map((entry) => ({ ...entry }));
    },
    write: (name: string) => async (id?: number) => {
      if (list.fault === 'refused') throw REFUSAL;
      // With the fault lost, the entry is stored first and the error thrown afterwards; with
      // unsent, just the error occurs.
      if (list.fault !== 'unsent') {
        const entry = entries.find((one) => one.id === id);
        if (entry) entry.name = name;
        else entries.push({ id: entries.length + 1, name });
      }
      if (list.fault) throw new Error('Offline');
    },
  };
  return list;
}

test('an entry whose answers were lost is there once, as typed last', async () => {
  const list = createList();
  const save = createOnce(list.load);
  const press = (name: string) => save(name, list.write(name));
  // The entry "Overtime" exists already. The response to creating another one with this name is lost.
  list.fault = 'lost';
  await expect(press('Overtime')).rejects.toMatchObject({ errors: [{ message: /twice/ }] });
  // The lost entry has id 2, which wasn't there at the start, and a lost name, so this write
  // renames it instead of adding a third entry.
  await expect(press('Nights')).rejects.toThrow();
  list.fault = 'unread';
  await expect(press('Nights and days')).rejects.toThrow('Offline');
  list.fault = undefined;
  await press('Nights and days');
  expect(list.entries.map(({ name }) => name)).toEqual(['Overtime', 'Nights and days']);
});

test('what never arrived is made anew, and refusals tell their reason', async () => {
  const list = createList();
  // Has to be set before createOnce, which starts loading the entries at once.
  list.fault = 'unread';
  const save = createOnce(list.load);
  // Nothing is saved until the existing entries are known, since new ones couldn't be told apart.
  await expect(save('Nights', list.write('Nights'))).rejects.toThrow('Offline');
  expect(list.entries).toHaveLength(1);
  list.fault = 'unsent';
  await expect(save('Nights', list.write('Nights'))).rejects.toThrow();
  list.fault = 'refused';
  // The list holds no new entry called Nights, so this write is another creation. Its refusal
  // comes through as the same object, not wrapped in a Complaint.
  await expect(save('Nights', list.write('Nights'))).rejects.toBe(REFUSAL);
  list.fault = undefined;
  await save('Nights', list.write('Nights'));
  expect(list.entries).toHaveLength(2);
});

test('after the session’s end nobody hears that it may be saved', async () => {
  Session.expire();
  onTestFinished(() => Session.activate({}));
  const unsent = { isHttpRequestAborted: true };
  const save = createOnce(async () => []);
  // Only errors that isRefusal accepts are passed on unwrapped, so toBe shows that this one counts
  // as such once the session has expired.
  await expect(save('Nights', () => Promise.reject(unsent))).rejects.toBe(unsent);
});
