/*
 * Shows the second pager with and without a total, and in its optional layouts. `Paged` holds the
 * page in state, so the controls work as they would in a real table.
 */
import { useState } from 'react';
import { Pagination2, type Pagination2Props } from './Pagination2';

function Paged(props: Partial<Pagination2Props>) {
  const [page, setPage] = useState({ pageNumber: 3, rowsOnPage: 20 });
  return <Pagination2 {...props} {...page} onChange={setPage} />;
}

export const WithTotal = () => <Paged totalRows={1234} />;
export const Empty = () => <Pagination2 pageNumber={1} rowsOnPage={20} totalRows={0} />;
export const Disabled = () => <Paged totalRows={1234} isDisabled />;
export const RightAligned = () => <Paged totalRows={1234} isRightAligned />;
export const WithoutTotal = () => <Paged rowsOnCurrentPageCount={20} />;
export const Collapsed = () => <Paged totalRows={1234} isCollapsedViewFixed />;

/**
 * The fixed width of the box lets the pager be seen in little room, whatever the size of the
 * window.
 */
export const InNarrowPlaces = () => (
  <div style={{ width: 280 }}>
    <Paged totalRows={1234} isHideTotalRowsLabel />
  </div>
);
