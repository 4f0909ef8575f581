import type { ComponentType } from 'react';

interface Page {
  pageNumber: number;
  rowsOnPage: number;
}

export interface PagerProps extends Page {
  totalRows?: number;
  /** A button with the page's number, behind which all else waits. */
  isCollapsedViewFixed?: boolean;
  isRightAligned?: boolean;
  trackingId?: string;
  onChange?: (page: Page) => void;
}

/** What pages through the rows of a grid table. Until it is filled in, nothing stands below them. */
export const pagerSlot: { Pager?: ComponentType<PagerProps> } = {};
