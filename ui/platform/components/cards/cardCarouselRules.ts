/** All in px; a slot is a card with its margins. */
export const CAROUSEL_SIZES = {
  MIN_CARD_WIDTH: 250,
  MAX_CARD_WIDTH: 560,
  SIDE_MARGIN: 8,
  CARD_SLOT: 266,
} as const;

const MOST_PER_PAGE = 3;
/** How far the outer cards may stick out when all have their fixed width. */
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

/** Whether there is nothing to page through, as far as is known before the first measuring. */
export const fitsIntoList = (width: number | undefined, cardCount: number) =>
  cardCount <= MOST_PER_PAGE && (width === undefined || getWidthOf(cardCount) <= width);

interface Paging {
  /** From 1. */
  page: number;
  pageCount: number;
  perPage: number;
  cardCount: number;
}

/** The last page is full, too: it begins with cards of the one before it. */
export const getFirstCard = ({ page, pageCount, perPage, cardCount }: Paging) =>
  page === pageCount ? Math.max(cardCount - perPage, 0) : (page - 1) * perPage;

export function isOnPage(index: number, paging: Paging) {
  const first = getFirstCard(paging);
  return index >= first && index < first + paging.perPage;
}

/** What somebody turned to, when so many cards had room. */
export interface ChosenPage {
  page: number;
  perPage: number;
  /** The first card that was shown. */
  card: number;
}

/** The page that shows the same card, however many have room by now. */
export const findPage = ({ page, perPage, card }: ChosenPage, perPageNow: number) =>
  perPage === perPageNow ? page : Math.floor(card / perPageNow) + 1;
