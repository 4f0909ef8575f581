/*
 * Answers the client's requests about reports, from the catalog and the saved views to rows, key
 * sets and exported files. Each route with a `:key` first calls `readReport`, which turns the
 * address, the query and the body into a key, a run and an opened report; the handler then passes
 * these to the report's own methods or to the functions for views. Routes without a key give fixed
 * answers or lists from the catalog. The handlers store nothing in this module: changes go through
 * the functions for views, exports and schedules. The header read by `isExplored` switches two
 * routes to the pivot explorer.
 */
import { type Request, Router } from 'express';
import { hex2a } from '../../../ui/platform/core/text/hexText';
import type { ReportViewSettings } from '../../../ui/platform/services/reports/reportViewRecords';
import { languageOf } from '../data/languages';
import { keepKeySet } from '../keySets';
import { getLocale } from '../people';
import { notFound, refuse } from '../refusals';
import { copyCharts } from '../reports/charts/viewCharts';
import { createRun } from '../reports/createRun';
import { ADVANCED_TEMPLATES } from '../reports/customColumns/customColumns';
import { describeRuns, listQueries } from '../reports/debugData';
import { describeSettings } from '../reports/describeReport';
import { describeColumn } from '../reports/engine/describeColumn';
import { listTypeFormats } from '../reports/engine/typeFormats';
import { copyExplorer } from '../reports/explorer/explorerViews';
import { listBackgroundExports, scheduleExport, startExport } from '../reports/exports';
import { listCategories, listExplorerLinks, openReport } from '../reports/reportCatalog';
import { LAST_MONTH } from '../reports/selectors/periods';
import {
  createView,
  deleteView,
  describeView,
  getView,
  listViews,
  markDefault,
  REPORT_DEFAULT,
  updateView,
} from '../reports/views';
import type { Service } from '../Service';

const REPORT = '/ui/reports/:key';
const VIEWS = `${REPORT}/settings`;

