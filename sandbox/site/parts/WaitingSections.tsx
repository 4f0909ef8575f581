import type { CSSProperties } from 'react';
import { Bar } from './Waiting';
import './WaitingSections.css';

interface WaitingSectionsProps {
  /** The approximate number of fields in each section. */
  counts?: readonly number[];
  /** How many fields stand side by side in a wide window. */
  columns?: number;
}

/** The placeholder of a record with several sections, for use within `Waiting`. */
export const WaitingSections = ({ counts = [4, 6, 3, 6], columns = 2 }: WaitingSectionsProps) => (
  <div className="site-waiting-sections" style={{ '--columns': columns } as CSSProperties}>
    <div className="site-waiting-sections__menu">
      {counts.map((_, index) => (
        <Bar key={index} width={pickWidth(index)} />
      ))}
    </div>
    <div className="site-waiting-sections__cards">
      {counts.map((count, section) => (
        <div key={section} className="site-card">
          <Bar kind="heading" width={112} />
          {Array.from({ length: count }, (_, index) => (
            <div key={index} className="site-waiting-field">
              <Bar width={pickWidth(index)} />
              <span />
            </div>
          ))}
        </div>
      ))}
    </div>
  </div>
);

/** While a record loads, bars stand in place of the labels. They have different widths, as words do. */
const pickWidth = (index: number) => [64, 88, 48][index % 3];
