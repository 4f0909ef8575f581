import { useEffect } from 'react';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import { readText } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import { DayField } from '../dates/DayField';
import { readBounds, UNFINISHED } from '../dates/dayChecks';
import { checkDay } from './dayChoices';

/** What is wrong with a day is told, but keeps nobody from applying it; half a date does. */
export function OneDaySelector({ label, options, parameters, onChange }: SelectorProps) {
  const report = useEvent((date: string) => {
    const { errors } = checkDay(date, options);
    onChange({ ...parameters, date, errors, hasErrors: false });
  });
  const stored = readText(parameters.date);
  // biome-ignore lint/correctness/useExhaustiveDependencies: what is stored is checked once.
  useEffect(() => report(stored), [report]);
  return (
    <DayField
      {...readBounds(options)}
      hasErrors={parameters.hasErrors}
      ariaLabel={label}
      value={stored}
      error={Boolean(parameters.errors?.length)}
      onChange={(day) =>
        day === undefined ? onChange({ ...parameters, ...UNFINISHED }) : report(day)
      }
    />
  );
}
