import { randomUUID } from 'node:crypto';
import type { Request } from 'express';
import { text } from '../data/languages';
import type { Service } from '../Service';
import { translate } from './engine/describeColumn';
import type { Asked, OpenReport, ReportRun } from './engine/reportTypes';
import { showValue } from './engine/showCell';
import { SHEET_SETTINGS } from './files/ReportSheet';
import { type FileOrder, type ReportFile, writeFile } from './files/writeFile';
import type { Download, ExportedView } from './reportRecords';
import { REPORT_DEFAULT } from './views';

const KEPT_DOWNLOADS = 200;
const CREATED_ON = text('Created on', 'Erstellt am', 'Créé le');

export function openExportedView(report: OpenReport, asked: Asked, run: ReportRun): ExportedView {
  // The name of the system view isn't useful in a file, so the report's title is used instead.
  const own = asked.id === REPORT_DEFAULT ? '' : asked.name;
  const title = own || translate(report.title, run.language);
  const day = showValue({ type: 'date' }, run.today.toString(), run.locale);
  const footer = `${CREATED_ON[run.language]} ${day}`;
  return {
    title,
    settings: { ...SHEET_SETTINGS, ...asked.extra_settings },
    listSheet: () => ({ title, footer, ...report.listSheet(asked, run) }),
  };
}

/** Options for an exported file. Missing options are taken from the view. */
interface LinkOptions extends FileOrder, Pick<Download, 'folder' | 'isKept'> {
  showHeader?: boolean;
  pageBreakGroup?: number;
}

/** Registers an exported file under a key. The file is written at the first download. */
export function addDownload(
  { data }: Service,
  view: ExportedView,
  { showHeader, pageBreakGroup, folder, isKept, ...order }: LinkOptions,
) {
  const settings = {
    ...view.settings,
    show_header: showHeader ?? view.settings.show_header,
    page_break_group: pageBreakGroup ?? view.settings.page_break_group,
  };
  let file: Promise<ReportFile> | undefined;
  const write = () => {
    file ??= writeFile(view.listSheet(), settings, order);
    return file;
  };
  const key = randomUUID();
  data.downloads.set(key, { write, folder, isKept });
  const passing = [...data.downloads].filter(([, download]) => !download.isKept);
  if (passing[0] && passing.length > KEPT_DOWNLOADS) data.downloads.delete(passing[0][0]);
  return key;
}

/** An absolute address, since the file is opened in a separate window. */
export const toDownloadAddress = (request: Request, key: string) =>
  `${request.protocol}://${request.get('host')}/ta/exports/${key}`;
