/*
 * Passes the labels of the number format forms to `addTexts` as one nested object, and exports
 * what that call returns.
 */
import { addTexts } from '../../../core/i18n/addTexts';

/**
 * The nesting gives each text its path: `formatAs` sits under `reports.pivotPopups.format`.
 * Renaming or moving a key changes that path for whatever reads the text by it.
 */
export const texts = addTexts({
  actions: { save: 'Save' },
  core: { no: 'No', none: 'None', percent: 'Percent', yes: 'Yes' },
  employee: {
    currency: 'Currency',
    number: 'Number',
    totalHoursWithMinutes: 'Hours with minutes',
  },
  reports: {
    center: 'Center',
    currencySymbol: 'Currency symbol',
    decimalPlaces: 'Decimal places',
    decimalPlacesAsNeeded: 'As needed',
    decimalSeparator: 'Decimal separator',
    formatMetrics: 'Format metrics',
    groupSeparator: 'Thousands separator',
    left: 'Left',
    metricS: 'Metric',
    negativeCurrencyFormat: 'Negative amounts',
    negativeNumberFormat: 'Negative numbers',
    nullValue: 'Text for empty cells',
    pivotPopups: {
      format: { formatAs: 'Format as', noMetrics: 'There are no metrics to format yet.' },
    },
    positiveCurrencyFormat: 'Positive amounts',
    resetToDefault: 'Reset to default',
    right: 'Right',
    space: 'Space',
    textAlignment: 'Alignment',
    timeFormat: 'Time',
    useCompOrUserDefaultSettings: 'Use company or user defaults',
  },
});
