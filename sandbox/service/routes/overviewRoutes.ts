import { type Request, Router } from 'express';
import type { ReportChartSetting } from '../../../ui/platform/reportsFramework/reportCharts/model/chartRecords';
import { getSignedIn } from '../people';
import { readChanges } from '../readChanges';
import type { Service } from '../Service';

/** The charts on each user's overview of reports, as the page stores them. */
export function overviewRoutes(service: Service) {
  const router = Router();
  const readCharts = (request: Request) =>
    service.data.overviewCharts.get(getSignedIn(service, request).account_id) ?? [];

  router
    .route('/ui/overview/charts')
    .get((request, response) => {
      response.json({ charts: readCharts(request) });
    })
    .put((request, response) => {
      const { charts: sent, _known: known } = request.body;
      const body = {
        charts: byId(sent),
        ...(known && { _known: { charts: byId(known.charts) } }),
      };
      const changes = readChanges(request, { charts: byId(readCharts(request)) }, { body });
      const charts = Object.values(changes.charts ?? {});
      service.data.overviewCharts.set(getSignedIn(service, request).account_id, charts);
      response.json({ charts });
    });
  return router;
}

/** The charts by their ids, so that a user can change two charts at once, in two tabs. */
const byId = (charts: ReportChartSetting[] = []) =>
  Object.fromEntries(charts.map((chart) => [String(chart.id), chart]));
