import { companyToday } from '../../core/dates/companyNow';
import { toIntlLocale } from '../../core/dates/dateNames';
import { getDateLocale } from '../../core/dates/datePatterns';
import { getFirstWeekdayNumber } from '../../core/dates/weekdays';
import type { PivotSettings } from '../engine/conditions';

let known: { locale: string; settings: PivotSettings } | undefined;

/** By which the user sorts and reckons. The same record as long as none of it changes. */
export function getPivotSettings(): PivotSettings {
  const locale = getDateLocale();
  const today = companyToday().toString();
  const firstWeekDayNumber = getFirstWeekdayNumber();
  const { settings } = known?.locale === locale ? known : {};
  if (settings?.today === today && settings.firstWeekDayNumber === firstWeekDayNumber) {
    return settings;
  }
  const compareTexts = settings?.compareTexts ?? new Intl.Collator(toIntlLocale(locale)).compare;
  known = { locale, settings: { compareTexts, today, firstWeekDayNumber } };
  return known.settings;
}
