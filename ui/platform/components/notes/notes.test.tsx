/*
 * Drives the notes button and its dialog in a browser, mostly against a faked service. A test
 * passes fakeService a handler that stands for the server, renders through renderNotes, opens the
 * dialog and acts as a user would. Flags such as isDown are read on each request, so a test can
 * let the first try fail and the next one succeed. The links model that renderNotes returns shows
 * which counters the owner of the notes was given.
 */
import { User } from '@tovu/runtime';
import { useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { fakeService } from '../../core/http/fakeService';
import { messagePort } from '../../core/http/messagePort';
import { setUpPopupPage } from '../popups/fakePage';
import { Notes } from './Notes';
import type { LinksModel } from './notesSlot';

setUpPopupPage();
afterEach(() => vi.restoreAllMocks());

/**
 * Without a link, `delete` is undefined and JSON leaves it out, so such a note arrives with empty
 * `_links` and can't be deleted.
 */
const note = (id: number, link?: string) => ({
  id,
  text: `Note ${id}`,
  created_at: '2027-03-01T12:00:00Z',
  _links: { delete: link },
});

/**
 * Owner keeps the links in state, as a real parent would. The result is an object whose `current`
 * is renewed on each render. Returning the links themselves would leave the test with those of the
 * first render.
 */
async function renderNotes(links: LinksModel = { notes: '/notes', add_note: '/notes' }) {
  const model = { current: links };
  function Owner() {
    const [linksModel, setLinksModel] = useState(links);
    model.current = linksModel;
    return <Notes linksModel={linksModel} onChangeLinksModel={setLinksModel} />;
  }
  await render(<Owner />);
  return model;
}
const open = () => page.getByRole('button', { name: /notes/ }).click();
/**
 * Locators look for their element each time they are used, so these can be defined before a dialog
 * is open.
 */
const dialog = page.getByRole('dialog');
const save = dialog.getByRole('button', { name: 'Save' });

test('a note that can’t be saved stays, and nobody loses it by closing', async () => {
  let isDown = true;
  const requests = fakeService(({ method }) => {
    // The null stands for a broken entry. It mustn't break the list or be counted: the counter
    // ends at 2, for note 1 and the saved one.
    if (method === 'GET') return Response.json({ notes: [null, note(1)] });
    if (isDown) return Response.json({}, { status: 500 });
    return Response.json({ id: 2 }, { status: 201 });
  });
  const model = await renderNotes();
  await open();
  await expect.element(save).toBeDisabled();
  const field = dialog.getByLabelText('New note');
  await userEvent.fill(field, 'Ask Ann <first>');
  await save.click();
  // Save was enabled before the click, too. Without waiting for the request, the next check could
  // pass before anything was sent.
  await vi.waitFor(() => expect(requests.at(-1)?.method).toBe('POST'));
  await expect.element(save).toBeEnabled();
  await expect.element(field).toHaveValue('Ask Ann <first>');
  await dialog.getByRole('button', { name: 'Cancel' }).click();
  await expect.element(field).toBeInTheDocument();

  isDown = false;
  await save.click();
  await expect.element(field).not.toBeInTheDocument();
  // The answer with an id confirms the note by itself, so the POST is still the last request, and
  // no reading of the list follows it.
  expect(await requests.at(-1)?.json()).toEqual({ text: 'Ask Ann <first>' });
  await expect.poll(() => model.current._counters).toEqual({ notes: 2 });
});

// None of these answers has an id, so none confirms the note. In the first case the second try has
// to find the note in the list instead of sending it again; in the other two it has to send it.
test.each([
  { fault: 'lost after the note was added', isAdded: true, answer: () => Response.error() },
  { fault: 'lost before it', isAdded: false, answer: () => Response.error() },
  { fault: 'an odd one', isAdded: false, answer: () => Response.json({}) },
])('when the answer is $fault, the note stays, and is there once in the end', async (row) => {
  // One mock takes both errors and warnings, so the check for a single call also fails if a
  // failure is told twice, once as each kind.
  const told = vi.fn();
  vi.spyOn(messagePort, 'error').mockImplementation(told);
  vi.spyOn(messagePort, 'warning').mockImplementation(told);
  const notes = [note(1)];
  let isDown = true;
  fakeService(async (request) => {
    if (request.method === 'GET') return Response.json({ notes });
    const { text } = await request.json();
    // The id is taken before the push: with one note in the list, the new one gets 2. The answer
    // below then reads the new length, also 2.
    if (!isDown || row.isAdded) notes.push({ ...note(notes.length + 1), text });
    return isDown ? row.answer() : Response.json({ id: notes.length }, { status: 201 });
  });
  const model = await renderNotes();
  await open();
  const field = dialog.getByLabelText('New note');
  await userEvent.fill(field, 'Ask Ann');
  await save.click();
  await vi.waitFor(() => expect(told).toHaveBeenCalledOnce());
  await expect.element(field).toHaveValue('Ask Ann');

  isDown = false;
  await save.click();
  await expect.element(field).not.toBeInTheDocument();
  // Looks at the server's own list, not at the dialog. A note sent twice would be a third entry
  // here.
  expect(notes.map(({ text }) => text)).toEqual(['Note 1', 'Ask Ann']);
  await expect.poll(() => model.current._counters).toEqual({ notes: 2 });
});

test('a note is saved where only the list says that there may be one', async () => {
  const requests = fakeService(({ method }) =>
    method === 'GET'
      ? Response.json({ notes: [], _links: { add: '/lists/7/notes' } })
      : Response.json({ id: 1 }, { status: 201 }),
  );
  // There is no add_note link here. Adding is allowed because useNotes also accepts the
  // `_links.add` of the loaded list, and the note has to go to that address.
  const model = await renderNotes({ notes: '/notes' });
  await open();
  await userEvent.fill(dialog.getByLabelText('New note'), 'Ask Ann');
  await save.click();
  await vi.waitFor(() => expect(model.current._counters).toEqual({ notes: 1 }));
  expect(requests.at(-1)?.url).toMatch(/\/lists\/7\/notes$/);
});

test('one’s own notes can be deleted, after a question', async () => {
  User.set({ full_name: 'Zoë Reader' });
  const requests = fakeService(({ method }) =>
    method === 'GET'
      ? Response.json({ notes: [note(1), note(2, '/notes/2'), note(3)] })
      : new Response(null, { status: 204 }),
  );
  const model = await renderNotes({ notes: '/notes' });
  await open();
  await expect.element(dialog.getByText('Zoë Reader').first()).toBeVisible();
  // Neither the links nor the loaded list has an address for adding, so there must be no Save
  // button.
  expect(save.query()).toBeNull();
  // Matches a single button, since note 2 alone has a delete link.
  const remove = dialog.getByRole('button', { name: 'Delete note' });
  const question = page.getByRole('alertdialog');
  await remove.click();
  // Cancelling makes onNoteDelete return before it calls the service. The count of DELETE requests
  // below proves it: two clicks on the button, one request.
  await question.getByRole('button', { name: 'Cancel' }).click();
  await expect.element(question).not.toBeInTheDocument();
  await remove.click();
  await question.getByRole('button', { name: 'Delete' }).click();
  // The faked service goes on listing all three notes, so the note disappears because useNotes
  // filters it out of its own state.
  await expect.element(dialog.getByText('Note 2')).not.toBeInTheDocument();
  expect(requests.filter(({ method }) => method === 'DELETE')).toHaveLength(1);
  await expect.poll(() => model.current._counters).toEqual({ notes: 2 });
});

test('notes that don’t come say why, and come on another try', async () => {
  let answer = Response.json({ errors: [{ message: 'Notes are closed.' }] }, { status: 400 });
  // A response's body can be read only once, so each request gets a copy.
  fakeService(() => answer.clone());
  await renderNotes();
  await open();
  await expect.element(dialog.getByRole('alert')).toHaveTextContent('Notes are closed.');
  // A failed load must not look like an empty list.
  expect(dialog.getByText('There are no notes yet.').query()).toBeNull();
  answer = Response.json({ notes: [] });
  await dialog.getByRole('button', { name: 'Try again' }).click();
  await expect.element(dialog.getByText('There are no notes yet.')).toBeVisible();
});

test('notes without an address don’t read as none', async () => {
  // The key exists but holds no address: hasActionLink is true for it, while execAction rejects.
  // The dialog has to show a failure.
  await renderNotes({ notes: null });
  await open();
  await expect.element(dialog.getByRole('alert')).toBeVisible();
});