/** Reports: their views, a page of rows, the keys of all rows, and files made of them. */
export function reportRoutes(service: Service) {
  const router = Router();

  router.get('/ui/reports/hub/by-category', (request, response) => {
    response.json({ categories: listCategories(languageOf(request)) });
  });

  router.get('/ui/reports/hub/explorer', (request, response) => {
    const run = createRun(service, request, { language: languageOf(request) });
    response.json(listExplorerLinks(run));
  });

  router.get('/ui/reports/tags', (_request, response) => {
    response.json(TAGS);
  });

  router.post('/ui/reports/_stat/event', (_request, response) => {
    response.json({});
  });

  /** A user requests a column that a report doesn't have. */
  router.post('/ui/reports/feedback', (request, response) => {
    // A name that is missing, null or made of blanks is refused, because the fallback to an empty
    // text comes before the trim. The request isn't stored; a valid one gets an empty answer.
    const { report_name, column_name } = request.body;
    if (!String(report_name ?? '').trim()) throw refuse('Name the report.');
    if (!String(column_name ?? '').trim()) throw refuse('Name the column.');
    response.json({});
  });

  router.get('/ui/lookup/type-formats', (request, response) => {
    const { type, currency_code } = request.query;
    // Splitting gives a list in every case: "a,b" becomes two types, and a missing `type` becomes
    // a list with one empty text, not an empty list.
    const types = String(type ?? '').split(',');
    const currency = currency_code ? String(currency_code) : undefined;
    response.json({ items: listTypeFormats(types, getLocale(service, request), currency) });
  });

  router.get('/ui/company-currency', (_request, response) => {
    response.json(CURRENCIES);
  });

  router
    .route(VIEWS)
    .get((request, response) => {
      const { key, report, run } = readReport(service, request);
      const views = listViews(run, key, report);
      response.json({ saved_settings: views.map((view) => describeView(run, key, view)) });
    })
    .post((request, response) => {
      const { key, report, run } = readReport(service, request);
      // The view that the user started from is looked up before the new one is created, because
      // its charts and its explorer are copied further down.
      const original = getView(run, key, report, request.body.original_settings_id);
      // The explorer's table is taken out of the body here, so `createView` gets the rest without
      // it and `copyExplorer` gets the table separately.
      const { insight_explorer_config: table, ...sent } = request.body;
      // Changes the sent settings in place, so it has to run before `createView` reads them. It
      // applies when a table was sent and the user started from the built-in view; settings based
      // on a saved view keep the month that was chosen there.
      if (table && original.id === REPORT_DEFAULT) showAllMonths(sent.settings);
      const view = createView(run, key, report, sent);
      const place = { run, key, report };
      // Both copies need the finished view as their target, so they follow `createView`, and they
      // come before the answer is described.
      copyCharts({ ...place, view: original }, { ...place, view });
      copyExplorer({ ...place, view: original }, { ...place, view }, table);
      response.json(describeSettings(run, key, report, view));
    });

  router.post(`${VIEWS}/default`, (request, response) => {
    const { key, report, run } = readReport(service, request);
    // Nothing but the boolean true marks a default. The text "true", the number 1 or a missing
    // value counts as false, and the answer repeats the value that was applied.
    const isDefault = request.body.default === true;
    markDefault(run, key, report, request.body.id, isDefault);
    response.json({ default: isDefault });
  });

  router
    .route(`${VIEWS}/:id`)
    .get((request, response) => {
      const { key, report, run } = readReport(service, request);
      const view = getView(run, key, report, request.params.id);
      const fields = String(request.query.additional_fields ?? '').split(',');
      // The built-in view goes through the same steps as a saved one, with `REPORT_DEFAULT` as its
      // id. Without `additional_fields`, the list of fields holds one empty text.
      const settings = describeSettings(run, key, report, view, fields);
      if (isExplored(request)) {
        // The month has to be dropped first, because `listExplorerColumns` in the next step
        // receives these settings. In the other order, the columns would be worked out for
        // settings that still hold the last month.
        if (view.id === REPORT_DEFAULT) showAllMonths(settings.settings);
        settings.report.columns = report.listExplorerColumns(settings.settings, run);
      }
      response.json(settings);
    })
    .put((request, response) => {
      const { key, report, run } = readReport(service, request);
      const view = updateView(run, key, report, request.params.id, request.body);
      response.json(describeSettings(run, key, report, view));
    })
    .delete((request, response) => {
      const { key, report, run } = readReport(service, request);
      deleteView(run, key, report, request.params.id);
      response.json({});
    });

  /** All columns that a view can have. */
  router.get(`${VIEWS}/:id/fields`, (request, response) => {
    const { report, run } = readReport(service, request);
    // Both lists go through the same description, and the destructuring depends on their order:
    // the report's own columns first, the templates second.
    const [fields, template_fields] = [report.listColumns(run), ADVANCED_TEMPLATES].map((columns) =>
      columns.map((column) => describeColumn(column, run.language)),
    );
    response.json({ fields, template_fields });
  });

  /** The form with settings for a single column. */
  router.get(`${REPORT}/field/:name/settings`, (request, response) => {
    const { report, run } = readReport(service, request);
    const column = report.listColumns(run).find(({ name }) => name === request.params.name);
    // An unknown column and a column without a form get the same answer, so clients can't tell the
    // two cases apart.
    if (!column?.form) throw notFound(`The form of ${request.params.name}`);
    const { settings, describe } = column.form;
    response.json({ metadata: describe?.(run.language) ?? {}, settings });
  });

  router.get(`${REPORT}/debug/info`, (request, response) => {
    const { key, run } = readReport(service, request);
    response.json(describeRuns(run, key));
  });
  router.get(`${REPORT}/debug/queries`, (request, response) => {
    const { key, report, run } = readReport(service, request);
    // The view comes from the query here, not from the address as in the routes with `:id`.
    response.json(listQueries(run, key, getView(run, key, report, request.query.settingsId)));
  });

  /** The fields above the report, with the options that are valid once other fields have changed. */
  router.post(`${REPORT}/selectors`, (request, response) => {
    const { report, run } = readReport(service, request);
    // The changed fields aren't passed along here, because `readReport` has already put the body's
    // selectors into the run. A report without `listSelectors` gives an empty list.
    response.json({ selectors: report.listSelectors?.(run) ?? [] });
  });

  router.post(`${REPORT}/execution`, (request, response) => {
    const { report, run } = readReport(service, request);
    // The method is called on the report itself, so `this` still points to the report. Both
    // methods have to accept the same body and run.
    response.json(report[isExplored(request) ? 'explore' : 'execute'](request.body, run));
  });

  router.post(`${REPORT}/keys`, (request, response) => {
    const { report, run } = readReport(service, request);
    const keys = report.listKeys(request.body, run);
    // The client gets a reference and a count instead of the keys, so the size of the answer
    // doesn't grow with the number of rows.
    response.json({ ref: keepKeySet(service, keys), size: keys.length });
  });

  router.post(`${REPORT}/export`, (request, response) => {
    const { report, run } = readReport(service, request);
    const { id } = startExport(report, request.body, run);
    // The status 202 tells the client that the export was accepted, not that the file is complete.
    // The header and the body carry the same id, by which the export can be found.
    response.status(202).location(`/ui/reports/exports/${id}`).json({ id });
  });

  router
    .route(`${REPORT}/scheduled`)
    .get((request, response) => {
      const { key, run } = readReport(service, request);
      response.json(listBackgroundExports(run, key));
    })
    .post((request, response) => {
      const { key, report, run } = readReport(service, request);
      scheduleExport(run, key, report, request.body);
      response.json({});
    });
  return router;
}

