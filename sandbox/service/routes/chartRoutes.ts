/*
 * Serves the data for four charts about the workforce and stores the drawing type that a user
 * picks for a chart. The GET handler settles on the people and lists their workdays, then hands
 * these to the draw functions, which return plain objects with labels in the request's language.
 * `drawOvertime` and `drawPresence` read the same workdays, so the range loaded by the handler
 * must reach back as far as both of them look. Chosen types live in `service.data.chartTypes`,
 * keyed by account and chart ID, and `addType` merges them into the first two charts.
 */
import { Router } from 'express';
import type { Temporal } from 'temporal-polyfill';
import type { Employee } from '../data/employees';
import { type Language, languageOf, text } from '../data/languages';
import { startOfWeek, timeOffKinds } from '../data/timeOff';
import { listWorkdays, type Workday } from '../data/workdays';
import { getDepartment } from '../data/workplaces';
import { employeesOf, getLocalTime, getSignedIn } from '../people';
import { fail } from '../refusals';
import type { Service } from '../Service';
import { getSelection, resolveSelection } from '../selections';
import { getWorkRecords } from '../timesheet';

/** A day's regular work, in minutes. */
const REGULAR = 450;
/**
 * The hours that the heatmap has columns for. A cell refers to an hour by its index here, so the
 * axis labels and the cells must both come from this list.
 */
const HOURS = [6, 8, 10, 12, 14, 16, 18];
/**
 * January 5, 1970 was a Monday (`Date.UTC` counts months from 0). Adding 0 to 4 days to it gives a
 * date for each name in `nameWeekdays`.
 */
const MONDAY = Date.UTC(1970, 0, 5);
const DAY = 86_400_000;

/** What a chart of categories can be drawn as. */
const TYPES = ['VBAR', 'HBAR', 'LINE'];

/** Charts as plain data, which the client draws. */
export function chartRoutes(service: Service) {
  const router = Router();

  router.get('/ui/reports/charts', (request, response) => {
    const language = languageOf(request);
    const session = service.sessions.require(request);
    // A selection saved for the charts narrows them to its people. Without one, they cover
    // everyone that `employeesOf` returns for the session.
    const chosen = service.data.chosenSelections.get('charts');
    const people = chosen
      ? resolveSelection(service, session, getSelection(service, chosen.id))
      : employeesOf(service, session);
    const { account_id } = getSignedIn(service, request);
    const today = getLocalTime(service, request).toPlainDate();
    // Adds the type that this account stored for the chart, under a key such as "12 overtime", or
    // else the usual one. The key must be built as in the PUT handler below, or stored choices are
    // no longer found.
    const addType = <Drawn extends { id: string }>(drawn: Drawn, usual = 'VBAR') => ({
      ...drawn,
      type: service.data.chartTypes.get(`${account_id} ${drawn.id}`) ?? usual,
    });
    // Starts on the first day of the month a year ago, because `drawOvertime` begins with that
    // month and would otherwise miss its first days.
    const workdays = listWorkdays(
      people,
      { from: today.subtract({ years: 1 }).with({ day: 1 }), to: today },
      getWorkRecords(service, request),
    );
    response.json({
      charts: [
        // Horizontal bars leave room for the names of departments.
        addType(drawDepartments(people, language, today), 'HBAR'),
        addType(drawOvertime(workdays, language, today)),
        drawTimeOff(people.length, language),
        drawPresence(workdays, language, today),
      ],
    });
  });

  // A body without a type turns into the text "undefined", which isn't in `TYPES` and is refused
  // with 400 like any other unknown type.
  router.put('/ui/reports/charts/:id/type', (request, response) => {
    const type = String(request.body?.type);
    if (!TYPES.includes(type)) throw fail(400, 'UNKNOWN_TYPE', `Nothing is drawn as "${type}".`);
    const { account_id } = getSignedIn(service, request);
    service.data.chartTypes.set(`${account_id} ${request.params.id}`, type);
    response.json({ type });
  });
  return router;
}

type Day = Temporal.PlainDate;

/** How many of the current employees are in each department, and were five and ten years ago. */
function drawDepartments(people: Employee[], language: Language, today: Day) {
  // The order of these names ties the counts to the categories: each series lists its numbers in
  // the same order. A department of today's people keeps its place even if nobody in it was hired
  // by an earlier date; its count is then 0.
  const names = [...new Set(people.map((person) => getDepartment(person).display_name))].sort();
  return {
    id: 'departments',
    title: text('People by department', 'Personen nach Abteilung', 'Personnes par service')[
      language
    ],
    chart: {
      chart: { type: 'column' },
      legend: { enabled: true },
      xAxis: { categories: names },
      series: [10, 5, 0].map((ago) => {
        // The comparison with `hired_on` is one of texts, which matches the calendar only while
        // both are written as year, month, day. With today as 2025-06-10, the three series count
        // the people hired by 2015-06-10, 2020-06-10 and 2025-06-10, and are named 2015, 2020 and
        // 2025.
        const day = today.subtract({ years: ago }).toString();
        const hired = people.filter(({ hired_on }) => hired_on <= day);
        const data = names.map(
          (name) => hired.filter((person) => getDepartment(person).display_name === name).length,
        );
        return { name: day.slice(0, 4), data };
      }),
    },
  };
}

