/*
 * Shows the pager in typical states for viewing by hand. The examples built on `Paged` keep the
 * page in state and feed each change back, as a real owner would; the others pass fixed props.
 */
import { type ComponentProps, useState } from 'react';
import type { PAGINATION_SIZE } from '../LibraryConstants';
import { Pagination } from './Pagination';

function Paged(props: Partial<ComponentProps<typeof Pagination>>) {
  const [page, setPage] = useState({ pageNumber: 3, rowsOnPage: 20 });
  // The state is spread after the given props, so the page chosen last wins over them.
  return <Pagination {...props} {...page} onChange={setPage} />;
}

export const WithTotal = () => <Paged totalRows={1234} />;
export const WithoutTotal = () => <Paged rowsOnCurrentPageCount={20} />;
export const LastPage = () => <Pagination pageNumber={5} rowsOnPage={20} totalRows={95} />;
export const Empty = () => <Pagination pageNumber={1} rowsOnPage={20} totalRows={0} />;
export const Disabled = () => <Paged totalRows={1234} isDisabled />;

const SIZES: (keyof typeof PAGINATION_SIZE)[] = ['XSMALL', 'SMALL', 'MEDIUM', 'LARGE'];

/**
 * Shows each size with a small and a large total, because some sizes change their look once there
 * are many rows.
 */
export const FixedSizes = () => (
  <div style={{ display: 'grid', gap: 16, justifyItems: 'start' }}>
    {SIZES.flatMap((size) => [
      <Paged key={size} size={size} totalRows={240} isSupportsBreakPoints={false} />,
      <Paged key={`${size}+`} size={size} totalRows={123_456} isSupportsBreakPoints={false} />,
    ])}
  </div>
);

export const InNarrowPlaces = () => (
  <div style={{ width: 300 }}>
    <Paged totalRows={1234} />
  </div>
);
