/** Sizes in px. `CARD_SLOT` is the width of a card including its margins. */
export const CAROUSEL_SIZES = {
  MIN_CARD_WIDTH: 250,
  MAX_CARD_WIDTH: 560,
  SIDE_MARGIN: 8,
  CARD_SLOT: 266,
} as const;

const MOST_PER_PAGE = 3;
/** How far cards of a fixed width may extend beyond the carousel, in px. */
const OFFSET = 24;

/** The width that cards need beside one another, without the outer margins. */
const getWidthOf = (count: number) =>
  count * CAROUSEL_SIZES.CARD_SLOT - 2 * CAROUSEL_SIZES.SIDE_MARGIN;

export function countCardsPerPage(width: number | undefined, hasOffset: boolean) {
  if (width === undefined) return MOST_PER_PAGE;
  const room = width + (hasOffset ? OFFSET : 0);
  if (room >= getWidthOf(3)) return 3;
  return room >= getWidthOf(2) ? 2 : 1;
}

/** Whether all cards fit into one row. Before the first measurement, only their number counts. */
export const fitsIntoList = (width: number | undefined, cardCount: number) =>
  cardCount <= MOST_PER_PAGE && (width === undefined || getWidthOf(cardCount) <= width);

interface Paging {
  /** The number of the carousel's page. Starts at 1. */
  page: number;
  pageCount: number;
  perPage: number;
  cardCount: number;
}

/** The index of a page's first card. The last page is filled up with cards of the previous one. */
export const getFirstCard = ({ page, pageCount, perPage, cardCount }: Paging) =>
  page === pageCount ? Math.max(cardCount - perPage, 0) : (page - 1) * perPage;

export function isOnPage(index: number, paging: Paging) {
  const first = getFirstCard(paging);
  return index >= first && index < first + paging.perPage;
}

/** The carousel's page that the user has chosen, and how many cards fitted on a page at that time. */
export interface ChosenPage {
  page: number;
  perPage: number;
  /** The index of the first visible card on the carousel's page. */
  card: number;
}

/** The page that now contains the chosen page's first card, however many cards fit on a page. */
export const findPage = ({ page, perPage, card }: ChosenPage, perPageNow: number) =>
  perPage === perPageNow ? page : Math.floor(card / perPageNow) + 1;
