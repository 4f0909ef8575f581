import { Router } from 'express';
import { employeesOf, toEmployeeRecord } from '../people';
import { notFound } from '../refusals';
import type { Service } from '../Service';

interface VisitsRecord {
  type: string;
  params: unknown[];
}

/** Names and pictures for the pages that somebody has opened last; the client keeps which those are. */
export function recentlyVisitedRoutes(service: Service) {
  const router = Router();
  router.post('/ui/recently-visited/:block', (request, response) => {
    if (request.params.block !== 'people') throw notFound(`The block ${request.params.block}`);
    const people = employeesOf(service, service.sessions.require(request));
    const records: VisitsRecord[] = request.body?.records ?? [];
    const items = records.map(({ type, params }) => ({
      type,
      // One person may have been opened at several sections. Others have left the company since.
      data: [...new Set(params.map(Number))].flatMap((id) => {
        const person = people.find(({ account_id }) => account_id === id);
        return person ? toEmployeeRecord(person) : [];
      }),
    }));
    response.json({ items: items.filter(({ data }) => data.length > 0) });
  });
  return router;
}
