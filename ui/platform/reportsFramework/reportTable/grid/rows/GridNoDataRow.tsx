/*
 * Renders a table row whose single message cell spans the given number of columns.
 */
import { localize } from '@tovu/i18n';
import { NoData } from '../../../../components/display/NoData';
import { GridCell } from '../GridCell';
import '../texts';

interface GridNoDataRowProps {
  columnsNumber: number;
  /**
   * Adds an empty cell after the message, on top of the columns that columnsNumber spans.
   */
  hasFixedRightColumn: boolean;
}

/** In the classic look, the message that there are no rows. */
export const GridNoDataRow = ({ columnsNumber, hasFixedRightColumn }: GridNoDataRowProps) => (
  <tr className="c-grid-row">
    <GridCell variant="no-data" colSpan={columnsNumber}>
      <div className="c-no-data-row__message-container">
        <NoData message={localize('core.noDataToDisplay')} hasNoBorder />
      </div>
    </GridCell>
    {hasFixedRightColumn && <GridCell variant="no-data" isFixedRight />}
  </tr>
);
