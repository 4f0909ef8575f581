/*
 * Supplies a `cellRender` to spread into a column: it reads the row's field under the column's own
 * name and renders it through `HtmlContent`.
 */
import { HtmlContent } from '../../../components/display/HtmlContent';
import type { TableColumn } from '../../../components/table/TableColumn';
import { readField } from '../../../components/table/TableColumn';

/** For columns in which the service sends markup. */
export const markupCell: Pick<TableColumn, 'cellRender'> = {
  cellRender: ({ data, column }) => (
    <HtmlContent content={readField(data, column.name) as string | undefined} />
  ),
};
