import type { ReportSheet, SheetCell, SheetRow, SheetSettings } from './ReportSheet';

/** A row as pages have it: without what the head of its group says. */
export interface PageTable {
  /** The heads that stand above each row, by its place. */
  heads: Map<number, { level: number; text: string }[]>;
  rows: readonly SheetRow[];
}

/** The rows that stand together, before the next page has to begin. */
export function splitIntoPages(
  { rows }: Pick<ReportSheet, 'rows'>,
  { page_break_group }: Pick<SheetSettings, 'page_break_group'>,
): PageTable[] {
  const pages: { rows: SheetRow[]; heads: PageTable['heads'] }[] = [];
  let last: SheetRow | undefined;
  for (const row of rows) {
    const changed = row.groups.findIndex((text, level) => text !== last?.groups[level]);
    const isNewPage = changed >= 0 && changed < page_break_group;
    if (!last || isNewPage) pages.push({ rows: [], heads: new Map() });
    const page = pages.at(-1);
    if (changed >= 0) {
      const texts = row.groups.map((text, level) => ({ text, level })).slice(changed);
      page?.heads.set(page.rows.length, texts);
    }
    page?.rows.push(row);
    last = row;
  }
  return pages.length ? pages : [{ rows: [], heads: new Map() }];
}

/** Cut to the length that somebody has set. */
export const readCell = (
  { columns }: Pick<ReportSheet, 'columns'>,
  cells: readonly SheetCell[],
  index: number,
) => {
  const text = cells[index]?.text ?? '';
  const limit = Number(columns[index]?.format?.char_limit);
  return limit > 0 ? text.slice(0, limit) : text;
};

/** The places of the columns that pages show. */
export const listPageColumns = ({ columns }: Pick<ReportSheet, 'columns'>) =>
  columns.flatMap(({ isInHeads }, index) => (isInHeads ? [] : index));
