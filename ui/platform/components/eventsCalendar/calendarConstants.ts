/*
 * Holds the names of the views and the sizes that decide how the calendar is laid out, and works
 * out from them which layout a width gets and how many event rows fit a week.
 */
import { localize } from '@tovu/i18n';
import { PAGE_LOCALE } from '../../core/i18n/localize';
import { RESIZE_DEBOUNCE } from '../../core/react/hooks/windowResizeHooks';
import './texts';

export const EVENTS_CALENDAR_VIEWS = {
  MONTHLY: 'MONTHLY',
  YEARLY: 'YEARLY',
  WEEKLY: 'WEEKLY',
} as const;
export type CalendarView = keyof typeof EVENTS_CALENDAR_VIEWS;

/** Sizes in px. The heights have to match the stylesheets. */
export const EVENTS_CALENDAR_CONSTANTS = {
  EVENTS_CALENDAR_VIEWS,
  CALENDAR_RESIZE_DEBOUNCE_MS: RESIZE_DEBOUNCE,
  SMALL_VIEW_MAX_WIDTH: 640,
  FULL_MONTH_MAX_WIDTH: 680,
  LIMITED_YEAR_MIN_WIDTH: 2040,
  /** The height of an event, by its number of text rows. */
  EVENT_ROW_HEIGHT: { 1: 26, 2: 46 },
  DAY_TITLE_ROW_HEIGHT: 26,
  EXTRA_EVENTS_ROW_HEIGHT: 26,
  WEEKLY_HEADER_HEIGHT: 43,
  WEEK_HEIGHT_TO_WIDTH: 0.125,
  // A getter, so the text is looked up when it is read and not while the module loads.
  get WEEK_TOTALS_TITLE() {
    return localize('core.week').toLocaleUpperCase(PAGE_LOCALE);
  },
};

/**
 * Has to match the keys of EVENT_ROW_HEIGHT.
 */
export type TextRows = 1 | 2;

const {
  SMALL_VIEW_MAX_WIDTH,
  FULL_MONTH_MAX_WIDTH,
  LIMITED_YEAR_MIN_WIDTH,
  EVENT_ROW_HEIGHT,
  DAY_TITLE_ROW_HEIGHT,
  EXTRA_EVENTS_ROW_HEIGHT,
  WEEKLY_HEADER_HEIGHT,
  WEEK_HEIGHT_TO_WIDTH,
} = EVENTS_CALENDAR_CONSTANTS;

export const getEventRowHeight = (amountOfRowsInEvent: TextRows = 1) =>
  EVENT_ROW_HEIGHT[amountOfRowsInEvent];

interface Width {
  width: number;
}

/**
 * The limit itself belongs to the larger layout: 639 is small, 640 is not.
 */
export const isSmallCalendarWidth = ({ width }: Width) => width < SMALL_VIEW_MAX_WIDTH;
export const isFullMonthCalendarWidth = ({ width }: Width) => width < FULL_MONTH_MAX_WIDTH;
/**
 * Here the limit is included, unlike in the two checks above.
 */
export const isLimitedYearCalendarWidth = ({ width }: Width) => width >= LIMITED_YEAR_MIN_WIDTH;

interface Room {
  view: string;
  width?: number;
  height?: number;
  amountOfRowsInEvent?: TextRows;
}

/** How many event rows fit a week between its day numbers and its row of further events. */
export function getMaxVisibleEventsPerDay({ view, width = 0, height, amountOfRowsInEvent }: Room) {
  const others = DAY_TITLE_ROW_HEIGHT + EXTRA_EVENTS_ROW_HEIGHT;
  // Counts whole rows and never goes below 0. A month 1280 wide has weeks of 160 pixels: (160 -
  // 52) / 26 gives 4 rows, or 2 at a row height of 46.
  const fit = (room: number) =>
    Math.max(Math.floor((room - others) / getEventRowHeight(amountOfRowsInEvent)), 0);
  if (view === EVENTS_CALENDAR_VIEWS.MONTHLY) return fit(width * WEEK_HEIGHT_TO_WIDTH);
  // A week without a known height falls through to 0 rows, so its events are all counted as
  // hidden.
  if (view === EVENTS_CALENDAR_VIEWS.WEEKLY && height) return fit(height - WEEKLY_HEADER_HEIGHT);
  return 0;
}
