import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    downloadPdf: 'Download PDF',
    noDataToDisplay: 'No data to display',
    preview: 'Preview',
    print: 'Print',
    processing: 'Processing...',
  },
  actions: { cancel: 'Cancel', tryAgain: 'Try again' },
  employee: {
    frequency: 'How often',
    ANNUAL: 'Once a year',
    MONTHLY: 'Once a month',
    EVERY_PAY: 'With every payroll',
    EVERY_SCHEDULED_MONTH_EVEN_PAY: 'With even payrolls of each month',
    EVERY_SCHEDULED_MONTH_ODD_PAY: 'With odd payrolls of each month',
    EVERY_SCHEDULED_PAY: 'With every scheduled payroll',
    QUARTERLY: 'Once a quarter',
    month: 'Month',
    quarterMonth: 'Month of the quarter',
    payroll_number: 'Payroll of the month',
    FIRST: 'First',
    SECOND: 'Second',
    THIRD: 'Third',
    FOURTH: 'Fourth',
    LAST: 'Last',
    blockLast: 'Not with the last one',
  },
  reports: {
    navixAIButtonLabel: 'Ask about this report',
    savingReportsSettings: 'Saving the view',
  },
});
