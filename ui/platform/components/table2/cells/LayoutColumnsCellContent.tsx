/*
 * Shows an optional title above a list of labels and values, stacked in a single layout column.
 * Without items, the list is just empty.
 */
import type { ReactNode } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import { LayoutColumns } from '../../layout/LayoutColumns';
import './cells.css';

export interface LabelledValue {
  label?: ReactNode;
  value?: ReactNode;
  modifications?: { isBoldValue?: boolean };
}

interface LayoutColumnsCellContentProps {
  title?: ReactNode;
  /**
   * Items are keyed by their position, so after a reordering, any state inside a value's component
   * stays with the place and doesn't move with the item.
   */
  items?: readonly LabelledValue[];
}

/** Several values in one cell, each with its label. */
export const LayoutColumnsCellContent = ({ title, items = [] }: LayoutColumnsCellContentProps) => (
  <div className="c-layout-columns-table">
    {title && <div className="c-layout-columns-table__title">{title}</div>}
    <LayoutColumns layout={1} noPadding isNoIndents>
      {items.map(({ label, value, modifications }, index) => (
        <div key={index} className="text-list-item--line">
          <span className="label">{label}</span>
          <span className={classNames('data', modifications?.isBoldValue && 'm-bold')}>
            {value}
          </span>
        </div>
      ))}
    </LayoutColumns>
  </div>
);
