import { localize } from '@tovu/i18n';
import { type ReactNode, useMemo } from 'react';
import { wrapper } from '../../core/react/wrapper';
import { HighlightedText } from '../display/HighlightedText';
import { Table } from './Table';
import { readField, type TableColumn } from './TableColumn';
import '../wrappers/texts';

interface HighlightingProps {
  columns: readonly TableColumn[];
  /** What was searched for. */
  highlightQuery?: string;
  /** The names of the columns in which that is marked. */
  highlightColumns?: readonly string[];
}

/** Marks what was searched for in some columns of a table, and says so when nothing was found. */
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
