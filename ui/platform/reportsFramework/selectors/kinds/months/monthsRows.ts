import { MONTH_SELECTOR, YEAR_SELECTOR } from '../../../model/selectors/dateSelectorConstants';
import type { SelectorRows } from '../../SelectorRow';
import { resolveYear } from './resolveYear';

export const monthsRows = {
  [MONTH_SELECTOR]: { editor: 'MonthDateSelector' },
  Quarter: { editor: 'QuarterSelector' },
  [YEAR_SELECTOR]: {
    editor: 'YearSelector',
    counter: () => true,
    selectorParamsGetter: ({ parameters, options = {} }) => ({
      ...parameters,
      Year: resolveYear({ parameters, options }),
    }),
  },
  OneYearDateRange: { editor: 'OneYearDateRangeSelector' },
  SavableMonth: { editor: 'SavableMonthDateSelector', sort: 1000 },
} satisfies SelectorRows;
