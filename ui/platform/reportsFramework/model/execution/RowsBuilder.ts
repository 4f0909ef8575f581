/*
 * Turns the rows and groups of a report's response into one flat list of table rows, in which
 * children point to their group through `parentRowKey`. While building, it notes cell types,
 * checkbox columns and whether rows can be selected, and `getMetadata` hands these out. The notes
 * and the key counter belong to the instance, so one builder has to serve a whole response, and
 * the metadata is complete only after its rows are built.
 */
import { isDefined, isObject } from '../../../runtime/objects/objectUtils';
import type {
  ReportCellValue,
  ReportServerGroup,
  ReportServerRow,
  ReportTotalsType,
  ReportTypedCell,
} from '../../../services/reports/reportExecutionRecords';
import type { ServerColumn } from '../../../services/reports/reportViewRecords';
import { repeatableColumnName } from '../columns/repeatableColumnsUtils';
import { getColumnLabel } from '../columns/reportColumnUtils';
import type {
  ReportColumn,
  ReportDataRow,
  ReportGroupInfo,
  ReportRowMetadata,
  RowSelectionSettings,
} from '../reportRecords';
import { buildGroupTotals } from './reportTotals';
import { CHECKBOX, getRowSelection } from './rowSelectionParams';

interface Source {
  /** The response's columns: one for each value of a row. */
  columns: readonly ServerColumn[];
  /** The columns of the report's state, with the user's labels. */
  allColumns: readonly ReportColumn[];
  rowSelectionSettings: RowSelectionSettings;
  extraTotalsTypes?: readonly ReportTotalsType[];
}

/** Converts the rows of one response for the table, and collects metadata about them. */
export class RowsBuilder {
  /**
   * Keys by position in `values`. The index is part of the key because columns that repeat share a
   * name, and their cells would otherwise overwrite each other in the row.
   */
  private readonly cellKeys: readonly string[];
  private readonly checkboxColumns = new Set<string>();
  private readonly cellTypes = new Set<string>();
  private hasRowSelectionColumn = false;
  private nextKey = 0;

  constructor(private readonly source: Source) {
    this.cellKeys = source.columns.map(({ name, index }) => repeatableColumnName(name, index));
  }

  /**
   * Returns copies of what has been noted so far; rows built later don't appear in them.
   */
  getMetadata(): ReportRowMetadata {
    return {
      checkboxColumnsNames: [...this.checkboxColumns],
      hasRowSelectionColumn: this.hasRowSelectionColumn,
      cellConvertersTypes: [...this.cellTypes],
    };
  }

  /** Returns the header row of each group, followed by the group's rows. */
  buildGroups(groups: readonly ReportServerGroup[], parentRowKey?: number): ReportDataRow[] {
    return groups.flatMap((group) => {
      // The head is built before its children because they need its key. A first group with two
      // rows gets key 0, and its rows get 1 and 2 with `parentRowKey` 0.
      const head = this.buildGroupRow(group, parentRowKey);
      // Subgroups take precedence: if `groups` is present, even as an empty list, the group's own
      // `rows` aren't read.
      const rows = group.groups
        ? this.buildGroups(group.groups, head.rowKey)
        : this.buildRows(group.rows ?? [], head.rowKey);
      // For nested groups, `rows` includes the subgroups' heads, which are already marked. One
      // selectable row therefore makes all groups above it selectable.
      const isSelectable = rows.some((row) => row.__rowSelectionParams?.isRowSelectionEnabled);
      const __rowSelectionParams = isSelectable ? { isRowSelectionEnabled: true } : null;
      return [{ ...head, __rowSelectionParams }, ...rows];
    });
  }

  buildRows(rows: readonly ReportServerRow[], parentRowKey?: number) {
    return rows.map((row) => this.buildRow(row, parentRowKey));
  }

  private buildRow(row: ReportServerRow, parentRowKey?: number): ReportDataRow {
    const { values, actions, style } = row;
    // Cells are matched to columns by position alone, so a surplus value would have no key. A
    // shorter row is accepted and just lacks the last cells.
    if (values.length > this.cellKeys.length) throw new Error('A row has more cells than columns.');
    // Actions can bring converters of their own, whose types must be noted along with those of the
    // cells.
    for (const { type } of actions?.flatMap(({ converters }) => converters ?? []) ?? []) {
      this.cellTypes.add(type);
    }
    const cells = values.map((value, place) => [this.cellKeys[place] ?? '', value] as const);
    // `noteTypedCells` has to run for every row, even if nothing can be selected, since it also
    // fills the metadata.
    const selection = getRowSelection(
      row,
      this.noteTypedCells(cells),
      this.source.rowSelectionSettings,
    );
    if (selection) this.hasRowSelectionColumn = true;
    // The cells are spread first so that a column named like a fixed field, such as `rowKey`,
    // can't replace it. Style, actions and selection are added only if the row has them.
    return {
      ...Object.fromEntries(cells),
      rowKey: this.takeKey(),
      rowDescription: row.row_desc,
      parentRowKey,
      ...(isDefined(style) && { __rowStyle: style }),
      ...(actions?.length && { rowActions: actions }),
      ...(selection && { __rowSelectionParams: selection }),
    };
  }

  /** Notes the types of a row's cells, and returns the checkboxes that select the row. */
  private noteTypedCells(cells: readonly (readonly [string, ReportCellValue])[]) {
    const boxes: ReportTypedCell[] = [];
    for (const [key, cell] of cells) {
      if (!isTypedCell(cell) || !cell.type) continue;
      this.cellTypes.add(cell.type);
      // From here on only checkboxes count; the types of other cells have been noted above.
      if (cell.type !== CHECKBOX) continue;
      this.checkboxColumns.add(key);
      boxes.push(cell);
    }
    return boxes;
  }

  /**
   * Grouping values are stored under their plain `column_name`, without an index. Their types are
   * noted here because group heads don't pass through `noteTypedCells`.
   */
  private buildGroupRow(group: ReportServerGroup, parentRowKey?: number): ReportDataRow {
    const { values } = group.header.group_by;
    for (const { value } of values) {
      if (isTypedCell(value) && value.type) this.cellTypes.add(value.type);
    }
    const totals = group.footer?.totals;
    return {
      ...Object.fromEntries(values.map(({ column_name, value }) => [column_name, value])),
      rowKey: this.takeKey(),
      parentRowKey,
      _groupInfo: this.getGroupInfo(group),
      ...(totals && { totals: buildGroupTotals(totals, this.source.extraTotalsTypes) }),
    };
  }

  private getGroupInfo({ level, collapsed, header }: ReportServerGroup): ReportGroupInfo {
    const { name, label, values } = header.group_by;
    const field_names = values.map(({ column_name }) => column_name);
    // Only the first grouping column is looked up, to supply a label if the group has none. The
    // report's state is used because it has the user's labels.
    const column = this.source.allColumns.find((known) => known.name === field_names[0]);
    return {
      level,
      name,
      label: label ?? getColumnLabel(column),
      isCollapsed: collapsed,
      field_names,
    };
  }

  /**
   * Keys start at 0, so 0 is a valid parent: test `parentRowKey` against undefined, not for
   * truthiness.
   */
  private takeKey() {
    const key = this.nextKey;
    this.nextKey += 1;
    return key;
  }
}

/**
 * Any object passes, with or without a `type`, which is why callers check `type` as well.
 */
const isTypedCell = (value: ReportCellValue): value is ReportTypedCell => isObject(value);
