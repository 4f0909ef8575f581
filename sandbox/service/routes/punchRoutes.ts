import { type Request, Router } from 'express';
import { getAsker } from '../agents/Answer';
import { listColleagues } from '../agents/Question';
import { requireManager } from '../agents/rights';
import { languageOf, text } from '../data/languages';
import { selectRows } from '../lists';
import { correctPunches, listWrongPunches } from '../punches';
import { fail } from '../refusals';
import type { Service } from '../Service';

const PUNCHES = '/ui/time/wrong-punches';

/** The punches of all employees that have to be corrected, for managers. */
export function punchRoutes(service: Service) {
  const router = Router();

  const listPeople = (request: Request) => {
    const asker = getAsker(service, request);
    requireManager(asker);
    return listColleagues(asker);
  };

  router.get(PUNCHES, (request, response) => {
    const configuration_errors = [{ error_message: NO_END[languageOf(request)] }];
    const punches = listWrongPunches(service, request, listPeople(request)).map((punch) => ({
      ...punch,
      configuration_errors,
    }));
    // The column "day" contains formatted texts, so the rows are sorted by date.
    const sort = request.query.sort?.toString().replace('day', 'date');
    response.json(selectRows(punches, { ...request.query, sort }, ['employee', 'date']));
  });

  /** Takes `{rows}`: the days for which a manager has corrected the punches. */
  router.put(PUNCHES, (request, response) => {
    const { rows } = request.body ?? {};
    if (!Array.isArray(rows)) throw fail(400, 'INCOMPLETE', 'Send the "rows".');
    response.json({ saved: correctPunches(service, request, listPeople(request), rows) });
  });
  return router;
}

const NO_END = text('The end is missing.', 'Das Ende fehlt.', 'Il manque la fin.');
