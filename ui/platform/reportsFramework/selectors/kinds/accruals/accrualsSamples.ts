/*
 * Holds example parameters for the accrual fields, keyed like `accrualsRows`. The values have the
 * stored form, such as a day without hyphens, and `enhanced` is the quotient of the two
 * multipliers, 3 / 2 = 1.5.
 */
import type { SelectorSamples } from '../SelectorSample';

/**
 * Both category fields share this list, under different option keys.
 */
const categories = [
  { id: '1', display_name: 'Vacation' },
  { id: '2', display_name: 'Overtime' },
];

export const samples: SelectorSamples = {
  GLVariance: { label: 'Variance account', filled: { VarianceAccount: '4711-20' } },
  GL: {
    label: 'Accrual multiplier',
    filled: { AccrualMultiplier1: 3, AccrualMultiplier2: 2, enhanced: 1.5 },
  },
  Accruals2BankCategory: {
    label: 'Bank category',
    options: { bankCategories: categories },
    filled: { BankCategoryId: '2' },
  },
  Accruals2Category: {
    label: 'Category',
    options: { categories },
    filled: { CategoryId: '1' },
  },
  Accruals2Period: {
    label: 'Accrual periods',
    filled: { Type: 'ON_DATE', Date: '20260131', IncludeAllPeriods: '1' },
  },
};
