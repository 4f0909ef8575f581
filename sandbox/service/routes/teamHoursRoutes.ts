import { Router } from 'express';
import { languageOf, type Text } from '../data/languages';
import { getSignedIn } from '../people';
import { readTeamHours } from '../readTeamHours';
import { fail, refuse } from '../refusals';
import type { Service } from '../Service';

/** What the team has worked in its last pay period, which managers approve. */
export function teamHoursRoutes(service: Service) {
  const router = Router();

  router.get('/ui/time/team', (request, response) => {
    response.json(readTeamHours(service, request));
  });

  /** Takes `{rows}`: the keys of the rows to approve. */
  router.post('/ui/time/team/approvals', (request, response) => {
    const { from, employers: known } = readTeamHours(service, request);
    const keys = new Set(known.flatMap(({ rows }) => rows.map(({ key }) => key)));
    const wanted: unknown = request.body?.rows;
    if (!Array.isArray(wanted) || !wanted.every((key) => keys.has(key))) {
      throw fail(400, 'INVALID_ROWS', 'Send the keys of some rows: {"rows": ["1004 3"]}.');
    }
    if (!wanted.length) throw refuse(NOTHING_CHOSEN[languageOf(request)]);
    const own = `${getSignedIn(service, request).account_id} `;
    if (wanted.some((key) => key.startsWith(own))) throw refuse(OWN_HOURS[languageOf(request)]);
    for (const key of wanted) service.data.approvedHours.add(`${from} ${key}`);
    response.json(readTeamHours(service, request));
  });
  return router;
}

const NOTHING_CHOSEN: Text = {
  en: 'Choose the hours you want to approve.',
  de: 'Wählen Sie die Stunden, die Sie genehmigen möchten.',
  fr: 'Choisissez les heures à approuver.',
};

const OWN_HOURS: Text = {
  en: 'Another manager has to approve your own hours.',
  de: 'Ihre eigenen Stunden muss jemand anders genehmigen.',
  fr: 'Un autre responsable doit approuver vos propres heures.',
};
