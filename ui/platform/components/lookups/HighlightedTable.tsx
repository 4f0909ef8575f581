import { Table, type TableProps } from '../table/Table';
import { withSearchHighlighting } from '../table/withSearchHighlighting';

/** A table that marks what was searched for, and whose owner may say what stands in an empty one. */
export const HighlightedTable = withSearchHighlighting()(
  ({ emptyMessage, ...props }: TableProps & { emptyMessage?: string }) => (
    <Table {...props} noDataMessage={emptyMessage ?? props.noDataMessage} />
  ),
);
