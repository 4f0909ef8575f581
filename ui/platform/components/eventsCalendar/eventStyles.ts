/*
 * Maps the style names of calendar events to CSS classes, in one table for event bars and one for
 * week totals. Both tables and the list of event types are generated from `TIME_OFF_COLORS`, so
 * they cover the same time-off names. The two functions look a name up and throw if it is unknown,
 * while a missing style gives no class.
 */
import type { EventTypeConfig, IndexedEvent } from './calendarTypes';

const TIME_OFF_COLORS = Array.from({ length: 21 }, (_, i) => i);

/** The event types that have a style. The name of the type is also the name of the style. */
export const CALENDAR_EVENT_TYPES = Object.fromEntries(
  [
    'ANNIVERSARY',
    'BIRTHDAY',
    ...TIME_OFF_COLORS.flatMap((color) => [`TIME_OFF_${color}`, `TIME_OFF_${color}_PENDING`]),
  ].map((type) => [type, type]),
);

export const EVENT_STYLE_CLASSES: Record<string, string> = {
  ANNIVERSARY: 'm-anniversary',
  BIRTHDAY: 'm-birthday',
  ...Object.fromEntries(
    TIME_OFF_COLORS.flatMap((color) => [
      [`TIME_OFF_${color}`, `m-time-off-color-${color}`],
      [`TIME_OFF_${color}_PENDING`, `m-time-off-color-pending-${color} m-left-border`],
    ]),
  ),
};

/**
 * Has no ANNIVERSARY or BIRTHDAY entries, so totals with either style make
 * `getTotalsStyleClassName` throw.
 */
export const TOTALS_STYLE_CLASSES: Record<string, string> = Object.fromEntries(
  TIME_OFF_COLORS.flatMap((color) => [
    [`TIME_OFF_${color}`, `m-color-${color}`],
    [`TIME_OFF_${color}_PENDING`, `m-color-pending-${color}`],
  ]),
);

interface StyledEvent {
  eventStyle?: EventTypeConfig['eventStyle'];
  event: IndexedEvent;
}

export function getEventStyleClassName({ eventStyle, event }: StyledEvent) {
  const style = typeof eventStyle === 'function' ? eventStyle({ event }) : eventStyle;
  if (!style) return undefined;
  // `Object.hasOwn` keeps inherited names such as "toString" from passing as styles.
  if (Object.hasOwn(EVENT_STYLE_CLASSES, style)) return EVENT_STYLE_CLASSES[style];
  throw new Error(`Unsupported calendar event style: ${style}`);
}

export function getTotalsStyleClassName({ eventStyle }: { eventStyle?: string }) {
  if (!eventStyle) return undefined;
  if (Object.hasOwn(TOTALS_STYLE_CLASSES, eventStyle)) return TOTALS_STYLE_CLASSES[eventStyle];
  throw new Error(`Unsupported calendar totals event style: ${eventStyle}`);
}
