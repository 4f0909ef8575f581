/*
 * Draws a month with an agent's events and lists those of the selected day. `AiAgentCalendar`
 * checks the payload first and gives only a valid one to `Calendar`, which reads it and keeps the
 * selected day and the visible month. Clicks in `InlineCalendar` change these two values, and the
 * list follows from the selected day.
 */
import { localize } from '@tovu/i18n';
import { useMemo } from 'react';
import { InlineCalendar } from '../../../../../../components/formControls/calendar/InlineCalendar';
import { getTodayDate } from '../../../../../../core/dates/calendarUtils';
import { formatPattern } from '../../../../../../core/dates/datePatterns';
import { toDay } from '../../../../../../core/dates/days';
import { classNames } from '../../../../../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../../../../../core/react/hooks/modifierHooks';
import { useFollowedValue } from '../../../../../../core/react/hooks/useFollowedValue';
import { withColon } from '../../../../../../core/text/punctuation';
import type { MessageDisplayProps, MessageView } from '../../messageTypes';
import { findCalendarGap, isCalendarPayload, readCalendar } from './readCalendar';
import './AiAgentCalendar.css';
import './texts';

/** A month with an agent's events, and a list of the selected day's events. */
export function AiAgentCalendar({ message: { text } }: MessageDisplayProps) {
  // The check comes before `Calendar` is rendered, so the hooks in there run only for a valid
  // payload and never after an early return.
  if (!isCalendarPayload(text)) return localize('navixAI.errors.invalidCalendarResponse');
  return <Calendar text={text} />;
}

export const calendarReply: MessageView = {
  Display: AiAgentCalendar,
  findGap: findCalendarGap,
};

function Calendar({ text }: { text: unknown }) {
  // The payload is read again only when `text` changes, not at each click on a day or a month.
  const { name, events, marks, initialDate, periodStart, periodEnd, dateFormat } = useMemo(
    () => readCalendar(text),
    [text],
  );
  // `initialDate` is missing if the reply names no day or one that doesn't exist, such as
  // 2027-02-31. The calendar then begins with today.
  const start = initialDate ?? getTodayDate();
  // Day and month are kept apart, so paging to another month leaves the selected day and its list
  // as they are. Both begin with `start`.
  const [selected, setSelected] = useFollowedValue(start);
  const [month, setMonth] = useFollowedValue(start);
  // Dates are compared as strings, so events and selection must have the same format, such as
  // 2027-08-03. Without a match, the whole list and its heading are left out.
  const selectedEvents = events.filter(({ date }) => date === selected);
  // The result may be empty, so the heading formats the day only if there is one.
  const day = toDay(selected);
  return (
    <div className={classNames('c-ai-agent-calendar', useBackgroundModifiers())}>
      <div className="c-ai-agent-calendar__header">
        <h3>{name}</h3>
      </div>
      <div className="c-ai-agent-calendar__container">
        <InlineCalendar
          id={`calendar-${name}`}
          value={selected}
          activeMonth={month}
          events={marks}
          highlightToday
          periodStart={periodStart}
          periodEnd={periodEnd}
          onChange={setSelected}
          onMonthChange={setMonth}
        />
        {selectedEvents.length > 0 && (
          <div className="c-ai-agent-calendar__events">
            <h4>
              {localize('navixAI.eventsFor')} {day && withColon(formatPattern(day, dateFormat))}
            </h4>
            <ul>
              {selectedEvents.map(({ id, type, title, description, time }, index) => (
                <li key={`${id}-${index}`} className={`c-ai-agent-calendar__event-item m-${type}`}>
                  <strong>{title}</strong>
                  {description && <p>{description}</p>}
                  {time && <div className="c-ai-agent-calendar__event-time">{time}</div>}
                </li>
              ))}
            </ul>
          </div>
        )}
      </div>
    </div>
  );
}
