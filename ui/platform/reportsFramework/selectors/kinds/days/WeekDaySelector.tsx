/*
 * Selects a weekday from the items in the options and stores its id together with its short name,
 * so that the two can't drift apart. Choosing Sunday, for example, stores "1" and "SUN".
 * `resolveWeekDay` decides what is selected.
 */
import { localize } from '@tovu/i18n';
import { SelectUnified } from '../../../../components/selection/SelectUnified';
import { getWeekDayShortName } from '../../../../core/dates/weekdays';
import { capitalize } from '../../../../core/text/stringUtils';
import { readRecords } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import { resolveWeekDay } from './weekDays';
import './texts';

export const WeekDaySelector = ({ options, parameters, onChange }: SelectorProps) => (
  <SelectUnified
    name="weekday"
    label={capitalize(localize('core.day'))}
    options={readRecords(options.items)}
    valueFieldName="id"
    value={resolveWeekDay(parameters)}
    onChange={(day) =>
      onChange({ ...parameters, WeekDay: day, WeekDayShort: getWeekDayShortName(day) })
    }
  />
);