/** The pivot explorer compares months, so it shows all months of the report's built-in view. */
function showAllMonths(settings: ReportViewSettings) {
  // Replaces the list on the object that was passed in, so callers need no return value. Settings
  // without selectors stay without them, and the other selectors keep their order.
  settings.selectors = settings.selectors?.filter(({ name }) => name !== LAST_MONTH.name);
}

/**
 * The value has to be exactly "1". Requests without the header, or with another value, get the
 * ordinary report.
 */
const isExplored = (request: Request) => request.get('X-ViewMode-Insight-Explorer') === '1';

/** Finds the requested report, and the context in which it runs. */
export function readReport(service: Service, request: Request) {
  const key = readKey(String(request.params.key));
  // GET requests can arrive without a body, so an empty object stands in for it. Selectors that
  // are left out become an empty list.
  const { parameters, selectors = [] } = request.body ?? {};
  // Parameters from the body replace those of the same name from the address. For instance, the
  // codes "613d31" stand for "a=1" and give `a` the text "1"; a body with `a` set to 2 then wins.
  // Values from the address are texts, while those of the body keep their JSON types.
  const run = createRun(service, request, {
    language: languageOf(request),
    parameters: { ...readParameters(request.query.parameters), ...parameters },
    selectors,
  });
  // The report is opened with the run's parameters, so the run has to exist first.
  return { key, run, report: openReport(key, run.parameters) };
}

/** Pages that contain a report of the library send a key such as ";|library|PEOPLE;". */
const readKey = (key: string) => /^;\|library\|(\w+);$/.exec(key)?.[1] ?? key;

/** In addresses, the parameters of a report are the hex codes of "name=value&…". */
const readParameters = (codes: unknown) =>
  Object.fromEntries(
    hex2a(String(codes ?? ''))
      .split('&')
      .filter(Boolean)
      .map((pair) => pair.split('=')),
  );

/**
 * Constants below the routes are read when a request arrives, and by then the module has loaded
 * completely.
 */
const CURRENCIES = [
  { code: 'USD', label: 'US Dollar' },
  { code: 'EUR', label: 'Euro' },
  { code: 'INR', label: 'Indian Rupee' },
];

/** Placeholders for the texts that are sent with a report. */
const TAGS = [
  { label: 'Company name', metadata: '{COMPANY_NAME}' },
  { label: 'Report name', metadata: '{REPORT_NAME}' },
  { label: 'View name', metadata: '{VIEW_NAME}' },
  { label: 'Date', metadata: '{DATE}' },
];
