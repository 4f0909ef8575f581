/*
 * Turns a question about worked hours into an answer, with the workdays grouped into weeks on the
 * way. `tellHours` settles the people, the right to see them and the period first, because the
 * workdays, the totals and the linked report all depend on these. The rows that `listWeeks` makes
 * then feed the sentence, the table and the chart, so all three show the same numbers. Minutes are
 * the unit until the writing helpers turn them into hours for display.
 */
import { Temporal } from 'temporal-polyfill';
import { text } from '../../data/languages';
import { startOfWeek } from '../../data/timeOff';
import { settingsOf } from '../../data/users';
import type { Workday } from '../../data/workdays';
import { formatPeriod } from '../../dayFormats';
import { toPeriodParameters } from '../../reports/selectors/periods';
import { listHours } from '../../timesheet';
import type { Answer, Asker } from '../Answer';
import type { Period } from '../findPeriod';
import { linkPage } from '../pages';
import { listPeople, type Question } from '../Question';
import { requireManager } from '../rights';
import {
  createChart,
  drawChart,
  drawPaths,
  escapeMarkdown,
  formatHours,
  toHours,
  writeTable,
} from '../writing';
import { tellDetails } from './people';

/** A day's regular work, in minutes. */
const REGULAR = 450;

/** Hours and overtime by week: in a sentence, a table, a chart and a diagram, or as a chart alone. */
export function tellHours(question: Question): Answer {
  const { asker, today, isChart } = question;
  const { say, language } = asker;
  const { name, people } = listPeople(question, 'self');
  // The result isn't used, so this call can stop the answer only by throwing. It stands before
  // `listHours`, so that no hours are read for somebody it turns down.
  requireManager(asker, people);
  // Compares objects, not ids: the single person in the list has to be the very object in
  // `asker.person`.
  const isOwn = people.length === 1 && people[0] === asker.person;
  const monday = startOfWeek(today);
  // Four whole weeks, without the current one: if this week starts on the 29th, they run from the
  // 1st to the 28th.
  const lastWeeks = { from: monday.subtract({ weeks: 4 }), to: monday.subtract({ days: 1 }) };
  const asked = question.period ?? lastWeeks;
  // Reports end yesterday, so the answer does, too, unless it is about the user or about today alone.
  const isTodayLeftOut = !isOwn && [asked.to, today].every((day) => isAfter(day, asked.from));
  const lastDay = today.subtract({ days: 1 });
  // With today the 10th, the 8th to the 12th becomes the 8th to the 9th. A period that starts
  // today stays whole, since the cut would put its end before its start, and one from the 1st to
  // the 5th has nothing to cut.
  const period = isTodayLeftOut && isAfter(asked.to, lastDay) ? { ...asked, to: lastDay } : asked;
  const workdays = listHours(asker.service, asker.request, people, period);
  // A week without workdays gets no row, so the list is empty exactly if `listHours` found
  // nothing.
  const weeks = listWeeks(workdays, period);
  const total = sum(weeks, ({ minutes }) => minutes);
  const overtime = sum(weeks, (week) => week.overtime);
  const values = {
    period: formatPeriod(period, language),
    hours: formatHours(total),
    overtime: formatHours(overtime),
  };
  // Escaped for the Markdown messages. The chart's title and the report's parameters take the name
  // as it is.
  const nameText = escapeMarkdown(name);
  // Details belong to one person. For none or several, `details` is empty, and `tell` drops it
  // instead of opening the message with a blank paragraph.
  const [person, ...others] = people;
  const details = person && !others.length ? tellDetails(question, person) : '';
  const tell = (...parts: string[]) => [details, ...parts].filter(Boolean).join('\n\n');
  // Comes before the check of `isChart`, so that a question for a chart alone also gets a sentence
  // if there is nothing to draw.
  if (!weeks.length) return { message: tell(say(TEXTS.nothing, { ...values, name: nameText })) };

  // The chart and the table both find a week's name by its position, so `names` has to keep the
  // order of `weeks`.
  const names = weeks.map((week) => formatPeriod(week, language, 'short'));
  // The regular part is what remains after overtime, so the two series add up to the week: 2400
  // minutes with 150 of overtime give 2250 and 150.
  const chart = createChart(say(TEXTS.title, { name }), say(TEXTS.hours), names, [
    { name: say(TEXTS.regular), data: weeks.map((week) => toHours(week.minutes - week.overtime)) },
    { name: say(TEXTS.overtime), data: weeks.map((week) => toHours(week.overtime)) },
  ]);
  if (isChart) return { message: { type: 'highchart', response: { chart } } };
  const sentence = say(TEXTS.sentence, { ...values, name: nameText });
  const table = writeTable(
    [say(TEXTS.week), say(TEXTS.hours), say(TEXTS.overtime)],
    weeks.map((week, index) => [
      names[index] ?? '',
      formatHours(week.minutes),
      formatHours(week.overtime),
    ]),
  );
  return {
    message: tell(
      sentence,
      table,
      drawChart(chart),
      say(TEXTS.pay),
      drawPay(asker, total, overtime),
    ),
    sources: [
      // Links to the timesheet if no report shows the hours: employees have none, and reports lack today.
      isOwn && (!settingsOf(asker.person).isManager || isAfter(period.to, lastDay))
        ? toTimesheet(asker)
        : toReport(question, period, { name, people }),
    ],
  };
}

/**
 * Strictly later: equal days give false, which keeps `tellHours` from cutting a period of a single
 * day.
 */
