import { companyToday } from '../../core/dates/companyNow';
import { getFirstWeekdayNumber } from '../../core/dates/weekdays';
import { compareTexts } from '../../core/text/compareTexts';
import type { PivotSettings } from '../engine/conditions';

let settings: PivotSettings | undefined;

/** By which the user sorts and reckons. The same record as long as none of it changes. */
export function getPivotSettings(): PivotSettings {
  const today = companyToday().toString();
  const firstWeekDayNumber = getFirstWeekdayNumber();
  if (settings?.today !== today || settings.firstWeekDayNumber !== firstWeekDayNumber) {
    settings = { compareTexts, today, firstWeekDayNumber };
  }
  return settings;
}
