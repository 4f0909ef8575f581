import type { ReportSheet, SheetCell, SheetRow, SheetSettings } from './ReportSheet';

/** Rows between two page breaks of an exported report, with the headers of their groups. */
export interface PageTable {
  /** The headers of the groups that begin at each row, by the row's index. */
  heads: Map<number, { level: number; text: string }[]>;
  rows: readonly SheetRow[];
}

/** Splits an exported report's rows wherever a group has to begin on a new page. */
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

/** The text of a cell, cut to the length that the user has set for the column. */
export const readCell = (
  { columns }: Pick<ReportSheet, 'columns'>,
  cells: readonly SheetCell[],
  index: number,
) => {
  const text = cells[index]?.text ?? '';
  const limit = Number(columns[index]?.format?.char_limit);
  return limit > 0 ? text.slice(0, limit) : text;
};

/** The indexes of the columns in an exported table, without those that group headers show. */
export const listPageColumns = ({ columns }: Pick<ReportSheet, 'columns'>) =>
  columns.flatMap(({ isInHeads }, index) => (isInHeads ? [] : index));
