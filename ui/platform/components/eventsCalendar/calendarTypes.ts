import type { ComponentType } from 'react';
import type { CalendarDay } from '../../core/dates/calendarGrids';
import type { WeekdayId } from '../../core/dates/weekdays';

/** An event that lasts whole days. Dates are texts such as "2027-01-14"; `date_to` is the last day. */
export interface CalendarEvent {
  type: string;
  date_from: string;
  date_to: string;
  /** Any further data, which the calendar only passes on to the event's titles and to callbacks. */
  data?: object;
}

export type IndexedEvent = CalendarEvent & { _c: { eventId: string } };

export interface EventsIndex {
  eventsById: Record<string, IndexedEvent>;
  /** The ids of each day's events, in order. Days without events are missing. */
  eventsByDate: Record<string, string[]>;
}

export interface TotalsRecord {
  amount: number;
  eventStyle?: string;
  data?: object;
}

export interface WeekTotalsEntry {
  /** The type of the counted calendar events, or "type|attribute" if the type has several totals. */
  eventType: string;
  totalsData: TotalsRecord;
}

type EventTitle = ComponentType<{ event: IndexedEvent; rowNumber: number }>;

export interface EventTypeConfig {
  label: string;
  /** The first title in each text row of an event's bar. `eventSecondTitle` stands beside it. */
  eventTitle: EventTitle;
  eventSecondTitle: EventTitle;
  eventStyle?: string | ((request: { event: IndexedEvent }) => string | undefined);
  totalsConfig?: {
    totalsBuilder?: (request: {
      prevTotalValue?: TotalsRecord;
      event: IndexedEvent;
    }) => TotalsRecord;
    totalsBySecondaryAttributeProvider?: (event: IndexedEvent) => string | false | null | undefined;
    totalsComparator?: (a: WeekTotalsEntry, b: WeekTotalsEntry) => number;
    totalsFormatter?: (totals: TotalsRecord) => { amount: number | string; label: string };
  };
}

export type EventTypesConfig = Partial<Record<string, EventTypeConfig>>;

export interface Holiday {
  name: string;
  description?: string;
}

export interface DayParams {
  isWeekEnd: boolean;
  holidays?: readonly Holiday[];
}

export type CalendarWeekDay = CalendarDay<DayParams>;
export type CalendarWeek = CalendarWeekDay[];

export interface DaySlots {
  /** The ids of all events on the day. */
  events: string[];
  /** Which event stands in each row of the week. */
  slots: (string | undefined)[];
  visibleAmount: number;
}
export type SlotsByDate = Record<string, DaySlots>;

/** The data that callbacks receive about the clicked day. */
export interface EventsContext {
  date: string;
  events: IndexedEvent[];
  selectedEvent?: IndexedEvent;
  relatedElement: Element;
  isMonthlyViewSmall: boolean;
}

export interface WeekRange {
  fromDate: string;
  toDate: string;
}

type ShowEvents = (request: { context: EventsContext }) => void;

/** Callbacks of the calendar's controls. Without its callback, a control does nothing or is missing. */
export interface CalendarCallbacks {
  onShowEvent?: ShowEvents;
  onShowAllDayEvents?: ShowEvents;
  onShowAllWeekEvents?: (week: WeekRange) => void;
  onShowWeek?: (week: WeekRange) => void;
  /** If the result has an `onClick`, the day's number becomes a button. */
  onCustomizeDayTitle?: (day: {
    date: string;
  }) => { title?: string; onClick?: () => void } | null | undefined;
}

export interface GridRequest {
  date?: string;
  todaysDate?: string;
  firstWeekDayNumber?: number;
  weekends?: readonly WeekdayId[] | null;
  holidays?: Record<string, readonly Holiday[]> | null;
}
