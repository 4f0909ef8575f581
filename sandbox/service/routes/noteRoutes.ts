/*
 * Lists, adds and deletes the notes that managers keep about employees. Each route gets its notes
 * through `readNotes`, which first resolves the employee in the path and then checks that the user
 * may read them. It returns an array that adding and deleting change in place. Reading is open to
 * those whom `mayReadNotes` admits, but deleting is left to a note's author.
 */
import { type Request, Router } from 'express';
import { now } from '../clock';
import { nameOfEmployee } from '../data/employees';
import { languageOf, speak, text } from '../data/languages';
import { notesOf } from '../data/notes';
import { getSignedIn } from '../people';
import { fail, notFound, refuse } from '../refusals';
import type { Service } from '../Service';
import { mayReadNotes, readVisible } from './employeeRoutes';

const NOTES = '/ui/employees/:id/notes';

/** Managers' notes about employees. */
export function noteRoutes(service: Service) {
  const router = Router();
  /** Only managers can read notes, and not even they can read notes about themselves. */
  const readNotes = (request: Request) => {
    // The later steps rely on the `account_id` found here, not on the raw id in the path.
    const { account_id } = readVisible(service, request);
    const reader = getSignedIn(service, request);
    // `notesOf` has to return the stored array itself, since POST and DELETE call `unshift` and
    // `splice` on it.
    if (mayReadNotes(reader, account_id)) return notesOf(service.data.notes, account_id);
    throw fail(403, 'NOT_FOR_YOU', 'Only managers can read notes about others.');
  };

  router
    .route(NOTES)
    .get((request, response) => {
      const reader = getSignedIn(service, request).account_id;
      const path = `/ui/employees/${request.params.id}/notes`;
      // The author's account id is taken out of the answer. Clients see from the `delete` link
      // whether a note is the user's own.
      const notes = readNotes(request).map(({ author, ...note }) => ({
        ...note,
        _links: author === reader ? { delete: `${path}/${note.id}` } : {},
      }));
      response.json({ notes: speak(notes, languageOf(request)), _links: { add: path } });
    })
    .post((request, response) => {
      const author = getSignedIn(service, request);
      // Spaces alone make no note. This is tested before the right to read, so an empty text gets
      // its own refusal.
      const words = String(request.body?.text ?? '').trim();
      if (!words) throw refuse(NO_NOTE[languageOf(request)]);
      const notes = readNotes(request);
      // One more than the highest id: 2 and 5 give 6. The 0 covers an empty list, where the first
      // note gets 1.
      const id = Math.max(0, ...notes.map((note) => note.id)) + 1;
      // New notes go to the front, so the list runs from newest to oldest.
      notes.unshift({
        id,
        text: words,
        created_at: now().toString(),
        author: author.account_id,
        created_by: { display_name: nameOfEmployee(author) },
      });
      response.status(201).json({ id });
    });
  router.delete(`${NOTES}/:note`, (request, response) => {
    const notes = readNotes(request);
    // An id that isn't a number becomes NaN and is not found. The position is needed for `splice`
    // below, which would take -1 as the last note.
    const place = notes.findIndex(({ id }) => id === Number(request.params.note));
    if (place < 0) throw notFound(`The note ${request.params.note}`);
    if (notes[place]?.author !== getSignedIn(service, request).account_id) {
      throw fail(403, 'NOT_YOURS', 'Only its author can delete a note.');
    }
    notes.splice(place, 1);
    response.status(204).end();
  });
  return router;
}

const NO_NOTE = text(
  'Write your note first.',
  'Schreiben Sie zuerst Ihre Notiz.',
  'Écrivez d’abord votre note.',
);
