import { addTexts } from '../../../../core/i18n/addTexts';

export const texts = addTexts({
  reports: {
    employeeHasData: 'Employees with data',
    hasMissingPunches: 'With missing punches',
    hours: 'Hours',
  },
  time: { myTimesheetsOnly: 'My timesheets only', partialBulkTotalHours: 'Total hours' },
});
