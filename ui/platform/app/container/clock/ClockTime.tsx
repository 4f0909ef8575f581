import { useEffect, useState } from 'react';
import { userTime } from '../punches/ClockUtils';

const REFRESH_PERIOD = 10_000;

interface ClockTimeProps {
  /** From UTC, in ms. */
  offset?: number;
  isAmPm?: boolean;
}

/** The date and time on the wall where the user punches. */
export function ClockTime({ offset, isAmPm }: ClockTimeProps) {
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
  const { date, hrs, mins, ampm } = userTime(isAmPm, offset);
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
