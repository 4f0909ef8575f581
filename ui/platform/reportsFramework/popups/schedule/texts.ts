/*
 * Hands the popup's texts to `addTexts`, grouped so that `specificTime` under `reports` is looked
 * up as `reports.specificTime`. Modules that call `localize` import this one just for that effect,
 * which puts the call to `addTexts` before their own code runs.
 */
import { addTexts } from '../../../core/i18n/addTexts';

/**
 * A `{0}` stands for the first value in the array given to `localize`: `inNDays` with `[90]` reads
 * "In 90 days". A new wording has to keep the placeholder.
 */
export const texts = addTexts({
  actions: { save: 'Save' },
  core: { deliveryDestination: 'Delivery Destination' },
  employee: { expiry: 'Expiration Date' },
  reports: {
    date: 'Date',
    days: 'Days',
    daysInDaysProfileLabel: 'Days profile',
    displayHeaderFooter: 'Display header and footer',
    emailScheduleLabel: 'Time',
    expirationDateOverdue: 'Choose today or a later day.',
    expirationInfoCompletedReports: 'After this day, completed reports are deleted.',
    fileFormat: 'File Format',
    fileName: 'File name',
    fileNameTooShort: 'Use at least {0} characters.',
    hourIntervals: 'Every few hours',
    inNDays: 'In {0} days',
    intervalEndTime: 'Until',
    intervalHours: 'Hours between runs',
    intervalStartTime: 'From',
    myCompletedReports: 'My completed reports',
    neverExpires: 'Never expires',
    neverExpiresPermissionsError:
      'You can’t keep this forever. Choose when it expires, or ask your administrator.',
    numberOfCopies: 'No. Copies',
    scheduleBy: 'Runs',
    scheduleLimitReached:
      'You have as many schedules as are allowed. Turn another one off before you turn this one on.',
    scheduleNotLoaded: 'The schedule couldn’t be loaded',
    scheduleReport: 'Schedule report',
    scheduleTarget: 'Completed reports go to',
    scheduleTime: 'Time',
    scheduleTurnOn: 'Run this view on a schedule',
    specificDate: 'On a specific date',
    specificTime: 'At a specific time',
  },
});
