import type { Request } from 'express';
import { Temporal } from 'temporal-polyfill';
import { type Employee, nameOfEmployee } from './data/employees';
import { languageOf } from './data/languages';
import { countMinutes, type EnteredDay } from './data/workdays';
import { formatDay, SHORT_DAY } from './dayFormats';
import { getReasons, notFound, Refusal } from './refusals';
import type { Service } from './Service';
import { checkDay, findDay, listForgottenDays, storeDay } from './timesheet';

/** A day on which an employee forgot to clock out. */
export interface WrongPunch {
  /** Identifies the day to correct: the employee's account and the date, with a blank in between. */
  id: string;
  /** The same as `id`, for tables that give their rows other ids. */
  key: string;
  employee: string;
  date: string;
  /** The date as users read it. */
  day: string;
  start: string;
  end: string;
  break_minutes: number;
}

export function listWrongPunches(
  service: Service,
  request: Request,
  employees: Employee[],
): WrongPunch[] {
  return employees.flatMap((employee) => {
    return listForgottenDays(service, request, employee).map(({ date, start, break_minutes }) => {
      const key = `${employee.account_id} ${date}`;
      return {
        id: key,
        key,
        employee: nameOfEmployee(employee),
        date,
        day: formatDay(Temporal.PlainDate.from(date), languageOf(request), SHORT_DAY),
        start: start ?? '',
        end: '',
        break_minutes,
      };
    });
  });
}

/** Saves all corrections of punches, or none if some are refused. The refusal has the reasons by key. */
export function correctPunches(
  service: Service,
  request: Request,
  employees: Employee[],
  punches: Partial<WrongPunch>[],
) {
  const reasons: Record<string, string[]> = {};
  const days: { employee: Employee; date: string; day: EnteredDay }[] = [];
  for (const punch of punches) {
    const key = String(punch.key);
    const [account, date = ''] = key.split(' ');
    const employee = employees.find(({ account_id }) => String(account_id) === account);
    if (!employee) throw notFound(`The row ${key}`);
    try {
      const start = readTime(punch.start);
      // In English, a day that began at 8:00 and ended at "4:30" ended in the afternoon.
      const end = readTime(punch.end, languageOf(request) === 'en' ? start : undefined);
      // The table of corrections has no cost centers, so the day's stored one is kept.
      const { cost_center } = findDay(service, request, employee, date) ?? {};
      const entries = {
        cost_center,
        ...punch,
        start,
        end,
        break_minutes: Number(punch.break_minutes),
      };
      days.push({ employee, date, day: checkDay(service, request, employee, date, entries) });
    } catch (refusal) {
      reasons[key] = getReasons(refusal);
    }
  }
  if (Object.keys(reasons).length) throw new Refusal(400, reasons);
  for (const { employee, date, day } of days) storeDay(service, request, employee, date, day);
  return days.length;
}

/**
 * "4:30 pm" and "16:30" become "16:30". A time without "am" or "pm" is the one that makes a plausible shift:
 * after a start at 8:00, "4:30" is in the afternoon; after a start at 22:00, "6:00" is in the morning.
 */
function readTime(typed = '', start = '') {
  const found = /^(\d{1,2})(?::?(\d\d))? ?(?:([ap])m?)?$/i.exec(typed.trim());
  if (!found) return typed;
  const [, hours = '', minutes = '00', half] = found;
  const write = (hour: number) => `${String(hour).padStart(2, '0')}:${minutes}`;
  const morning = write(half ? Number(hours) % 12 : Number(hours));
  const isShort = !half && !hours.startsWith('0') && Number(hours) < 12;
  const isAfternoon = half
    ? half.toLowerCase() === 'p'
    : isShort && countMinutes({ start, end: morning, break_minutes: 0 }) <= 0;
  return isAfternoon ? write((Number(hours) % 12) + 12) : morning;
}
