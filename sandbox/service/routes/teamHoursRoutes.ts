import { Router } from 'express';
import { languageOf, type Text } from '../data/languages';
import { readDay } from '../payPeriods';
import { getLocalTime, getSignedIn } from '../people';
import { hasHoursToApprove, readTeamHours } from '../readTeamHours';
import { fail, refuse } from '../refusals';
import type { Service } from '../Service';

/** What the team has worked. Managers approve the hours of the last four whole weeks. */
export function teamHoursRoutes(service: Service) {
  const router = Router();

  /** `date` is a day in the requested period. Without it, this week is sent if nothing waits for approval. */
  router.get('/ui/time/team', (request, response) => {
    const today = getLocalTime(service, request).toPlainDate();
    const latest = hasHoursToApprove(service, request) ? undefined : today;
    response.json(readTeamHours(service, request, readDay(request.query.date) ?? latest));
  });

  /** Takes `{rows}`: the keys of the rows whose hours the manager approves. */
  router.post('/ui/time/team/approvals', (request, response) => {
    const { from, employers } = readTeamHours(service, request);
    const known = employers.flatMap(({ rows }) => rows);
    const keys = new Set(known.map(({ key }) => key));
    const wanted: unknown = request.body?.rows;
    if (!Array.isArray(wanted) || !wanted.every((key) => keys.has(key))) {
      throw fail(400, 'INVALID_ROWS', 'Send the keys of some rows: {"rows": ["1004 3"]}.');
    }
    if (!wanted.length) throw refuse(NOTHING_CHOSEN[languageOf(request)]);
    const own = `${getSignedIn(service, request).account_id} `;
    if (wanted.some((key) => key.startsWith(own))) throw refuse(OWN_HOURS[languageOf(request)]);
    const incomplete = known.filter((row) => row.missing_ends.length && wanted.includes(row.key));
    if (incomplete.length) {
      throw refuse(ENDS_MISSING[languageOf(request)].replace('{0}', nameSome(incomplete)));
    }
    for (const key of wanted) service.data.approvedHours.add(`${from} ${key}`);
    response.json(readTeamHours(service, request));
  });
  return router;
}

/** The first names, and the number of the others, such as "Ada Lindgren, Bram Ødegård (+4)". */
function nameSome(rows: { display_name: string }[]) {
  const names = rows.slice(0, 5).map(({ display_name }) => display_name);
  const others = rows.length - names.length;
  return names.join(', ') + (others ? ` (+${others})` : '');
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

const ENDS_MISSING: Text = {
  en: 'Some hours can’t be approved until the missing end of a day is added: {0}',
  de: 'Manche Stunden können erst genehmigt werden, wenn das fehlende Ende eines Tages ergänzt ist: {0}',
  fr: 'Certaines heures ne peuvent être approuvées qu’une fois la fin de journée manquante ajoutée : {0}',
};
