/*
 * Serves the letters to the whole company and records who has opened them. Titles and texts go out
 * in the language of the request. New and changed letters both pass through `readChange`, which
 * admits only administrators and requires a title. A change is compared with what the user saw in
 * their own language, so that parts they left alone keep their translations.
 */
import { type Request, Router } from 'express';
import { now } from '../clock';
import { nameOfEmployee } from '../data/employees';
import { languageOf, speak, text } from '../data/languages';
import type { Letter } from '../data/letters';
import { settingsOf } from '../data/users';
import { listLetters } from '../letters';
import { getEmployee, getSignedIn } from '../people';
import { readChanges } from '../readChanges';
import { fail, notFound, refuseFields } from '../refusals';
import type { Service } from '../Service';

const NO_TITLE = text(
  'Give the letter a title.',
  'Geben Sie der Mitteilung einen Titel.',
  'Donnez un titre à la lettre.',
);

const LABELS = { title: text('Title', 'Titel', 'Titre'), text: text('Text', 'Text', 'Texte') };

/** Letters to everybody in the company. */
export function letterRoutes(service: Service) {
  const router = Router();

  const read = (request: Request, { title, text: letter }: Letter) => ({
    title: speak(title, languageOf(request)),
    text: speak(letter, languageOf(request)),
  });
  const toRecord = (request: Request, letter: Letter) => ({
    id: letter.id,
    changed_at: letter.changed_at,
    ...read(request, letter),
    author: nameOfEmployee(getEmployee(service, letter.author)),
  });
  // Searches the result of `listLetters` instead of all stored letters, so a letter which that
  // list leaves out for this request counts as not found.
  const findLetter = (request: Request) => {
    const letter = listLetters(service, request).find(({ id }) => id === Number(request.params.id));
    if (!letter) throw notFound(`The letter ${request.params.id}`);
    return letter;
  };
  // For a new letter, `stored` is empty, so the title has to come with the request. For a change,
  // it holds the title and text as the user saw them.
  const readChange = (request: Request, stored = { title: '', text: '' }) => {
    const { account_id: author } = getSignedIn(service, request);
    if (!settingsOf(getSignedIn(service, request)).isAdministrator) {
      throw fail(403, 'NOT_FOR_YOU', 'Only administrators can write to everyone.');
    }
    const { title, text: letter } = {
      ...stored,
      ...readChanges(request, stored, { labels: LABELS }),
    };
    if (!String(title ?? '').trim()) {
      throw refuseFields({ text: NO_TITLE[languageOf(request)], field: 'title' });
    }
    // Whoever saves last becomes the author, even if someone else wrote the letter first.
    return {
      title: String(title),
      text: String(letter ?? ''),
      author,
      changed_at: now().toString(),
    };
  };

  router
    .route('/ui/letters')
    .get((request, response) => {
      const letters = listLetters(service, request);
      response.json({ letters: letters.map((letter) => toRecord(request, letter)) });
    })
    .post((request, response) => {
      const { company_id } = service.sessions.require(request);
      // Counts the letters of all companies, so an id is unique across them: after 3 and 7 comes
      // 8.
      const id = Math.max(0, ...service.data.letters.map((letter) => letter.id)) + 1;
      const change = readChange(request);
      // Authors count as having opened their own letter. A later PUT doesn't touch `openedBy`, so
      // earlier readers still count after a change.
      const letter = { id, company_id, ...change, openedBy: new Set([change.author]) };
      service.data.letters.push(letter);
      response.status(201).json(toRecord(request, letter));
    });

  router
    .route('/ui/letters/:id')
    .get((request, response) => {
      response.json(toRecord(request, findLetter(request)));
    })
    .put((request, response) => {
      const letter = findLetter(request);
      // If a German reader edits only the text, the new title equals the German one seen here, and
      // the stored title stays in all its languages. The text is replaced by the one string that
      // was sent. `seen` must be read before `Object.assign` overwrites the letter.
      const seen = read(request, letter);
      const next = readChange(request, seen);
      // A title or text that the user hasn't changed keeps its other languages.
      Object.assign(letter, next, {
        title: next.title === seen.title ? letter.title : next.title,
        text: next.text === seen.text ? letter.text : next.text,
      });
      response.json(toRecord(request, letter));
    });

  router.post('/ui/letters/:id/opened', (request, response) => {
    const letter = findLetter(request);
    // A Set, so opening a letter again changes nothing.
    letter.openedBy.add(getSignedIn(service, request).account_id);
    response.json({ id: letter.id });
  });
  return router;
}
