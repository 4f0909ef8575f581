/*
 * Gathers the five month editors in one object, under the names by which the selector rows refer
 * to them.
 */
import type { Editors } from '../../editors/editorChunks';
import { MonthDateSelector } from './MonthDateSelector';
import { OneYearDateRangeSelector } from './OneYearDateRangeSelector';
import { QuarterSelector } from './QuarterSelector';
import { SavableMonthDateSelector } from './SavableMonthDateSelector';
import { YearSelector } from './YearSelector';

export const monthsEditors: Editors = {
  MonthDateSelector,
  OneYearDateRangeSelector,
  QuarterSelector,
  SavableMonthDateSelector,
  YearSelector,
};
