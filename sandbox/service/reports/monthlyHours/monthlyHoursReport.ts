/*
 * Adds up worked days into one row for each employee and calendar month. Rows start from the days
 * that listWorkedDays gives; those outside the chosen people or months are dropped, and the rest
 * are collected in a map whose values become the rows. A row has the same Hours fields as a day,
 * so the shared hours columns can read it.
 */
import { text } from '../../data/languages';
import { HOURS_COLUMNS } from '../detailedHours/hoursColumns';
import { type Hours, listWorkedDays, type WorkedDay } from '../detailedHours/workedDays';
import { createReport } from '../runReport';
import { createMonthsSelector, LAST_MONTH, readMonths } from '../selectors/months';
import { createPeopleSelector, listPeople, PERSON_PAGE } from '../selectors/people';
import { isInPeriod } from '../selectors/periods';

interface MonthOfWork extends Hours, Pick<WorkedDay, 'account_id' | 'person' | 'currency'> {
  /** The first day of the month. */
  month: string;
}

/** A report of the hours that employees have worked, by month. */
export const monthlyHoursReport = createReport<MonthOfWork>({
  title: text('Hours by month', 'Stunden nach Monaten', 'Heures par mois'),
  charts: {},
  listSelectors: (run) => [createMonthsSelector(run), createPeopleSelector(run)],
  standard: { selectors: [LAST_MONTH] },
  listColumns: () => [
    {
      name: 'Person',
      label: text('Person', 'Person', 'Personne'),
      read: ({ person }) => person,
      buildCell: ({ account_id }, label) => ({
        type: 'link',
        properties: { label, 'spa-href': PERSON_PAGE + account_id },
      }),
    },
    ...HOURS_COLUMNS,
    {
      name: 'Month',
      label: text('Month', 'Monat', 'Mois'),
      type: 'date',
      read: ({ month }) => month,
    },
  ],
  listRows(run) {
    const people = new Set(listPeople(run).map(({ account_id }) => account_id));
    const period = readMonths(run);
    const months = new Map<string, MonthOfWork>();
    for (const day of listWorkedDays(run)) {
      if (!people.has(day.account_id) || !isInPeriod(day.date, period)) continue;
      const { account_id, person, currency } = day;
      // The month is kept as a full date so that the date column can show it: 2024-03-17 and
      // 2024-03-02 both become 2024-03-01 and land in the same row.
      const month = `${day.date.slice(0, 7)}-01`;
      const key = `${account_id} ${month}`;
      const sum = months.get(key) ?? {
        account_id,
        person,
        currency,
        month,
        minutes: 0,
        overtime: 0,
        cost: 0,
      };
      sum.minutes += day.minutes;
      sum.overtime += day.overtime;
      // Rounding to cents after each addition keeps binary fractions from piling up: 0.1 + 0.2
      // gives 0.3, not 0.30000000000000004.
      sum.cost = Math.round((sum.cost + day.cost) * 100) / 100;
      months.set(key, sum);
    }
    return [...months.values()];
  },
  getKey: ({ account_id, month }) => `${account_id}-${month}`,
  describe: ({ person, month }) => `${person}, ${month.slice(0, 7)}`,
});
