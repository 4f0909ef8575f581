/*
 * Connects the requests for a report's charts to the functions that do the work, and keeps no
 * state itself. Each route starts with readReport. Those for stored charts go through readView,
 * which adds the view, and pass the result on as the place where the charts belong. The routes for
 * fields and execution work with the report and the request's body alone.
 */
import { type Request, Router } from 'express';
import { recommendCharts } from '../reports/charts/recommendCharts';
import {
  arrangeCharts,
  createChart,
  deleteChart,
  getChart,
  listCharts,
  updateChart,
} from '../reports/charts/viewCharts';
import { getView } from '../reports/views';
import type { Service } from '../Service';
import { readReport } from './reportRoutes';

const REPORT = '/ui/reports/:key';
const VIEW = `${REPORT}/settings/:id`;
const CHARTS = `${VIEW}/chart/settings`;

/** The charts of a report's views: what they are, and what they show. */
export function reportChartRoutes(service: Service) {
  const router = Router();
  // The default suits the routes with `:id` in their path. The one for advice has no such part, so
  // it passes the id from the body.
  const readView = (request: Request, id: unknown = request.params.id) => {
    const read = readReport(service, request);
    return { ...read, view: getView(read.run, read.key, read.report, id) };
  };

  /** Recommends charts. If the request contains no charts, the recommended ones are added to the view. */
  router.post(`${REPORT}/settings/chart/advices`, (request, response) => {
    const { report_settings, chart_settings } = request.body;
    const place = readView(request, report_settings?.id);
    // A missing limit, 0 or a text that isn't a number gives one chart, while "3" asks for three.
    // Without charts in the request, those already in the view are passed on.
    const charts = recommendCharts(place.report, report_settings ?? {}, place.run, {
      charts: chart_settings ?? listCharts(place),
      limit: Number(request.query.limit) || 1,
    });
    // Even an empty list counts as charts in the request, and then nothing is stored.
    response.json(chart_settings ? charts : charts.map((chart) => createChart(place, chart)));
  });

  router
    .route(CHARTS)
    .get((request, response) => {
      response.json(listCharts(readView(request)));
    })
    .post((request, response) => {
      response.status(201).json(createChart(readView(request), request.body));
    });

  router
    .route(`${CHARTS}/:chart`)
    .get((request, response) => {
      response.json(getChart(readView(request), request.params.chart));
    })
    .put((request, response) => {
      response.json(updateChart(readView(request), request.params.chart, request.body));
    })
    .delete((request, response) => {
      deleteChart(readView(request), request.params.chart);
      response.json({});
    });

  router.put(`${VIEW}/chart/collection`, (request, response) => {
    response.json(arrangeCharts(readView(request), request.body));
  });

  router.post(`${VIEW}/chart/fields`, (request, response) => {
    // The view isn't looked up here, although its id is in the path.
    const { report, run } = readReport(service, request);
    response.json(report.listChartFields(request.body, run));
  });

  router.post(`${REPORT}/chart/execution`, (request, response) => {
    // The chart comes from the body, so it can be run before it is stored.
    const { report, run } = readReport(service, request);
    response.json(report.runChart(request.body, run));
  });
  return router;
}
