import { localize } from '@tovu/i18n';
import { type ReactNode, useMemo } from 'react';
import { wrapper } from '../../core/react/wrapper';
import { HighlightedText } from '../display/HighlightedText';
import { Table } from './Table';
import { readField, type TableColumn } from './TableColumn';
import '../wrappers/texts';

interface HighlightingProps {
  columns: readonly TableColumn[];
  /** The search text that is highlighted in the table. */
  highlightQuery?: string;
  /** The names of the columns in which the search text is highlighted. */
  highlightColumns?: readonly string[];
}

/** Highlights the search text in some columns of a table, and shows a message if nothing was found. */
export const withSearchHighlighting = () =>
  wrapper(
    'withSearchHighlighting',
    ({ columns, highlightQuery = '', highlightColumns }: HighlightingProps) => ({
      columns: useMemo(
        () =>
          columns.map((column) =>
            highlightColumns?.includes(column.name) ? highlight(column, highlightQuery) : column,
          ),
        [columns, highlightQuery, highlightColumns],
      ),
      noDataMessage: localize(
        highlightQuery ? 'core.searchNoResultsParams' : 'core.noDataToDisplay',
      ),
    }),
  );

function highlight(column: TableColumn, highlightQuery: string): TableColumn {
  const mark = (text: unknown) => (
    <HighlightedText text={String(text ?? '')} highlight={highlightQuery} />
  );
  const cellRender: TableColumn['cellRender'] = ({ data }): ReactNode => {
    if (!column.cellRender) return mark(readField(data, column.name));
    const content = column.cellRender({ data, column, highlightQuery });
    return typeof content === 'string' ? mark(content) : content;
  };
  return { ...column, cellRender };
}

export const TableWithSearchHighlighting = withSearchHighlighting()(Table);
