/*
 * Checks that a conflicting note waits for an explicit save, using a fake service that rejects
 * outdated writes.
 */
import { expect, test, vi } from 'vitest';
import { SelfSavingNote } from './SelfSavingNote';

test('a note that was changed elsewhere is replaced only by a press', async () => {
  let stored = 'Call Zoë';
  const send = vi.fn(async (text: string, known: string) => {
    if (known !== stored) throw { status: 409 };
    stored = text;
  });
  const note = new SelfSavingNote('', { send, load: async () => stored });
  note.write('Call Bram');
  await expect.poll(() => note.state.value).toBe('outdated');
  note.write('Call Bram first');
  // Waits longer than the note's 600 ms typing pause, so a wrongly scheduled save would show up as
  // a second call.
  await new Promise((resolve) => setTimeout(resolve, 700));
  expect([stored, note.saved, send.mock.calls.length]).toEqual(['Call Zoë', 'Call Zoë', 1]);
  await note.save();
  expect([stored, note.state.value]).toEqual(['Call Bram first', 'saved']);
});
