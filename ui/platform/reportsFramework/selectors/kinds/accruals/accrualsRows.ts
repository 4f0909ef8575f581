import { readText } from '../../parameterValues';
import type { SelectorRows } from '../../SelectorRow';

export const accrualsRows = {
  GLVariance: { editor: 'VarianceAccount' },
  GL: { editor: 'AccrualMultiplier' },
  Accruals2BankCategory: {
    editor: 'Accruals2BankCategory',
    counter: ({ BankCategoryId }) => (readText(BankCategoryId) ? 1 : 0),
  },
  Accruals2Category: {
    editor: 'Accruals2Category',
    counter: ({ CategoryId }) => (readText(CategoryId) ? 1 : 0),
  },
  Accruals2Period: { editor: 'Accruals2Period' },
} satisfies SelectorRows;
