/*
 * Shows the current date and time in a given zone. The time isn't kept in state: each render works
 * it out anew, and a timer and the return to a visible page only trigger renders.
 */
import { useEffect, useState } from 'react';
import type { AccountTimezone } from '../../../core/user/PunchConfig';
import { getOffset, userTime } from '../punches/ClockUtils';

/**
 * In milliseconds. As the display has no seconds, a new minute appears at most about ten seconds
 * late.
 */
const REFRESH_PERIOD = 10_000;

interface ClockTimeProps {
  zone: AccountTimezone;
  isAmPm?: boolean;
}

/** The date and time on the wall where the user punches. */
export function ClockTime({ zone, isAmPm }: ClockTimeProps) {
  const [, refresh] = useState({});
  useEffect(() => {
    const update = () => refresh({});
    const timer = setInterval(update, REFRESH_PERIOD);
    // Timers rest while the phone does.
    document.addEventListener('visibilitychange', update);
    return () => {
      clearInterval(timer);
      document.removeEventListener('visibilitychange', update);
    };
  }, []);
  const { date, hrs, mins, ampm } = userTime(isAmPm, getOffset(zone));
  return (
    <>
      <div className="date">{date} </div>
      <time className="time">
        <span>
          {hrs}
          <span className="timeSep">:</span>
          {mins}
        </span>
        {ampm && <span className="ampm">{ampm}</span>}
      </time>
    </>
  );
}
