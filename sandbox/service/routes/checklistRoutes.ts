/*
 * Lets users read their checklists, tick off items, keep a note on each list, and send questions.
 * The handlers for a single checklist find it through `findChecklist` and change the found object
 * in place, so a change lasts only if `readChecklists` returns the stored objects. `describe` then
 * translates a list into the request's language. Questions are kept separately, as one array per
 * account in `service.data.questions`.
 */
import { type Request, Router } from 'express';
import type { Checklist } from '../data/checklists';
import { type Language, languageOf, text } from '../data/languages';
import { getSignedIn } from '../people';
import { readChanges } from '../readChanges';
import { readChecklists } from '../readChecklists';
import { fail, notFound, refuse } from '../refusals';
import type { Service } from '../Service';

/** The user's checklists with their notes, and the user's questions to the HR department. */
export function checklistRoutes(service: Service) {
  const router = Router();

  // Searches only the lists that `readChecklists` returns for this request; any other ID counts as
  // not found. An ID that isn't a number becomes `NaN`, which equals no ID.
  const findChecklist = (request: Request) => {
    const found = readChecklists(service, request).find(
      ({ id }) => id === Number(request.params.id),
    );
    if (!found) throw notFound(`The checklist ${request.params.id}`);
    return found;
  };

  router.get('/ui/checklists', (request, response) => {
    const language = languageOf(request);
    response.json({
      items: readChecklists(service, request).map((list) => describe(list, language)),
    });
  });

  router.get('/ui/checklists/:id', (request, response) => {
    response.json(describe(findChecklist(request), languageOf(request)));
  });

  router.put('/ui/checklists/:id/items/:item/status', (request, response) => {
    const checklist = findChecklist(request);
    const item = checklist.items.find(({ id }) => id === Number(request.params.item));
    if (!item) throw notFound(`The item ${request.params.item}`);
    const { done } = request.body ?? {};
    // Accepts only real booleans: the text "false" would otherwise be stored as a truthy value and
    // show the item as done.
    if (typeof done !== 'boolean') throw fail(400, 'INVALID_STATUS', 'Send "done", true or false.');
    item.isDone = done;
    response.json(describe(checklist, languageOf(request)));
  });

  router.put('/ui/checklists/:id/note', (request, response) => {
    const checklist = findChecklist(request);
    const { note } = readChanges(request, { note: checklist.note });
    if (typeof note !== 'string') throw fail(400, 'INVALID_NOTE', 'Send the "note" as a text.');
    checklist.note = note;
    response.json({ note });
  });

  // Stores the array even when it is still empty, so that what the POST handler pushes ends up in
  // the service's data and not in a temporary array.
  const readQuestions = (request: Request) => {
    const { account_id } = getSignedIn(service, request);
    const own = service.data.questions.get(account_id) ?? [];
    service.data.questions.set(account_id, own);
    return own;
  };
  router
    .route('/ui/hr/questions')
    .get((request, response) => {
      response.json({ items: readQuestions(request) });
    })
    .post((request, response) => {
      const question = String(request.body?.text ?? '').trim();
      if (!question) throw refuse(NO_QUESTION[languageOf(request)]);
      const questions = readQuestions(request);
      // IDs count up from 1 and stay unique because no route here removes a question.
      questions.push({ id: questions.length + 1, text: question });
      response.json({ items: questions });
    });
  return router;
}

/**
 * Defined after the routes that use it, which works because they read it only when a request
 * arrives.
 */
const NO_QUESTION = text(
  'Write your question first.',
  'Schreiben Sie zuerst Ihre Frage.',
  'Écrivez d’abord votre question.',
);

/**
 * An item without `isDone` is reported as not done.
 */
const describe = ({ id, title, detail, note, items }: Checklist, language: Language) => ({
  id,
  title: title[language],
  detail: detail[language],
  note,
  items: items.map(({ isDone = false, url, ...item }) => ({
    id: item.id,
    title: item.title[language],
    detail: item.detail[language],
    url,
    done: isDone,
  })),
});
