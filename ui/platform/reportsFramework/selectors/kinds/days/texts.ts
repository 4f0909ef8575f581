import { addTexts } from '../../../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    calendarDate: 'A day of your choice',
    currentMonth: 'A day of this month',
    date: 'Date',
    day: 'Day',
    from: 'From',
    last: 'Last',
    prevMonth: 'A day of last month',
    to: 'To',
    type: 'Type',
    week_s: 'Weeks',
  },
  reports: {
    asOfDate: 'As of',
    asOfDateNotSelected: 'Choose a day.',
    selectedDate: 'Chosen:',
  },
});
