import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  reports: {
    center: 'Center',
    customColumnNameTemplate: 'Custom column {0}',
    dateRangeExceedsMaxDays: 'Choose a range of at most {0} days.',
    fromDateIsRequired: 'Enter a start date.',
    fromDateValidRange: 'Allowed start dates: {0} – {1}',
    left: 'Left',
    pageTotal: 'Page total',
    reportTotal: 'Report total',
    right: 'Right',
    systemDefault: 'Default',
    toDateIsRequired: 'Enter an end date.',
    toDateShouldBeLaterEqualFromDate: 'The end date can’t be before the start date.',
    toDateValidRange: 'Allowed end dates: {0} – {1}',
    validRangeForTheDate: 'Allowed dates: {0} – {1}',
  },
});
