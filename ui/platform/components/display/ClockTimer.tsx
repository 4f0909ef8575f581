/*
 * Shows the current time and reads it again every minute while mounted. The interval only stores a
 * new time; the format is applied on each render, and the zone's name is kept from the first.
 */
import { useEffect, useState } from 'react';
import { formatPattern } from '../../core/dates/datePatterns';

const MINUTE = 60_000;

const getNow = () => Temporal.Now.zonedDateTimeISO();

/** The device's time, with its zone. */
export function ClockTimer({ format = 'hh:mm' }: { format?: string }) {
  const [zone] = useState(() => formatPattern(getNow(), 'z'));
  const [time, setTime] = useState(getNow);
  useEffect(() => {
    const timer = setInterval(() => setTime(getNow()), MINUTE);
    return () => clearInterval(timer);
  }, []);
  return (
    <div className="clock">
      {formatPattern(time, format)} ({zone})
    </div>
  );
}
