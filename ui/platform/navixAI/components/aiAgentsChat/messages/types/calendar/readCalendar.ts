import { localize } from '@tovu/i18n';
import type { CalendarEvent } from '../../../../../../components/formControls/calendar/calendarDays';
import { ISO_DATE_FORMAT } from '../../../../../../core/dates/calendarUtils';
import { getUserDatePattern } from '../../../../../../core/dates/dateFormatUtils';
import { toDay } from '../../../../../../core/dates/days';
import { PAGE_LOCALE } from '../../../../../../core/i18n/localize';
import type { FindGap } from '../../messageTypes';
import {
  type ReplyRecord,
  readClassNames,
  readRecord,
  readRecords,
  readResponse,
  readText,
} from '../../replyContent';
import './texts';

interface AgentEvent {
  id: string;
  date: string;
  title: string;
  /** A class name that sets the look of the event in the calendar. */
  type: string;
  description: string;
  time: string;
}

/** Whether a reply can be shown as a calendar. */
export const isCalendarPayload = (text: unknown) =>
  readRecord(text).type === 'calendar' && Array.isArray(readResponse(text).events);

export const findCalendarGap: FindGap = (text) => (isCalendarPayload(text) ? undefined : 'all');

export function readCalendar(text: unknown) {
  const response = readResponse(text);
  const config = readRecord(response.config);
  const events = readRecords(response.events).map(readEvent);
  return {
    name: readText(response.calendar_name) || localize('navixAI.calendar'),
    events,
    marks: listMarks(events, config.marked_dates),
    initialDate: readDay(config.initial_date),
    periodStart: readDay(config.min_date),
    periodEnd: readDay(config.max_date),
    dateFormat: readText(config.date_format) || getDefaultFormat(),
  };
}

/** On English pages, days look as agents write them, such as "2027-08-03". */
const getDefaultFormat = () =>
  PAGE_LOCALE.startsWith('en') ? ISO_DATE_FORMAT : getUserDatePattern();

/** Returns a day such as "2027-08-03", or `undefined`. */
const readDay = (value: unknown) => toDay(readText(value))?.toString();

function readEvent(event: ReplyRecord, index: number): AgentEvent {
  const end = readText(event.end_time);
  return {
    id: readText(event.id) || String(index),
    date: readText(event.date),
    title: readText(event.title),
    type: readClassNames(event.type) || 'default',
    description: readText(event.description),
    time: readText(event.start_time) && readText(event.start_time) + (end && ` - ${end}`),
  };
}

/** The marks on the calendar's days: one for each event, and one for each day that the agent marks. */
function listMarks(events: readonly AgentEvent[], markedDates: unknown) {
  const marks = new Map<string, CalendarEvent[]>();
  const add = (date: string, mark: CalendarEvent) =>
    marks.set(date, [...(marks.get(date) ?? []), mark]);
  for (const { date, title, type } of events) add(date, { label: title, classes: type });
  for (const date of Array.isArray(markedDates) ? markedDates : []) {
    add(readText(date), { label: 'marked', classes: 'm-marked-date' });
  }
  return Object.fromEntries(marks);
}
