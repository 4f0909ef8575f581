import type { Temporal } from 'temporal-polyfill';
import type {
  ReportSelector,
  StoredSelector,
} from '../../../../ui/platform/services/reports/reportViewRecords';
import { type Text, text } from '../../data/languages';
import { startOfWeek } from '../../data/timeOff';
import { findPayPeriod } from '../../payPeriods';
import { getSignedIn } from '../../people';
import { evaluateExpression } from '../customColumns/expressionCatalogue';
import type { ReportRun } from '../engine/reportTypes';

/** A period from its first to its last day, both included: YYYY-MM-DD. */
export interface Period {
  from: string;
  to: string;
}

type Day = Temporal.PlainDate;
type Parameters = Record<string, unknown>;
const toPeriod = (from: Day, to: Day): Period => ({ from: String(from), to: String(to) });
const EVER: Period = { from: '0000-01-01', to: '9999-12-31' };

/** A period without any days. */
const NEVER: Period = { from: EVER.to, to: EVER.from };

/** The ids of the ways in which users can set a period. */
const CALENDAR_RANGE = '1';
const DATE_RANGE = '2';
const PAY_PERIOD = '3';
const EXPRESSIONS = '4';
const ONE_DAY = '5';

const toMonth = (day: Day) =>
  toPeriod(day.with({ day: 1 }), day.with({ day: 1 }).add({ months: 1 }).subtract({ days: 1 }));
const toWeek = (day: Day) => toPeriod(startOfWeek(day), startOfWeek(day).add({ days: 6 }));
const toYear = ({ year }: Day) => ({ from: `${year}-01-01`, to: `${year}-12-31` });

const RANGES: Record<string, { label: Text; getPeriod: (today: Day) => Period }> = {
  0: { label: text('All', 'Alle', 'Tout'), getPeriod: () => EVER },
  1: {
    label: text('Today', 'Heute', 'Aujourd’hui'),
    getPeriod: (today) => toPeriod(today, today),
  },
  2: { label: text('This week', 'Diese Woche', 'Cette semaine'), getPeriod: toWeek },
  3: {
    label: text('Last week', 'Letzte Woche', 'La semaine dernière'),
    getPeriod: (today) => toWeek(today.subtract({ weeks: 1 })),
  },
  4: { label: text('This month', 'Dieser Monat', 'Ce mois-ci'), getPeriod: toMonth },
  5: {
    label: text('Last month', 'Letzter Monat', 'Le mois dernier'),
    getPeriod: (today) => toMonth(today.subtract({ months: 1 })),
  },
  6: { label: text('This year', 'Dieses Jahr', 'Cette année'), getPeriod: toYear },
  7: {
    label: text('Last year', 'Letztes Jahr', 'L’année dernière'),
    getPeriod: (today) => toYear(today.subtract({ years: 1 })),
  },
  43: {
    label: text('Next days', 'Nächste … Tage', 'Prochains jours'),
    getPeriod: (today) => toPeriod(today, today),
  },
  42: {
    label: text('Next months', 'Nächste … Monate', 'Prochains mois'),
    getPeriod: toMonth,
  },
  40: {
    label: text('Last days', 'Letzte … Tage', 'Derniers jours'),
    getPeriod: (today) => toPeriod(today, today),
  },
  45: { label: text('Last weeks', 'Letzte … Wochen', 'Dernières semaines'), getPeriod: toWeek },
};

/** The report's selector for a period, set to the last full month whenever the view is opened. */
export const LAST_MONTH: StoredSelector = {
  name: 'Period',
  parameters: { RangeType: CALENDAR_RANGE, CalendarType: '5' },
};

/** The report's selector for a period, set to this week, from Monday to Sunday. */
export const THIS_WEEK: StoredSelector = {
  name: 'Period',
  parameters: { RangeType: CALENDAR_RANGE, CalendarType: '2' },
};

