import { classNames } from '../../../ui/platform/core/dom/domUtils';
import { Bar } from './Waiting';
import './WaitingTable.css';

interface WaitingTableProps {
  /** The relative widths of the columns. */
  columns?: readonly number[];
  rows?: number;
  /** Whether the table has a pager, and ends at the lower edge of the window. */
  isReport?: boolean;
}

/** The placeholder of a table whose columns aren't known yet, for use within `Waiting`. */
export const WaitingTable = ({
  columns = [3, 2, 2, 2, 1],
  rows = 15,
  isReport = false,
}: WaitingTableProps) => (
  <div
    ref={isReport ? measureTop : undefined}
    className={classNames('site-waiting-table', isReport && 'm-report')}
    style={{ gridTemplateColumns: columns.map((width) => `${width}fr`).join(' ') }}
  >
    {Array.from({ length: rows + 1 }, (_, row) => (
      <div key={row}>
        {columns.map((_width, column) => (
          <Bar key={column} width={row ? '72%' : '40%'} />
        ))}
      </div>
    ))}
  </div>
);

const measureTop = (table: HTMLElement | null) =>
  table?.style.setProperty('--top', `${table.getBoundingClientRect().top}px`);
