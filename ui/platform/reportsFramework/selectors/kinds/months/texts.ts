/*
 * Registers the texts of the month selectors on import, grouped by the part of the key before the
 * dot. `{0}` takes the first value passed to `localize`, here the number of months.
 */
import { addTexts } from '../../../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    from: 'From',
    lastMonth: 'Last month',
    nextMonth: 'Next month',
    SELECTED: 'Selected',
    taxQuarter: 'Tax quarter',
    thisMonth: 'This month',
    to: 'To',
    type: 'Type',
    year: 'year',
  },
  employee: { quarter: 'Quarter' },
  reports: {
    calendarRange: 'Calendar range',
    chooseMonth: 'Choose a month.',
    groupBy_month: 'Month',
    lastNMonthsFormatLabel: 'Last months ({0})',
    selectedMonths: 'Selected:',
    specificMonthRange: 'A specific month',
  },
});
