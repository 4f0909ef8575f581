import { Pill } from '../../selection/Pill';
import './cells.css';

export interface PillRecord {
  id: string | number;
  value: string;
}

/** Shows short texts in a cell. They can't be clicked, so that Tab doesn't stop at each. */
export const PillsCellContent = ({ pills = [] }: { pills?: readonly PillRecord[] }) => (
  <div className="c-pills-cell-content">
    {pills.map(({ id, value }) => (
      <Pill key={id} value={value} isPlainText />
    ))}
  </div>
);
