import { Router } from 'express';
import { employeesOf, toEmployeeRecord } from '../people';
import { notFound } from '../refusals';
import type { Service } from '../Service';

interface VisitsRecord {
  type: string;
  params: unknown[];
}

/** Names and photos of the employees whose pages were opened recently. The client stores their ids. */
export function recentlyVisitedRoutes(service: Service) {
  const router = Router();
  router.post('/ui/recently-visited/:block', (request, response) => {
    if (request.params.block !== 'people') throw notFound(`The block ${request.params.block}`);
    const people = employeesOf(service, service.sessions.require(request));
    const records: VisitsRecord[] = request.body?.records ?? [];
    const items = records.map(({ type, params }) => ({
      type,
      // Lists each employee once, and leaves out ids that belong to no employee of the company.
      data: [...new Set(params.map(Number))].flatMap((id) => {
        const person = people.find(({ account_id }) => account_id === id);
        return person ? toEmployeeRecord(person) : [];
      }),
    }));
    response.json({ items: items.filter(({ data }) => data.length > 0) });
  });
  return router;
}