/** Hours beyond the regular ones, by month; a click shows the weekdays. */
function drawOvertime(workdays: Workday[], language: Language, today: Day) {
  // The twelve months before the current one, oldest first. In March 2025, they run from March
  // 2024 to February 2025, so the unfinished month is left out.
  const months = Array.from({ length: 12 }, (_, i) => today.subtract({ months: 12 - i }));
  // Adds up the minutes beyond `REGULAR` and turns them into hours with one decimal: dividing by 6
  // gives tenths of an hour, which are rounded and divided by 10. Days of 500, 470 and 400 minutes
  // yield 50 + 20 + 0 = 70, then 12 tenths, then 1.2. A short day counts as 0 and doesn't offset a
  // long one.
  const sum = (days: Workday[]) =>
    Math.round(days.reduce((total, { minutes }) => total + Math.max(minutes - REGULAR, 0), 0) / 6) /
    10;
  const format = new Intl.DateTimeFormat(language, { month: 'short', timeZone: 'UTC' });
  const byMonth = months.map((month) => {
    const key = month.toString().slice(0, 7);
    // `Date.UTC` counts months from 0, while `Temporal` counts from 1. The formatter uses UTC too,
    // since the first of a month at midnight UTC is still the previous month in zones further
    // west.
    const name = format.format(Date.UTC(month.year, month.month - 1, 1));
    return { key, name, days: workdays.filter(({ date }) => date.startsWith(key)) };
  });
  return {
    id: 'overtime',
    title: text('Overtime by month', 'Überstunden nach Monat', 'Heures sup. par mois')[language],
    chart: {
      chart: { type: 'column' },
      tooltip: { valueSuffix: ' h' },
      yAxis: { title: { text: text('Hours', 'Stunden', 'Heures')[language] } },
      series: [
        {
          name: text('Overtime', 'Überstunden', 'Heures sup.')[language],
          data: byMonth.map(({ key, name, days }) => ({ name, y: sum(days), drilldown: key })),
        },
      ],
      drilldown: {
        series: byMonth.map(({ key, name, days }) => ({
          id: key,
          name,
          data: nameWeekdays(language).map((weekday, i) => [
            weekday,
            sum(days.filter(({ date }) => getWeekday(date) === i)),
          ]),
        })),
      },
    },
  };
}

/**
 * Derives the days from the number of people alone and reads no time-off records. Ten people give
 * slices of 140, 63 and 17 days, labeled 64%, 29% and 8%.
 */
function drawTimeOff(people: number, language: Language) {
  const { VACATION, CARE_LEAVE } = timeOffKinds;
  const sickLeave = text('Sick leave', 'Krankheit', 'Maladie');
  const slices = [
    [VACATION.label[language], people * 14],
    [sickLeave[language], people * 6 + 3],
    [CARE_LEAVE.label[language], people + 7],
  ];
  return {
    id: 'timeOff',
    title: text('Time off by type', 'Abwesenheit nach Art', 'Absences par type')[language],
    chart: {
      legend: { enabled: true },
      plotOptions: {
        pie: { dataLabels: { enabled: true, format: '{point.percentage:.0f}%' } },
      },
      series: [{ type: 'pie', name: text('Days', 'Tage', 'Jours')[language], data: slices }],
    },
  };
}

/** How many employees were at work at each hour, on average over four weeks. */
function drawPresence(workdays: Workday[], language: Language, today: Day) {
  // Covers exactly 28 days: `from` is included, and `to`, the start of the current week, is not.
  // Each weekday therefore occurs four times, which is why the counts below are divided by 4.
  const monday = startOfWeek(today);
  const [from, to] = [monday.subtract({ weeks: 4 }).toString(), monday.toString()];
  const weekdays = nameWeekdays(language);
  const recent = workdays.filter(({ date }) => date >= from && date < to);
  // Workdays hold a duration but no start, so the start is derived from the account ID and lies
  // between 6 and 9 o'clock. Account 1002 starts at 8 (1002 % 4 is 2); with 450 minutes it is
  // there until 15:30, and so counts at 8, 10, 12 and 14, but not at 16.
  const isThere = ({ account_id, minutes }: Workday, hour: number) => {
    const start = 6 + (account_id % 4);
    return hour >= start && hour < start + minutes / 60;
  };
  return {
    id: 'presence',
    title: text(
      'Attendance by weekday and hour',
      'Anwesenheit nach Tag und Stunde',
      'Présence par jour et heure',
    )[language],
    chart: {
      colorAxis: { min: 0 },
      legend: { enabled: true },
      xAxis: { categories: HOURS.map((hour) => `${hour}:00`) },
      // Reverses the weekdays, since the chart shows the first category at the bottom.
      yAxis: { categories: weekdays.toReversed() },
      plotOptions: { heatmap: { dataLabels: { enabled: true } } },
      series: [
        {
          type: 'heatmap',
          name: text('People', 'Personen', 'Personnes')[language],
          data: weekdays.flatMap((_, day) =>
            HOURS.map((hour, column) => {
              const count = recent.filter(
                (workday) => getWeekday(workday.date) === day && isThere(workday, hour),
              ).length;
              // A cell is column, row and value. Rows count from the bottom, so Monday (0) goes to
              // row 4, in step with the reversed categories above. Ten workdays in four weeks
              // average 2.5 and show as 3.
              return [column, weekdays.length - 1 - day, Math.round(count / 4)];
            }),
          ),
        },
      ],
    },
  };
}

/**
 * Counts weekdays from Monday as 0 to Sunday as 6. A date without a time is parsed as UTC, so
 * `getUTCDay` returns that date's own weekday on any server. Saturday and Sunday match no row of
 * the heatmap or the drilldown, though their overtime still counts in the month's bar.
 */
const getWeekday = (date: string) => (new Date(date).getUTCDay() + 6) % 7;

/** The names of the days from Monday to Friday. */
function nameWeekdays(language: Language) {
  const format = new Intl.DateTimeFormat(language, { weekday: 'short', timeZone: 'UTC' });
  return Array.from({ length: 5 }, (_, i) => format.format(MONDAY + i * DAY));
}
