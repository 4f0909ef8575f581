import type { TableExportType } from '../../contract/TableApi';
import { ExplorePrintService } from '../../files/ExplorePrintService';
import { exportTableAsHtml, exportTableAsPng } from '../../files/exploreExportUtils';
import { followExport } from '../../files/followExport';
import { writeTable } from '../../files/writeTable';
import type { DrawnTable } from '../../table/DrawnTable';
import { listPrintedTable } from './listPrintedTable';
import { listWrittenTable } from './listWrittenTable';

interface TableExport {
  type: TableExportType;
  /** The name of the exported file, without its extension. */
  name: string;
  /** The element that contains the rendered table. An image shows only the table's visible part. */
  element?: HTMLElement | null;
}

/** Saves the table as a file, or shows the reason if this fails. */
export const exportTable = (table: DrawnTable, request: TableExport) =>
  followExport(saveTable(table, request));

async function saveTable(table: DrawnTable, { type, name, element }: TableExport) {
  const drawing = table.getDrawing();
  if (!drawing) return;
  if (type === 'HTML') await exportTableAsHtml(listPrintedTable(drawing), name);
  else if (type !== 'IMAGE') await writeTable(type, await listWrittenTable(drawing, name));
  else {
    const box = element?.querySelector<HTMLElement>('.c-pivot-grid');
    const shown = box?.querySelector('table');
    if (box && shown) await exportTableAsPng(box, shown, name);
  }
}

export async function printTable(table: DrawnTable, title: string) {
  const drawing = table.getDrawing();
  if (drawing) {
    await followExport(ExplorePrintService.printTable(listPrintedTable(drawing), title));
  }
}

/** Prints the pivot explorer's table and all its charts, beginning with the table. */
export function printExplorer(table: DrawnTable, page: Element, reportTitle?: string) {
  const drawing = table.getDrawing();
  const whole = drawing && listPrintedTable(drawing);
  return followExport(ExplorePrintService.printALl(page, reportTitle, whole));
}
