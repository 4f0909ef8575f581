import { Router } from 'express';
import { getSignedIn } from '../people';
import type { Service } from '../Service';

/** The charts that each person keeps on the overview of reports, as the page stores them. */
export function overviewRoutes(service: Service) {
  const router = Router();
  const { data } = service;

  router.get('/ui/overview/charts', (request, response) => {
    const { account_id } = getSignedIn(service, request);
    response.json({ charts: data.overviewCharts.get(account_id) ?? [] });
  });

  router.put('/ui/overview/charts', (request, response) => {
    const { account_id } = getSignedIn(service, request);
    data.overviewCharts.set(account_id, request.body.charts);
    response.json({ charts: request.body.charts });
  });
  return router;
}
