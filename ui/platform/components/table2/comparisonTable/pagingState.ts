export interface Paging {
  /** The index of the first visible item in a table that compares items, such as insurance plans. */
  page: number;
  /** How many of the compared items, such as insurance plans, are visible at once. Each is a "page". */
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
