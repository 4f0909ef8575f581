/*
 * Lists the placeholders that an offer letter can contain, with their types and descriptions in
 * the language of the request. The data is fixed, so the route needs no service or session.
 */
import { Router } from 'express';
import { languageOf } from '../data/languages';
import { offerLetterPlaceholders } from '../data/offerLetterPlaceholders';

export function offerLetterRoutes() {
  const router = Router();
  router.get('/ui/recruitment/offer-letters/mapping-fields', (request, response) => {
    const language = languageOf(request);
    response.json(
      offerLetterPlaceholders.map(({ id, type, description }) => ({
        id,
        type: type[language],
        description: description[language],
      })),
    );
  });
  return router;
}
