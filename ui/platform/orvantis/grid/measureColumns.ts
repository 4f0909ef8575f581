/*
 * Finds the preferred widths of a pivot table's columns by rendering a few candidate texts in the
 * table itself and reading their sizes. `measureColumns` gathers groups of samples for row
 * headers, values and column headers, and joins them in one array. `measureSamples` returns one
 * width for each group in the same order, so the widths are read back by their offset in that
 * array. Candidates are picked by value or number of characters, which is cheap, and the browser
 * measures just those few.
 */
import type { DrawnMetric, TableDrawing } from '../table/DrawnTable';
import type { GridColumns } from './gridColumns';
import { listGrandTotals, listHeadColumns } from './gridLines';
import { getHeadText, writeMemberTotal, writeTotal } from './headTexts';

/** The preferred widths of the pivot table's columns, in px. */
export interface ColumnWidths {
  /**
   * From left to right. The classic layout with row fields can have several, other layouts have a
   * single one.
   */
  heads: number[];
  /** All columns of a metric have the same width. */
  values: Map<DrawnMetric | undefined, number>;
}

/** An invisible cell that measures the width of a text. */
interface Sample {
  tag: 'th' | 'td';
  text: string;
  className?: string;
  /**
   * Steps of indentation, passed to CSS as `--depth`. With 0 or nothing, the variable isn't set.
   */
  depth?: number;
}

/** The maximum width of row headers, in px. Longer names wrap. */
const WIDEST_HEAD = 320;
/**
 * In px. Limits what a column header can ask for, while wider values still get their full width.
 */
const WIDEST_COLUMN_HEAD = 136;
const LEAST_VALUE = 80;
/** The number of longest texts that are measured, as characters have different widths. */
const MEASURED_TEXTS = 3;
/**
 * Limits the distinct members that are read per level. A tenth of it, 500, limits how many numbers
 * are turned into strings for each pair of levels.
 */
const MOST_MEMBERS = 5000;

/** Measures the longest texts, also those in collapsed groups. So no width changes when a group expands. */
export function measureColumns(
  table: HTMLTableElement,
  drawing: TableDrawing,
  { columns, heads }: GridColumns,
  rowLevels: Iterable<number>,
): ColumnWidths {
  const metrics = [...new Set(columns.map(({ metric }) => metric))];
  const columnLevels = listLowestFirst(columns.map(({ place }) => place.level));
  const rowHeads = listRowHeads(drawing);
  // A column without a metric of its own can show numbers of all metrics, so it is measured with
  // the values of each.
  const values = metrics.map((metric) =>
    (metric ? [metric] : drawing.metrics).flatMap((one) =>
      listLongValues(drawing, one, listLowestFirst(rowLevels), columnLevels),
    ),
  );
  const columnHeads = metrics.map((metric) => {
    // Headers that span several columns are left out, as their text doesn't have to fit into a
    // single one.
    const own = heads.filter(
      ({ column, colSpan }) => colSpan === 1 && columns[column]?.metric === metric,
    );
    const texts = own.map((head) => getHeadText(drawing, 'columns', head));
    return pickLongest(texts, 2 * MEASURED_TEXTS).map(
      (text): Sample => ({ tag: 'td', text, className: 'm-column-head' }),
    );
  });
  // The order must match the offsets below. With 2 groups of row headers and 3 metrics, widths 0
  // to 1 are row headers, 2 to 4 values, and 5 to 7 column headers.
  const widths = measureSamples(table, [...rowHeads, ...values, ...columnHeads]);
  return {
    heads: rowHeads.map((_, index) => Math.min(widths[index] ?? 0, WIDEST_HEAD)),
    values: new Map(
      metrics.map((metric, index) => {
        const value = widths[rowHeads.length + index] ?? 0;
        const head = widths[rowHeads.length + metrics.length + index] ?? 0;
        // A value of 95px under a header of 180px gives max(80, 95, min(180, 136)) = 136px. A
        // value of 150px would keep its 150px.
        return [metric, Math.max(LEAST_VALUE, value, Math.min(head, WIDEST_COLUMN_HEAD))];
      }),
    ),
  };
}

