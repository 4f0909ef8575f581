/*
 * Two fields that draw their value as a table. The rows come from the input, the columns and the
 * row key from the settings, and neither field passes `onChange` on, so data flows only towards
 * the table.
 */
import { SimpleTable } from '../../../components/table/SimpleTable';
import { Table } from '../../../components/table/Table';
import type { TableColumn } from '../../../components/table/TableColumn';
import { buildFieldComponent } from '../../frame/buildFieldComponent';

interface Settings {
  columns?: readonly TableColumn[];
  /**
   * The property that identifies a row, `id` if not set.
   */
  rowKey?: string;
}
type Rows = readonly object[] | null;

/** For fields that only show a table: they have no label, tooltip or colour bar, and can't be edited. */
const DISPLAY = { isCustomReadOnlyView: true, additions: [] } as const;
/**
 * One shared array, so that the default is the same object on each render and doesn't look like a
 * change of columns.
 */
const NO_COLUMNS: readonly TableColumn[] = [];

export const RenderSimpleTableComp = buildFieldComponent<Rows, Settings>({
  ...DISPLAY,
  name: 'RenderSimpleTableComp',
  Component: ({ input, settings: { columns = NO_COLUMNS, rowKey = 'id' } }) => (
    <SimpleTable data={input.value} columns={columns} rowKey={rowKey} />
  ),
});

/**
 * Takes the same rows and settings as the simple table, but draws them with `Table`, without a
 * fixed header.
 */
export const RenderTableComp = buildFieldComponent<Rows, Settings>({
  ...DISPLAY,
  name: 'RenderTableComp',
  Component: ({ input, settings: { columns = NO_COLUMNS, rowKey = 'id' } }) => (
    <Table
      data={input.value}
      columns={columns}
      rowKey={rowKey}
      isHeaderFixed={false}
      tableClasses="div-table-no-padding"
    />
  ),
});
