import type { Request } from 'express';
import { escapeText } from '../../../ui/platform/core/text/escapeText';
import { now } from '../clock';
import { toCsvFile, toCsvLine } from '../csv';
import { getSignedIn } from '../people';
import { notFound } from '../refusals';
import type { Service } from '../Service';
import { translate } from './engine/describeColumn';
import { groupBy } from './engine/groupBy';
import type { Asked, OpenReport, ReportRun } from './engine/reportTypes';

/** A report that is being written into a file. */
export interface ReportExport {
  id: number;
  account_id: number;
  /** In ms. */
  startedAt: number;
  title: string;
  countRows: () => number;
  /** Made when a file is asked for, as many exports are never fetched. */
  listLines: () => string[][];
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
const WORK_MS = 600;
/** More rows than these can't become a page that is read or printed. */
const MOST_PAGED_ROWS = 10_000;

export const EXPORT_TYPES = [
  { type: 'CSV', display_name: 'CSV' },
  { type: 'HTML', display_name: 'HTML' },
];

export function startExport(report: OpenReport, asked: Asked, run: ReportRun) {
  const { reportExports } = run.service.data;
  const started: ReportExport = {
    id: (reportExports.at(-1)?.id ?? FIRST_ID) + 1,
    account_id: getSignedIn(run.service, run.request).account_id,
    startedAt: now().epochMilliseconds,
    title: asked.name || translate(report.title, run.language),
    countRows: () => report.listKeys(asked, run).length,
    listLines: () => report.listLines(asked, run),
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
  return { status: 'done', assets: [{ exportTypesExceedsLimit: isLong ? ['HTML'] : [] }] };
}

export const toCsv = ({ listLines }: ReportExport) => toCsvFile(listLines().map(toCsvLine));

export function toPage({ title, listLines }: ReportExport, isTitled: boolean) {
  const [labels = [], ...rows] = listLines();
  const toRow = (cells: string[], tag: string) =>
    `<tr>${cells.map((cell) => `<${tag}>${escapeText(cell)}</${tag}>`).join('')}</tr>`;
  const heading = isTitled ? `<h1>${escapeText(title)}</h1>` : '';
  return `<!doctype html><meta charset="utf-8"><title>${escapeText(title)}</title>${heading}
<table><thead>${toRow(labels, 'th')}</thead><tbody>
${rows.map((row) => toRow(row, 'td')).join('\n')}
</tbody></table>`;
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