const isAfter = (day: Temporal.PlainDate, other: Temporal.PlainDate) =>
  Temporal.PlainDate.compare(day, other) > 0;

/** A diagram of how hours get paid: a manager has to approve overtime first. */
function drawPay({ say }: Asker, total: number, overtime: number) {
  // The amounts of the two paths add up to the first label: 2400 minutes with 180 of overtime
  // split into 2220 and 180.
  const [hours, payroll] = [formatHours(total), say(TEXTS.payroll)];
  return drawPaths([
    [hours, `${say(TEXTS.regular)}: ${formatHours(total - overtime)}`, payroll],
    [hours, `${say(TEXTS.overtime)}: ${formatHours(overtime)}`, say(TEXTS.manager), payroll],
  ]);
}

/** The period's weeks. The first and the last may be shorter than others. */
function listWeeks(workdays: Workday[], period: Period) {
  // The keys are text because a `Map` compares objects by identity, so two equal dates would open
  // two weeks. Workdays of several people in the same week add up in one entry, and the weeks keep
  // the order in which they first appear.
  const weeks = new Map<string, { minutes: number; overtime: number }>();
  for (const { date, minutes } of workdays) {
    const monday = startOfWeek(Temporal.PlainDate.from(date)).toString();
    const week = weeks.get(monday) ?? { minutes: 0, overtime: 0 };
    week.minutes += minutes;
    // Overtime counts for each workday before anything is added up, so a short day doesn't make up
    // for a long one: 510 and 400 minutes give 60 of overtime, although their sum is just 10 above
    // two regular days.
    week.overtime += Math.max(minutes - REGULAR, 0);
    weeks.set(monday, week);
  }
  return [...weeks].map(([monday, week]) => {
    // Cuts the week to the period: if that runs from the 3rd to the 16th and weeks start on the
    // 1st, 8th and 15th, the first is shown as 3rd to 7th and the last as 15th to 16th.
    const from = Temporal.PlainDate.from(monday);
    const to = from.add({ days: 6 });
    return {
      ...week,
      from: isAfter(period.from, from) ? period.from : from,
      to: isAfter(to, period.to) ? period.to : to,
    };
  });
}

/**
 * Starts at 0, so `tellHours` can format both totals before it checks whether there are any weeks.
 */
const sum = <Row>(rows: Row[], read: (row: Row) => number) =>
  rows.reduce((total, row) => total + read(row), 0);

const toTimesheet = ({ say }: Asker) => linkPage('time/timesheet/timesheets', say(TEXTS.timesheet));

/**
 * A link to the report with the employees, the days and the total of the agent's answer. Its charts show the
 * total at once, while the table has it below its last row.
 */
function toReport(
  { asker, today, group, people: named }: Question,
  { from, to }: Period,
  { name, people }: ReturnType<typeof listPeople>,
) {
  const days = toPeriodParameters({ from: String(from), to: String(to) }, today);
  // The report is narrowed by accounts or by department, not by both. Named people, the team or a
  // question without a group go by accounts; `all` gets neither filter, and another group becomes
  // the department to look for.
  const isListed = named.length > 0 || !group || group === 'team';
  const members = {
    accounts: people.map(({ account_id }) => account_id).join(),
    object_type: people.length === 1 ? 'ACCOUNT_LIST' : 'GROUP',
    object_name: name,
  };
  const parameters = {
    showCharts: true,
    initialReportGlobalFilters: [
      ['Date', 'Period', days],
      ...(isListed ? [['AccountList', 'AccountList', members]] : []),
    ],
    initialReportColumnFilters: isListed || group === 'all' ? [] : [['Department', '=', group]],
  };
  // Each value becomes JSON and is then encoded, since quotes, brackets or an `&` in a name would
  // otherwise break the query. An empty list of filters turns into `%5B%5D`.
  const query = Object.entries(parameters).map(
    ([key, value]) => `${key}=${encodeURIComponent(JSON.stringify(value))}`,
  );
  return linkPage(`reports/library/detailed_hours?${query.join('&')}`, asker.say(TEXTS.report));
}

/**
 * The placeholders in braces are the keys of the values given to `say`, so a new or renamed one
 * has to change in all three languages and at the call.
 */
const TEXTS = {
  sentence: text(
    '**{name}** worked **{hours}** hours, {overtime} of them overtime ({period}).',
    '**{name}**: **{hours}** Stunden, davon {overtime} Überstunden ({period}).',
    '**{name}** : **{hours}** heures, dont {overtime} supplémentaires ({period}).',
  ),
  nothing: text(
    'No hours for {name} in this period ({period}).',
    'In dieser Zeit ({period}) gibt es keine Stunden: {name}.',
    'Il n’y a pas d’heures pour {name} sur cette période ({period}).',
  ),
  title: text('Hours by week: {name}', 'Stunden nach Woche: {name}', 'Heures par semaine : {name}'),
  week: text('Week', 'Woche', 'Semaine'),
  hours: text('Hours', 'Stunden', 'Heures'),
  regular: text('Regular', 'Regulär', 'Normales'),
  overtime: text('Overtime', 'Überstunden', 'Heures sup.'),
  pay: text(
    'This is how they get paid:',
    'So werden sie bezahlt:',
    'Voici comment elles sont payées :',
  ),
  manager: text('Manager approves', 'Führungskraft genehmigt', 'Le responsable approuve'),
  payroll: text('Payroll', 'Lohnbuchhaltung', 'Paie'),
  timesheet: text('Timesheet', 'Stundenzettel', 'Feuille de temps'),
  report: text('Detailed hours', 'Stundendetails', 'Heures détaillées'),
};
