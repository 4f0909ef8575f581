/*
 * Hands the labels and messages of the day selectors to `addTexts`, grouped by the `core` and
 * `reports` prefixes of their keys.
 */
import { addTexts } from '../../../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    calendarDate: 'Calendar date',
    currentMonth: 'This month',
    date: 'Date',
    day: 'Day',
    from: 'From',
    last: 'last',
    prevMonth: 'Last month',
    to: 'To',
    type: 'Type',
    week_s: 'Weeks',
  },
  reports: {
    asOfDate: 'As of',
    asOfDateNotSelected: 'Choose a day.',
    selectedDate: 'Selected:',
  },
});
