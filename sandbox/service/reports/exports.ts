import type { Request } from 'express';
import { now } from '../clock';
import { deliveryDestinations } from '../data/deliveryDestinations';
import { getSignedIn } from '../people';
import { notFound, refuse } from '../refusals';
import type { Service } from '../Service';
import { keepCompletedReport } from './completedReports';
import { openExportedView } from './downloads';
import { groupBy } from './engine/groupBy';
import type { Asked, OpenReport, ReportRun } from './engine/reportTypes';
import type { SheetSettings } from './files/ReportSheet';
import { writeFile } from './files/writeFile';
import { sendOut } from './outbox';
import type { ReportExport } from './reportRecords';

const FIRST_ID = 8000;
const KEPT_EXPORTS = 20;
const WORK_MS = 600;
/** How many seconds an export in the background takes. */
const WORK_IN_BACKGROUND = 30;
const KEPT_DAYS = 30;
/** Exports with more rows can't be PDF or HTML pages. */
const MOST_PAGED_ROWS = 10_000;

const EXPORT_TYPES = [
  { type: 'CSV', display_name: 'CSV' },
  { type: 'CSV_NoQuoteMarks', display_name: 'CSV (no quote marks)' },
  { type: 'Xlsx', display_name: 'Excel' },
  { type: 'ExcelHoursDecimalXlsx', display_name: 'Excel (decimal hours)' },
  { type: 'PDF', display_name: 'PDF' },
  { type: 'HTML', display_name: 'HTML' },
  { type: 'HtmlPaged', display_name: 'HTML (paged)' },
];
const PAGES = ['PDF', 'HTML', 'HtmlPaged'];

/** The file types of exports. Users with a cloud drive can also export to a sheet there. */
export const listExportTypes = (hasDrive = false) => [
  ...EXPORT_TYPES,
  ...(hasDrive ? [{ type: 'GoogleSheets', display_name: 'Google Sheets' }] : []),
];

export function startExport(report: OpenReport, asked: Asked, run: ReportRun) {
  const { reportExports } = run.service.data;
  const started: ReportExport = {
    ...openExportedView(report, asked, run),
    id: (reportExports.at(-1)?.id ?? FIRST_ID) + 1,
    account_id: getSignedIn(run.service, run.request).account_id,
    startedAt: now().epochMilliseconds,
    countRows: () => report.listKeys(asked, run).length,
  };
  reportExports.push(started);
  reportExports.splice(0, reportExports.length - KEPT_EXPORTS);
  return started;
}

export function getExport(service: Service, request: Request) {
  const { id } = request.params;
  const { account_id } = getSignedIn(service, request);
  const found = service.data.reportExports.find(
    (job) => job.id === Number(id) && job.account_id === account_id,
  );
  if (!found) throw notFound(`The export ${id}`);
  return found;
}

export function describeExport({ startedAt, countRows }: ReportExport) {
  if (now().epochMilliseconds - startedAt < WORK_MS) return { status: 'running', assets: [] };
  const isLong = countRows() > MOST_PAGED_ROWS;
  return { status: 'done', assets: [{ exportTypesExceedsLimit: isLong ? PAGES : [] }] };
}

/** Sends a report to a printer, or to a folder of the company. */
export async function deliverExport(
  service: Service,
  job: ReportExport,
  order: { destination_id?: unknown; num_copies?: unknown } & Partial<SheetSettings>,
) {
  const { destination_id, num_copies, show_header, page_break_group } = order;
  const destination = deliveryDestinations.find(({ id }) => id === Number(destination_id));
  if (!destination) throw refuse('This destination is gone. Choose another one.');
  const settings = {
    ...job.settings,
    show_header: Boolean(show_header),
    page_break_group: Number(page_break_group) || 0,
  };
  sendOut(service, {
    kind: destination.kind,
    to: destination.display_name,
    subject: job.title,
    run_as: job.account_id,
    copies: Number(num_copies) || 1,
    files: [await writeFile(job.listSheet(), settings, { type: 'PDF' })],
  });
}

const toPlace = ({ service, request }: ReportRun, key: string) =>
  `${getSignedIn(service, request).account_id} ${key}`;

/** Exports a view in the background. `available_until` is the last day for downloads, null for no end. */
export function scheduleExport(
  run: ReportRun,
  key: string,
  report: OpenReport,
  asked: Asked,
  available_until: string | null = run.today.add({ days: KEPT_DAYS }).toString(),
) {
  const { id = -1, name = '' } = asked;
  const { service, request } = run;
  const startedAt = now().epochMilliseconds;
  service.data.backgroundExports.push({
    place: toPlace(run, key),
    name,
    settings_id: id,
    startedAt,
  });
  const view = openExportedView(report, asked, run);
  // Reads the rows now, since the user may have signed out when the files are written for download.
  const sheet = view.listSheet();
  keepCompletedReport(
    service,
    { ...view, listSheet: () => sheet },
    {
      account_id: getSignedIn(service, request).account_id,
      completed_at: now().add({ seconds: WORK_IN_BACKGROUND }),
      available_until: available_until ?? undefined,
    },
  );
}

/** The views of a report that are exported in the background, each with all of its exports. */
export function listBackgroundExports(run: ReportRun, key: string) {
  const own = run.service.data.backgroundExports.filter(({ place }) => place === toPlace(run, key));
  return [...groupBy(own, ({ settings_id }) => settings_id)].map(([settings_id, exports]) => ({
    settings_id,
    name: exports[0]?.name,
    pending_exports: exports.map(({ startedAt }) => ({ status: getStatus(startedAt) })),
  }));
}

function getStatus(startedAt: number) {
  const seconds = (now().epochMilliseconds - startedAt) / 1000;
  if (seconds < 5) return 'PENDING';
  return seconds < WORK_IN_BACKGROUND ? 'IN_PROGRESS' : 'COMPLETED';
}
