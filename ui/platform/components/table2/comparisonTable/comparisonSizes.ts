import { MOBILE_BREAKPOINT } from '../../../core/UiConstants';

/** In px. On phones, narrower tables show only one of the compared items at a time. */
const NARROW_WIDTH = 426;
const COLUMN_WIDTH = { least: 100, most: 250 };

export const isMobileWidth = (width?: number) =>
  Boolean(width) && Number(width) < MOBILE_BREAKPOINT;

export const clamp = (value: number, min: number, max: number) =>
  Math.min(Math.max(value, min), max);

/** How many of the compared items a phone shows at once. */
export const visibleItemsPerPage = (width: number, itemCount: number) =>
  itemCount === 1 || width < NARROW_WIDTH ? 1 : 2;

/** The width of an item's column on phones, in px. The table has a border of 1 px on both sides. */
export const mobileColumnWidth = (width: number, itemCount: number) =>
  (width - 2) / visibleItemsPerPage(width, itemCount);

export const desktopColumnWidth = (wanted: number = COLUMN_WIDTH.most) =>
  clamp(wanted, COLUMN_WIDTH.least, COLUMN_WIDTH.most);
