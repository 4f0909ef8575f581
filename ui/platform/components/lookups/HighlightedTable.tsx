import { Table, type TableProps } from '../table/Table';
import { withSearchHighlighting } from '../table/withSearchHighlighting';

/** A table that highlights the searched text. `emptyMessage` is shown if there are no rows. */
export const HighlightedTable = withSearchHighlighting()(
  ({ emptyMessage, ...props }: TableProps & { emptyMessage?: string }) => (
    <Table {...props} noDataMessage={emptyMessage ?? props.noDataMessage} />
  ),
);