/** The longest possible texts in each column of row headers. */
function listRowHeads(drawing: TableDrawing): Sample[][] {
  const { metrics, grid, fields } = drawing;
  const toSample = (text: string, depth = 0): Sample => ({ tag: 'th', text, depth });
  const totals = listGrandTotals(drawing).map((line) =>
    toSample(getHeadText(drawing, 'rows', line)),
  );
  const captions = metrics.map(({ caption }) => caption);
  const names = fields.rows.map(
    ({ caption }): Sample => ({ tag: 'th', text: caption, className: 'm-field' }),
  );
  if (grid.type === 'classic' && fields.rows.length) {
    return listHeadColumns(drawing).map((head) => {
      if (head === 'metric') return captions.map((text) => toSample(text));
      const members = listLongMembers(drawing, head);
      // Levels start at 1 for the first field, so level 2 belongs to `names[1]`. Members above the
      // last level are measured with the longer text of their total.
      const hasTotals = head < fields.rows.length;
      return [
        ...names.slice(head - 1, head),
        ...members.map((text) => toSample(hasTotals ? writeMemberTotal(text) : text)),
      ];
    });
  }
  const hasMetrics = listHeadColumns(drawing).includes('metric');
  // A single column holds all row headers, so the indentation counts towards the width. If metrics
  // are among the headers, members are one step deeper: those of the first field get depth 1
  // instead of 0.
  const members = fields.rows.flatMap((_, index) =>
    listLongMembers(drawing, index + 1).map((text) => toSample(text, index + Number(hasMetrics))),
  );
  const lines = hasMetrics ? captions.map((text) => toSample(text, fields.rows.length)) : [];
  // Without fields and metrics, the plain total is still there to be measured.
  const only = fields.rows.length || hasMetrics ? [] : [toSample(writeTotal())];
  return [[...names, ...totals, ...members, ...lines, ...only]];
}

/**
 * Several groups can share a member, such as the same month in two years. Its text is looked up
 * just once, for the first of these groups.
 */
function listLongMembers({ table, getMemberText }: TableDrawing, level: number) {
  const { members = [], order = [] } = table.rows[level] ?? {};
  const seen = new Set<number>();
  const texts: string[] = [];
  for (const group of order) {
    const member = members[group]!;
    if (seen.has(member)) continue;
    seen.add(member);
    texts.push(getMemberText('rows', { level, group }));
    if (seen.size >= MOST_MEMBERS) break;
  }
  return pickLongest(texts);
}

/** The longest numbers of a metric: the largest, the smallest, and one with many decimals. */
function listLongValues(
  { table, getCell }: TableDrawing,
  metric: DrawnMetric,
  rowLevels: Iterable<number>,
  columnLevels: Iterable<number>,
) {
  const samples: Sample[] = [];
  for (const rowLevel of rowLevels) {
    for (const columnLevel of columnLevels) {
      const { firsts, seconds } = table.cube.getCells(rowLevel, columnLevel);
      const values = table.cube.getValues(metric, rowLevel, columnLevel);
      // The first three are indices of cells, the last one is a number of characters. `firsts`,
      // `seconds` and `values` share these indices.
      let [largest, smallest, longest, length] = [0, 0, 0, 0];
      for (let cell = 0; cell < values.length; cell++) {
        if (values[cell]! > values[largest]!) largest = cell;
        if (values[cell]! < values[smallest]!) smallest = cell;
        if (cell < MOST_MEMBERS / 10 && String(values[cell]).length > length) {
          [longest, length] = [cell, String(values[cell]).length];
        }
      }
      // For the values 5, -1200 and 0.125, the largest is at 0 and the smallest at 1. The longest
      // is also at 1, since the equally long 0.125 doesn't replace it. The set then leaves two
      // samples.
      for (const cell of values.length ? new Set([largest, smallest, longest]) : []) {
        const row = { level: rowLevel, group: firsts[cell]! };
        const { text } = getCell(metric, row, { level: columnLevel, group: seconds[cell]! });
        samples.push({ tag: 'td', text });
      }
    }
  }
  return samples;
}

/** Sums of lower levels come first, as those above are calculated from them. */
const listLowestFirst = (levels: Iterable<number>) => [...new Set(levels)].sort((a, b) => b - a);

/**
 * Copies the texts first, as `sort` would reorder the array of the caller.
 */
const pickLongest = (texts: readonly string[], count = MEASURED_TEXTS) =>
  [...texts].sort((a, b) => b.length - a.length).slice(0, count);

/** The width of the widest sample text in each group of samples. */
function measureSamples(table: HTMLTableElement, groups: readonly (readonly Sample[])[]) {
  const body = document.createElement('tbody');
  body.className = 'c-pivot-grid__samples';
  const cells = groups.map((samples) =>
    samples.map(({ tag, text, className = '', depth }) => {
      const row = document.createElement('tr');
      row.className = 'c-pivot-grid__row';
      const cell = document.createElement(tag);
      cell.className = className;
      cell.textContent = text;
      if (depth) cell.style.setProperty('--depth', String(depth));
      row.append(cell);
      body.append(row);
      return cell;
    }),
  );
  // All samples are added before the first width is read, so the browser doesn't have to lay out
  // the table again for each text. They are removed in the same call, before anything is painted.
  table.append(body);
  // The 0 covers groups without samples, for which `Math.max` would return -Infinity. Rounding up
  // keeps a text of 95.2px from wrapping at 95px.
  const widths = cells.map((own) =>
    Math.ceil(Math.max(0, ...own.map((cell) => cell.getBoundingClientRect().width))),
  );
  body.remove();
  return widths;
}
