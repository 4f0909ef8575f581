import { randomUUID } from 'node:crypto';
import type { Request } from 'express';
import { now } from '../clock';
import { deliveryDestinations } from '../data/deliveryDestinations';
import { getSignedIn } from '../people';
import { notFound, refuse } from '../refusals';
import type { Service } from '../Service';
import { translate } from './engine/describeColumn';
import { groupBy } from './engine/groupBy';
import type { Asked, OpenReport, ReportRun } from './engine/reportTypes';
import { type ReportSheet, SHEET_SETTINGS, type SheetSettings } from './files/ReportSheet';
import { type FileOrder, type ReportFile, writeFile } from './files/writeFile';
import { sendOut } from './outbox';
import { REPORT_DEFAULT } from './views';

/** A report that is being written into a file. */
export interface ReportExport {
  id: number;
  account_id: number;
  /** In ms. */
  startedAt: number;
  title: string;
  settings: SheetSettings;
  countRows: () => number;
  /** Made when a file is asked for, as many exports are never fetched. */
  listSheet: () => ReportSheet;
}

/** A file for whoever has its key, as the window that opens it has no session. */
export interface Download {
  write: () => Promise<ReportFile>;
  /** Somebody's folder in the drive, where it goes instead. */
  folder?: string;
}

/** One that people needn't wait for. */
export interface BackgroundExport {
  /** Whose, and of which report. */
  place: string;
  name: string;
  settings_id: number;
  startedAt: number;
}

const FIRST_ID = 8000;
const KEPT_EXPORTS = 20;
const KEPT_DOWNLOADS = 200;
const WORK_MS = 600;
/** More rows than these can't become a page that is read or printed. */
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

/** Who has a drive can also have the report there. */
export const listExportTypes = (hasDrive = false) => [
  ...EXPORT_TYPES,
  ...(hasDrive ? [{ type: 'GoogleSheets', display_name: 'Google Sheets' }] : []),
];

export const readSheetSettings = (settings: object = {}): SheetSettings => ({
  ...SHEET_SETTINGS,
  ...settings,
});

export function startExport(report: OpenReport, asked: Asked, run: ReportRun) {
  const { reportExports } = run.service.data;
  // The report's own view only says that it is the standard.
  const own = asked.id === REPORT_DEFAULT ? '' : asked.name;
  const title = own || translate(report.title, run.language);
  const started: ReportExport = {
    id: (reportExports.at(-1)?.id ?? FIRST_ID) + 1,
    account_id: getSignedIn(run.service, run.request).account_id,
    startedAt: now().epochMilliseconds,
    title,
    settings: readSheetSettings(asked.extra_settings),
    countRows: () => report.listKeys(asked, run).length,
    listSheet: () => ({ title, ...report.listSheet(asked, run) }),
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

interface LinkOptions extends FileOrder {
  showHeader: boolean;
  pageBreakGroup?: number;
  folder?: string;
}

/** Gives the file a whole address, which needs no session. */
export function offerDownload(
  { data }: Service,
  request: Request,
  job: Pick<ReportExport, 'settings' | 'listSheet' | 'title'>,
  { showHeader, pageBreakGroup, folder, ...order }: LinkOptions,
) {
  const settings = {
    ...job.settings,
    show_header: showHeader,
    ...(pageBreakGroup !== undefined && { page_break_group: pageBreakGroup }),
  };
  const key = randomUUID();
  let file: Promise<ReportFile> | undefined;
  const write = () => {
    file ??= writeFile(job.listSheet(), settings, order);
    return file;
  };
  data.downloads.set(key, { write, folder });
  const [oldest] = data.downloads.keys();
  if (oldest && data.downloads.size > KEPT_DOWNLOADS) data.downloads.delete(oldest);
  return `${request.protocol}://${request.get('host')}/ta/exports/${key}`;
}

/** Takes a report to a printer, or to a folder of the company. */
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
    ...{ kind: destination.kind, to: destination.display_name, subject: job.title },
    ...{ run_as: job.account_id, copies: Number(num_copies) || 1 },
    files: [await writeFile(job.listSheet(), settings, { type: 'PDF' })],
  });
}

const toPlace = ({ service, request }: ReportRun, key: string) =>
  `${getSignedIn(service, request).account_id} ${key}`;

export function scheduleExport(run: ReportRun, key: string, { id = -1, name = '' }: Asked) {
  const { backgroundExports } = run.service.data;
  const startedAt = now().epochMilliseconds;
  backgroundExports.push({ place: toPlace(run, key), name, settings_id: id, startedAt });
}

/** The views of a report that are exported in the background, each with all of its exports. */
export function listBackgroundExports(run: ReportRun, key: string) {
  const own = run.service.data.backgroundExports.filter(({ place }) => place === toPlace(run, key));
  return [...groupBy(own, ({ settings_id }) => settings_id)].map(([settings_id, exports]) => ({
    ...{ settings_id, name: exports[0]?.name },
    pending_exports: exports.map(({ startedAt }) => ({ status: getStatus(startedAt) })),
  }));
}

function getStatus(startedAt: number) {
  const seconds = (now().epochMilliseconds - startedAt) / 1000;
  if (seconds < 5) return 'PENDING';
  return seconds < 30 ? 'IN_PROGRESS' : 'COMPLETED';
}
