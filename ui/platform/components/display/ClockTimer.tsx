import { useEffect, useState } from 'react';
import { formatPattern } from '../../core/dates/datePatterns';

const MINUTE = 60_000;

const write = (format: string) => formatPattern(Temporal.Now.zonedDateTimeISO(), format);

/** The device's time, with its zone. */
export function ClockTimer({ format = 'hh:mm' }: { format?: string }) {
  const [zone] = useState(() => write('z'));
  const [time, setTime] = useState(() => write(format));
  useEffect(() => {
    const timer = setInterval(() => setTime(write(format)), MINUTE);
    return () => clearInterval(timer);
  }, [format]);
  return (
    <div className="clock">
      {time} ({zone})
    </div>
  );
}
