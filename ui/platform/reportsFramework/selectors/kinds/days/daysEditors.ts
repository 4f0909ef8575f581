/*
 * Gathers the editors for days from their own modules in one record, keyed by the names that the
 * rows in `daysRows` give as `editor`.
 */
import type { Editors } from '../../editors/editorChunks';
import { OneDayExtendedSelector } from './OneDayExtendedSelector';
import { OneDaySelector } from './OneDaySelector';
import { TimeRangeSelector } from './TimeRangeSelector';
import { WeekDateRangeSelector } from './WeekDateRangeSelector';
import { WeekDaySelector } from './WeekDaySelector';

export const daysEditors: Editors = {
  OneDayExtendedSelector,
  OneDaySelector,
  TimeRangeSelector,
  WeekDateRangeSelector,
  WeekDaySelector,
};
