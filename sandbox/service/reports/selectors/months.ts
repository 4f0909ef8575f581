import type { Temporal } from 'temporal-polyfill';
import type {
  ReportSelector,
  StoredSelector,
} from '../../../../ui/platform/services/reports/reportViewRecords';
import { text } from '../../data/languages';
import type { ReportRun } from '../engine/reportTypes';
import type { Period } from './periods';

/** The ids of the ways in which users can choose months. */
const ONE_MONTH = '0';
const DEFINED_MONTH = '1';
const MONTH_RANGE = '2';

const LAST_MONTHS = '-2';

/** The single months to choose from. Each key is the month's distance from the current one. */
const DEFINED = {
  0: text('This month', 'Dieser Monat', 'Ce mois-ci'),
  '-1': text('Last month', 'Letzter Monat', 'Le mois dernier'),
};

const getFirst = ({ today }: ReportRun, months = 0) => today.with({ day: 1 }).add({ months });
const getLastDay = (day: Temporal.PlainDate) => day.with({ day: day.daysInMonth });

/** The report's selector for months, set to the last full month, which is selected by default. */
export const LAST_MONTH: StoredSelector = {
  name: 'Months',
  parameters: { monthType: DEFINED_MONTH, rangeType: '-1' },
};

export const createMonthsSelector = (run: ReportRun): ReportSelector => ({
  name: LAST_MONTH.name,
  type: 'SavableMonth',
  is_visible: true,
  parameters: {},
  label: text('Months', 'Monate', 'Mois')[run.language],
  options: {
    types: [
      {
        id: DEFINED_MONTH,
        label: text('Calendar month', 'Kalendermonat', 'Mois civil')[run.language],
        calendarNMonths: '3',
        ranges: [
          ...Object.entries(DEFINED).map(([id, label]) => ({
            id,
            label: label[run.language],
            date: String(getFirst(run, Number(id))),
          })),
          {
            id: LAST_MONTHS,
            label: text('Last months', 'Letzte Monate', 'Derniers mois')[run.language],
            calendarNMonths: '3',
          },
        ],
      },
      { id: ONE_MONTH, label: text('One month', 'Ein Monat', 'Un mois')[run.language] },
      {
        id: MONTH_RANGE,
        label: text('From month to month', 'Von Monat bis Monat', 'De mois en mois')[run.language],
        from: String(getFirst(run, -2)),
        to: String(getLastDay(run.today)),
      },
    ],
  },
});

/** The selected months, calculated for each run, so that "last month" stays up to date. */
export function readMonths(run: ReportRun): Period {
  const parameters = run.chosen.Months ?? {};
  const read = (name: string) => String(parameters[name] ?? '');
  const toPeriod = (from: string, to: string) => ({
    from: `${from.slice(0, 7)}-01`,
    to: `${to.slice(0, 7)}-31`,
  });
  switch (read('monthType')) {
    case ONE_MONTH:
      return toPeriod(read('selectedMonth'), read('selectedMonth'));
    case MONTH_RANGE:
      return toPeriod(read('from'), read('to'));
    default: {
      const isCounted = read('rangeType') === LAST_MONTHS;
      const last = isCounted
        ? Number(read('calendarNMonthsIncludeCurrent') === '1') - 1
        : Number(read('rangeType'));
      const count = isCounted ? Number(read('calendarNMonths')) || 1 : 1;
      return toPeriod(String(getFirst(run, last - count + 1)), String(getFirst(run, last)));
    }
  }
}
