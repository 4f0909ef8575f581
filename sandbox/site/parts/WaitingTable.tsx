import { classNames } from '../../../ui/platform/core/dom/domUtils';
import { Bar } from './Waiting';
import './WaitingTable.css';

interface WaitingTableProps {
  /** How wide they are, compared with one another. */
  columns?: readonly number[];
  rows?: number;
  /** It has a pager, and ends with the window. */
  isReport?: boolean;
}

/** The frame of a table of which nothing is known yet, within `Waiting`. */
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
