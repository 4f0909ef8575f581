/*
 * Renders sample fields for times of day and for amounts of hours in states such as required,
 * read-only, disabled and erroneous. Two small wrappers keep the value in local state, because the
 * inputs get it through `value` and tell of changes through `onChange`. Times are texts such as
 * "08:15", amounts are numbers of milliseconds.
 */
import { useState } from 'react';
import { LayoutColumns } from '../../layout/LayoutColumns';
import { type BulkTimeInputProps, BulkTimeInputUnified } from './BulkTimeInputUnified';
import { TimeInput2, type TimeInputProps } from './TimeInput2';

/**
 * The clock has 24 hours here whatever `Config.ampm` says, since a defined `dataMaskAmPm` wins
 * over it. `value` is just the initial state.
 */
function Time({ value = '', dataMaskAmPm = false, ...props }: TimeInputProps) {
  const [time, setTime] = useState(value);
  return <TimeInput2 {...props} dataMaskAmPm={dataMaskAmPm} value={time} onChange={setTime} />;
}

function Hours({ value, ...props }: BulkTimeInputProps) {
  const [duration, setDuration] = useState(value);
  return <BulkTimeInputUnified {...props} value={duration} onChange={setDuration} />;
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

/**
 * Values are in milliseconds but `min` and `max` are in hours, so 8.5 * HOUR is 30,600,000 and
 * lies within `max={24}`.
 */
const HOUR = 3_600_000;

export const AmountsOfHours = () => (
  <LayoutColumns isForm noPadding>
    <Hours label="Worked" value={8.5 * HOUR} min={0} max={24} required />
    <Hours label="Break" underneathText="0:30 and 0.5 will do" min={0} />
    <Hours label="Correction" value={-1.25 * HOUR} disabled />
    <Hours label="Balance" value={123 * HOUR} readOnly />
    <Hours label="Travel" value={30 * HOUR} error errors={['At most a day']} isErrorIconShown />
    <Hours label="Standby" value={2 * HOUR} isDisplayIcon={false} />
  </LayoutColumns>
);
