import { memo, useDeferredValue, useEffect, useRef, useState } from 'react';
import { sectionProps } from '../../../../components/table/longTable/cellProps';
import type { RowSection } from '../../../../components/table/longTable/useRowSections';
import type { GridPlan } from '../useGridPlan';
import type { RowInSight } from './listRowsInSight';
import { MainRow } from './MainRow';

interface GridSectionProps {
  section: RowSection<RowInSight>;
  getKey: (entry: RowInSight) => string;
  plan: GridPlan;
  /** The names of all columns. When these change, all rows render at once, to measure the new columns. */
  columnNames: string;
}

/** A `tbody` with a part of the rows. While it isn't visible, it renders changed columns a bit later. */
export const GridSection = memo(function GridSection({
  section,
  getKey,
  plan,
  columnNames,
}: GridSectionProps) {
  const body = useRef<HTMLTableSectionElement>(null);
  const isSkipped = useIsSkipped(body);
  const laterPlan = useDeferredValue(plan);
  const isMeasured = useDeferredValue(columnNames) !== columnNames;
  const isSameContent = laterPlan.convert === plan.convert;
  const shownPlan = isSkipped && isSameContent && !isMeasured ? laterPlan : plan;
  return (
    <tbody
      ref={body}
      className="c-scrollable-grid-data-table__table-body"
      {...sectionProps(section)}
    >
      {section.rows.map((entry) => (
        <MainRow
          key={getKey(entry)}
          plan={shownPlan}
          data={entry.row}
          groupIds={entry.groupIds}
          isLastRow={entry.isLast}
        />
      ))}
    </tbody>
  );
});

/** Whether the browser skips rendering the element, as it is far from the visible area. */
function useIsSkipped(ref: { current: HTMLElement | null }) {
  const [isSkipped, setIsSkipped] = useState(false);
  useEffect(() => {
    const element = ref.current;
    const follow = (event: Event) => {
      // Ignores events of the elements inside, which bubble up to here.
      if (event.target === element) setIsSkipped(Object(event).skipped === true);
    };
    element?.addEventListener('contentvisibilityautostatechange', follow);
    return () => element?.removeEventListener('contentvisibilityautostatechange', follow);
  }, [ref]);
  return isSkipped;
}
