/*
 * Supplies the two ways of choosing a month and the three months relative to now, as string ids
 * with labels. The lists are functions, so that labels are looked up at each call, after './texts'
 * has registered them.
 */
import { localize } from '@tovu/i18n';
import './texts';

/** How a month is chosen. */
export const MONTH_SELECTOR_TYPES = { SPECIFIC_MONTH_RANGE: '0', CALENDAR_RANGE: '1' } as const;

/** How many months from now. */
export const MONTH_RANGE_TYPES = { LAST_MONTH: '-1', THIS_MONTH: '0', NEXT_MONTH: '1' } as const;

export const listMonthTypes = () => [
  {
    value: MONTH_SELECTOR_TYPES.SPECIFIC_MONTH_RANGE,
    label: localize('reports.specificMonthRange'),
  },
  { value: MONTH_SELECTOR_TYPES.CALENDAR_RANGE, label: localize('reports.calendarRange') },
];

export const listMonthRanges = () => [
  { value: MONTH_RANGE_TYPES.LAST_MONTH, label: localize('core.lastMonth') },
  { value: MONTH_RANGE_TYPES.THIS_MONTH, label: localize('core.thisMonth') },
  { value: MONTH_RANGE_TYPES.NEXT_MONTH, label: localize('core.nextMonth') },
];
