import { useState } from 'react';
import { LayoutColumns } from '../../layout/LayoutColumns';
import { TimeInput2, type TimeInputProps } from './TimeInput2';

function Time({ value = '', dataMaskAmPm = false, ...props }: TimeInputProps) {
  const [time, setTime] = useState(value);
  return <TimeInput2 {...props} dataMaskAmPm={dataMaskAmPm} value={time} onChange={setTime} />;
}

export const TimesOfDay = () => (
  <LayoutColumns isForm noPadding>
    <Time label="Start" value="08:15" required />
    <Time label="End" underneathText="24:00 for midnight" />
    <Time label="Clock-in" value="13:30" dataMaskAmPm />
    <Time
      label="Clock-out"
      dataMaskAmPm
      timeFormatterType="TIMESHEET_TIME"
      startTime="08:00"
      underneathText="930a, 530p and 5.5p will do"
    />
    <Time label="Lunch" value="03:10" error errors={['Earlier than the start']} isErrorIconShown />
    <Time label="Handover" value="22:00" isNext isManual dataMaskAmPm />
    <Time label="On call from" value="18:00" isPrevious disabled />
    <Time label="Gate opens" value="05:45" readOnly dataMaskAmPm />
    <Time label="Alarm" value="06:30" isClockIconShown={false} />
  </LayoutColumns>
);
