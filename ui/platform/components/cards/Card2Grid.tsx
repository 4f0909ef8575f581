import type { ReactNode } from 'react';
import { getKey, listChildren } from '../../core/react/listChildren';
import './Card2Grid.css';

/** Sets cards in equal columns, as many as fit. */
export const Card2Grid = ({ children }: { children?: ReactNode }) => (
  <div className="c-card-grid">
    <ul className="c-card-grid__list">
      {listChildren(children).map((card, index) => (
        <li key={getKey(card, index)} className="c-card-grid__cell">
          {card}
        </li>
      ))}
      {/* Adds empty cells, with which older style sheets fill the last row. */}
      {[1, 2, 3].map((cell) => (
        <li key={cell} className="c-card-grid__cell m-fake" aria-hidden />
      ))}
    </ul>
  </div>
);
