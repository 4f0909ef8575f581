import { companyToday } from '../../core/dates/companyNow';
import { getFirstWeekdayNumber } from '../../core/dates/weekdays';
import { compareTexts } from '../../core/text/compareTexts';
import type { PivotSettings } from '../engine/conditions';

let settings: PivotSettings | undefined;

/** The pivot table's settings for sorting and periods. The same object until a setting changes. */
export function getPivotSettings(): PivotSettings {
  const today = companyToday().toString();
  const firstWeekDayNumber = getFirstWeekdayNumber();
  if (settings?.today !== today || settings.firstWeekDayNumber !== firstWeekDayNumber) {
    settings = { compareTexts, today, firstWeekDayNumber };
  }
  return settings;
}