/** A field above a report for selecting its period. By default, the report is about all time. */
export const createPeriodSelector = (
  { language, today }: ReportRun,
  type: 'Date' | 'PayrollDate' = 'Date',
  furtherTypes: object[] = [],
): ReportSelector => ({
  name: 'Period',
  type,
  label: PERIOD[language],
  is_visible: true,
  parameters: {},
  options: {
    RangeType: CALENDAR_RANGE,
    CalendarType: '0',
    types: [
      {
        id: CALENDAR_RANGE,
        label: text('Calendar range', 'Kalender', 'Période')[language],
        ranges: Object.entries(RANGES).map(([CalendarType, { label, getPeriod }]) => ({
          CalendarType,
          label: label[language],
          ...getPeriod(today),
        })),
      },
      {
        id: DATE_RANGE,
        label: text('From day to day', 'Von Tag bis Tag', 'Du jour au jour')[language],
      },
      {
        id: PAY_PERIOD,
        label: text('Pay period', 'Abrechnungszeitraum', 'Période de paie')[language],
      },
      {
        id: EXPRESSIONS,
        label: text('Worked out', 'Berechnet', 'Calculée')[language],
      },
      { id: ONE_DAY, label: text('One day', 'Ein Tag', 'Un jour')[language] },
      ...furtherTypes,
    ],
  },
});
const PERIOD = text('Period', 'Zeitraum', 'Période');

/** The selected period. "Last week" is calculated for each run, whatever dates the request contains. */
export function readPeriod(run: ReportRun): Period {
  const { chosen, today } = run;
  const parameters = chosen.Period ?? {};
  switch (String(parameters.RangeType)) {
    case DATE_RANGE: {
      const { FromDate, ToDate } = parameters;
      return { from: String(FromDate || EVER.from), to: String(ToDate || EVER.to) };
    }
    case ONE_DAY: {
      const day = parameters.ToSingleDate || parameters.ToDate;
      return day ? { from: String(day), to: String(day) } : EVER;
    }
    case PAY_PERIOD:
      return readPayPeriod(run, parameters);
    case EXPRESSIONS: {
      const evaluate = (expression: unknown) =>
        evaluateExpression(String(expression ?? ''), today, run.language).result;
      const [from, to] = [evaluate(parameters.ExpFrom), evaluate(parameters.ExpTo)];
      return from && to ? { from, to } : NEVER;
    }
    default:
      return readCalendarRange(parameters, today);
  }
}

const NEXT = '2';
const PREVIOUS = '3';
const BY_DATE = '4';

function readPayPeriod({ service, request, today }: ReportRun, parameters: Parameters): Period {
  const { PayPeriodProfile, PayPeriodType, PayPeriodDate } = parameters;
  const type = String(PayPeriodType);
  const period = findPayPeriod(
    {
      profile: PayPeriodProfile,
      date: type === BY_DATE && PayPeriodDate,
      by: Number(type === NEXT) - Number(type === PREVIOUS),
    },
    { person: getSignedIn(service, request), today },
  );
  return period ? { from: period.start, to: period.end } : NEVER;
}

function readCalendarRange(parameters: Parameters, today: Day): Period {
  const isOn = (name: string) => String(parameters[name]) === '1';
  const type = String(parameters.CalendarType ?? '0');
  const days = Number(parameters.CalendarNDays) || 1;
  if (type === '40') {
    const to = isOn('CalendarNDaysIncludeToday') ? today : today.subtract({ days: 1 });
    return toPeriod(today.subtract({ days }), to);
  }
  if (type === '43') {
    const from = isOn('CalendarNDaysIncludeToday') ? today : today.add({ days: 1 });
    return toPeriod(from, today.add({ days }));
  }
  if (type === '42') {
    const from = today.with({ day: 1 }).add({
      months: isOn('CalendarNMonthsIncludeCurrent') ? 0 : 1,
    });
    const months = Number(parameters.CalendarNMonths) || 1;
    return toPeriod(from, from.add({ months }).subtract({ days: 1 }));
  }
  if (type === '45') {
    const weeks = Number(parameters.CalendarNWeeks) || 1;
    const monday = startOfWeek(today).add({
      weeks: isOn('CalendarNWeeksIncludeCurrent') ? 1 : 0,
    });
    return toPeriod(monday.subtract({ weeks }), monday.subtract({ days: 1 }));
  }
  return (RANGES[type]?.getPeriod ?? (() => EVER))(today);
}

/** The parameters with which an address opens a report for a period: as "last week", or with its days. */
export function toPeriodParameters({ from, to }: Period, today: Day) {
  const [CalendarType] =
    Object.entries(RANGES).find(([, { getPeriod }]) => {
      const known = getPeriod(today);
      return known.from === from && known.to === to;
    }) ?? [];
  if (CalendarType) return { RangeType: CALENDAR_RANGE, CalendarType };
  const counts = { CalendarNDays: '1', CalendarNWeeks: '1', CalendarNMonths: '1' };
  return { RangeType: DATE_RANGE, CalendarType: '0', ...counts, FromDate: from, ToDate: to };
}

export const isInPeriod = (day: string, { from, to }: Period) => from <= day && day <= to;
