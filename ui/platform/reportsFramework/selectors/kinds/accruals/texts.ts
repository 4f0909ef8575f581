/*
 * Registers the texts of the accrual fields and their pills. A {0} is filled with the first value
 * passed to `localize`.
 */
import { addTexts } from '../../../../core/i18n/addTexts';

/**
 * `fractionNotWhole` names the limits that `WHOLE` sets in the multiplier editor, so they must
 * change together.
 */
export const texts = addTexts({
  core: {
    accrualMultiplier: 'Accrual multiplier',
    bankCategoryValue: 'Bank category: {0}',
    categoryValue: 'Category: {0}',
    varianceAccount: 'Variance account',
  },
  reports: {
    accrualPeriodsValue: 'Accrual periods: {0}',
    allPeriods: 'All periods',
    asOfDate: 'As of',
    asOfDateNotSelected: 'Choose a day.',
    currentPeriods: 'Current periods',
    divisor: 'Divided by',
    fractionNotWhole: 'Enter two numbers from 1 to 9999.',
    nextPeriods: 'Next periods',
    previousPeriods: 'Previous periods',
  },
});
