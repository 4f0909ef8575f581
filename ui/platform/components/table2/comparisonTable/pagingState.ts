export interface Paging {
  /** The index of the first visible item among the compared ones. */
  page: number;
  /** How many of the compared items are visible at once, out of `totalPages`. */
  totalVisiblePages: number;
  totalPages: number;
  onChangePage: (page: number) => void;
}

export function pagingState({ page, totalVisiblePages, totalPages, onChangePage }: Paging) {
  const canStartAt = (start: number) => start >= 0 && start + totalVisiblePages <= totalPages;
  const goTo = (start: number) => () => {
    if (canStartAt(start)) onChangePage(start);
  };
  return {
    activePages: Array.from({ length: totalVisiblePages }, (_, index) => page + index),
    hasPrevious: canStartAt(page - 1),
    hasNext: canStartAt(page + 1),
    handlePrevPage: goTo(page - 1),
    handleNextPage: goTo(page + 1),
  };
}
