/*
 * Adds the texts that the report widgets look up by dotted keys: `core.preview` is `preview` under
 * `core`. Widgets import this module for its effect, so that the texts are there before they call
 * `localize`.
 */
import { addTexts } from '../../core/i18n/addTexts';

/**
 * `processing` has its own ellipsis, but `savingReportsSettings` must not, because
 * `showSavingSettingsProgress` appends one.
 */
export const texts = addTexts({
  core: {
    connectionLost: 'The service can’t be reached. Check your connection, then try again.',
    downloadPdf: 'Download PDF',
    noDataToDisplay: 'No data to display',
    preview: 'Preview',
    print: 'Print',
    processing: 'Processing…',
  },
  actions: { cancel: 'Cancel', tryAgain: 'Try again' },
  employee: {
    frequency: 'How often',
    ANNUAL: 'Once a year',
    MONTHLY: 'Once a month',
    EVERY_PAY: 'Every payroll',
    EVERY_SCHEDULED_MONTH_EVEN_PAY: 'Even payrolls of each month',
    EVERY_SCHEDULED_MONTH_ODD_PAY: 'Odd payrolls of each month',
    EVERY_SCHEDULED_PAY: 'Every scheduled payroll',
    QUARTERLY: 'Once a quarter',
    month: 'Month',
    quarterMonth: 'Month of the quarter',
    payroll_number: 'Payroll of the month',
    FIRST: 'First',
    SECOND: 'Second',
    THIRD: 'Third',
    FOURTH: 'Fourth',
    LAST: 'Last',
    blockLast: 'Except the last payroll',
  },
  reports: {
    navixAIButtonLabel: 'Ask about this report',
    liveMessages: { currentView: 'View: {0}' },
    savingReportsSettings: 'Saving the view',
  },
});
