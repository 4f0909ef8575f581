import type { Temporal } from 'temporal-polyfill';
import type { ReportSelector } from '../../../../ui/platform/services/reports/reportViewRecords';
import { text } from '../../data/languages';
import type { ReportRun } from '../engine/reportTypes';
import { showValue } from '../engine/showCell';
import { readIds } from './people';
import { readPeriod } from './periods';

interface Worked {
  account_id: number;
  date: string;
}

const SHIFTS = [
  { id: 'early', name: text('Early shift', 'Frühschicht', 'Équipe du matin') },
  { id: 'late', name: text('Late shift', 'Spätschicht', 'Équipe du soir') },
];

/** Each month has a schedule for each shift, and employees always have the same shift. */
const getScheduleId = ({ account_id, date }: Worked) =>
  `${date.slice(0, 7)}-${SHIFTS[account_id % SHIFTS.length]?.id}`;

/** The field for the period's work schedules. Clients request it again when the period changes. */
export function createSchedulesSelector(run: ReportRun): ReportSelector {
  const { language, locale } = run;
  const showDay = (day: Temporal.PlainDate) => showValue({ type: 'date' }, String(day), locale);
  return {
    name: 'Schedules',
    type: 'MultipleSchedulesByDateRange',
    is_visible: true,
    label: text('Schedules', 'Dienstpläne', 'Plannings')[language],
    depends_on_selectors: ['Period'],
    parameters: {},
    options: {
      items: listMonths(run).flatMap((month) => {
        const title = month.toLocaleString(locale, { month: 'long', year: 'numeric' });
        const end = month.add({ months: 1 }).subtract({ days: 1 });
        return SHIFTS.map(({ id, name }) => ({
          id: `${String(month).slice(0, 7)}-${id}`,
          name: `${name[language]}, ${title}`,
          start_date: showDay(month),
          end_date: showDay(end),
        }));
      }),
    },
  };
}

/** The first days of the period's months, as far back as there are workdays. */
function listMonths(run: ReportRun) {
  const { from, to } = readPeriod(run);
  const first = run.today.with({ day: 1 }).subtract({ months: 23 });
  const months = Array.from({ length: 24 }, (_, index) => first.add({ months: index }));
  return months.filter(
    (month) =>
      String(month) <= to && String(month.add({ months: 1 }).subtract({ days: 1 })) >= from,
  );
}

/** Whether a day belongs to one of the selected schedules. Without any, all days do. */
export function createScheduleCheck({ chosen }: ReportRun) {
  const ids = readIds(chosen.Schedules?.schedule_ids);
  return (worked: Worked) => ids.size === 0 || ids.has(getScheduleId(worked));
}
