/*
 * Connects the addresses of a report's explorer with the functions that describe, save and arrange
 * its table and charts. The routes for a view first call `readView`, which turns the address into
 * the run, the report and the view, and hand the result on as the place to work on. The export
 * settings depend on the report alone and use `readReport` directly.
 */
import { type Request, Router } from 'express';
import type { ExplorerExportSettings } from '../../../ui/platform/orvantis/contract/explorerRecords';
import { type Text, text } from '../data/languages';
import { notFound } from '../refusals';
import {
  arrangeExplorerCharts,
  createExplorerChart,
  deleteExplorerCharts,
  describeExplorer,
  getExplorerPath,
  listExplorerCharts,
  saveTable,
  updateExplorerChart,
} from '../reports/explorer/explorerViews';
import { getView } from '../reports/views';
import type { Service } from '../Service';
import { readReport } from './reportRoutes';

/**
 * Each address extends the one before. `readView` relies on the parameter `:id` from `VIEW`, so
 * routes that use it must start with that address.
 */
const REPORT = '/ui/reports/:key';
const VIEW = `${REPORT}/settings/:id/insight-explorer-view`;
const CHARTS = `${VIEW}/charts`;

/** The pivot explorer of a report's view, with its table and charts. */
export function explorerRoutes(service: Service) {
  const router = Router();
  // Checks that the report has an explorer before it looks for the view, so a report without one
  // is answered with "not found" whatever the view's id.
  const readView = (request: Request) => {
    const read = readReport(service, request);
    if (!read.report.explorer) throw notFound(`The explorer of ${read.key}`);
    return { ...read, view: getView(read.run, read.key, read.report, request.params.id) };
  };

  router.get(`${REPORT}/insight-explorer-export-settings`, (request, response) => {
    const { language } = readReport(service, request).run;
    // `Object.entries` keeps the order in which the keys of `EXPORT_TYPES` are written, and that
    // is the order of the menu. Keys that look like whole numbers would be moved to the front.
    const settings: ExplorerExportSettings = {
      exportable: true,
      export_types: Object.entries(EXPORT_TYPES).map(([type, label]) => ({
        type,
        display_name: label[language],
      })),
    };
    response.json(settings);
  });

  router.get(VIEW, (request, response) => {
    response.json(describeExplorer(readView(request)));
  });

  router.put(`${VIEW}/table`, (request, response) => {
    saveTable(readView(request), request.body);
    response.end();
  });

  router
    .route(CHARTS)
    .get((request, response) => {
      response.json(listExplorerCharts(readView(request)));
    })
    .post((request, response) => {
      // Kept in a variable because it is needed twice: to create the chart, and to build the new
      // chart's address for the Location header. The body stays empty, so clients learn the new id
      // from that header.
      const place = readView(request);
      const { id } = createExplorerChart(place, request.body);
      const path = `${getExplorerPath(place.key, place.view)}/charts/${id}`;
      response.status(201).location(path).json({});
    });

  router.post(`${CHARTS}/actions/delete`, (request, response) => {
    // A request without `chartIds` deletes nothing and still succeeds.
    deleteExplorerCharts(readView(request), request.body.chartIds ?? []);
    response.json({});
  });
  router.post(`${CHARTS}/actions/view-update`, (request, response) => {
    arrangeExplorerCharts(readView(request), request.body);
    response.json({});
  });

  router.put(`${CHARTS}/:chart`, (request, response) => {
    response.json(updateExplorerChart(readView(request), request.params.chart, request.body));
  });
  return router;
}

/** The pivot explorer's export types, in the menu's order. Clients leave out those they can't create. */
const EXPORT_TYPES: Record<string, Text> = {
  EXCEL: text('Excel', 'Excel', 'Excel'),
  CSV: text('CSV', 'CSV', 'CSV'),
  HTML: text('Web page', 'Webseite', 'Page web'),
  IMAGE: text('Image', 'Bild', 'Image'),
  SLIDES: text('Slides', 'Folien', 'Diapositives'),
};
