/*
 * Describes each month selector as a row: the name of its editor and the pill that sums up its
 * parameters. The pills use the same helpers as the editors to fill in defaults, so both show the
 * same month, quarter or year before anything is stored.
 */
import { localize } from '@tovu/i18n';
import { fdate } from '../../../../core/dates/userDates';
import { MONTH_SELECTOR, YEAR_SELECTOR } from '../../../model/selectors/dateSelectorConstants';
import { getRelativeMonthBoundary } from '../../../model/selectors/monthRangeUtils';
import { readFlag, readText } from '../../parameterValues';
import { choicePill } from '../../pills/pillShapes';
import type { SelectorRows } from '../../SelectorRow';
import { readDay } from '../dates/dayChecks';
import { getOneYearDefaults } from './oneYearRange';
import { resolveQuarterValues } from './quarters';
import { resolveYear } from './resolveYear';
import { findMonthType, getSavableMonthLabel } from './savableMonths';
import './texts';

const icon = 'icon-calendar';

export const monthsRows = {
  [MONTH_SELECTOR]: {
    editor: 'MonthDateSelector',
    pill: choicePill({
      icon,
      // The offset 0 keeps the stored month, and the flag picks its last day: 2024-02-29 stays as
      // it is. Without a month, the current one is shown.
      findLabel: ({ options, parameters }) =>
        fdate(
          getRelativeMonthBoundary(0, readFlag(options.displayLastDay), readText(parameters.Month)),
        ),
    }),
  },
  Quarter: {
    editor: 'QuarterSelector',
    pill: {
      getWords(source) {
        const { yearValue, quarterValue } = resolveQuarterValues(source);
        return {
          label: localize('core.taxQuarter'),
          value: `${yearValue}-Q${quarterValue}`,
          trackingId: '057f5678-3523-46da-b31c-de946f11e3bd',
        };
      },
    },
  },
  [YEAR_SELECTOR]: {
    editor: 'YearSelector',
    pill: choicePill({ findLabel: (source) => String(resolveYear(source)) }),
    counter: () => true,
    // Replaces the stored year with the resolved one, so that the default and the limits apply
    // here too. `options` needs its fallback because `resolveYear` reads a property of it.
    selectorParamsGetter: ({ parameters, options = {} }) => ({
      ...parameters,
      Year: resolveYear({ parameters, options }),
    }),
  },
  OneYearDateRange: {
    editor: 'OneYearDateRangeSelector',
    pill: {
      className: 'm-date',
      ...choicePill({
        icon,
        // An empty start counts as not set and gives the current calendar year. Unlike the editor,
        // the pill does this even when there is an error.
        findLabel({ parameters: { DateFrom, DateTo } }) {
          const { from, to } = getOneYearDefaults(readDay(DateFrom) || undefined, DateTo);
          return `${fdate(from)} - ${fdate(to)}`;
        },
      }),
    },
  },
  SavableMonth: {
    editor: 'SavableMonthDateSelector',
    pill: {
      className: 'm-date',
      ...choicePill({
        icon,
        // If the stored type is no longer among the options, the label is built from empty
        // options. A specific month can still be written then, but a defined one has no label.
        findLabel: ({ options, parameters }) =>
          getSavableMonthLabel(parameters, findMonthType(options, parameters.monthType)),
      }),
    },
    sort: 1000,
  },
} satisfies SelectorRows;
