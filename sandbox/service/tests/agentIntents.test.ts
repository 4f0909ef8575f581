/*
 * Asks the assistant questions in three languages and checks the kind and the words of its
 * replies, and often also what the service has stored afterwards. Each test starts from a reset
 * sandbox and signs in its own browser; those that depend on the date first set the service's
 * clock. Replies are compared as the JSON text that ask returns, so a line break or backslash in
 * an expected answer is written in its escaped form. The tests of findPeriod at the end call it
 * directly and need no browser.
 */
import { Temporal } from 'temporal-polyfill';
import { beforeEach, expect, test } from 'vitest';
import { findPeriod } from '../agents/findPeriod';
import { intents } from '../agents/intents';
import { act, ask, follow } from './askAgent';
import { callSandbox, runService, TestBrowser } from './TestBrowser';

runService();
beforeEach(() => callSandbox('POST', 'reset'));

/** Kinds of the assistant's replies that only follow another reply, each with that reply's kind. */
const BEGINNINGS: Record<string, string> = {
  job_progress: 'text',
  async_response: 'plan_staffing',
};

/** Signs in a manager whose replies aren't streamed, which would make the tests slower. */
const signInManager = () => TestBrowser.signIn(1002);

test.each(['en', 'de', 'fr'] as const)('each intent answers its example: %s', async (language) => {
  const browser = await signInManager();
  // All examples are asked at the same time, each in a new session, and Promise.all keeps the
  // replies in the order of the intents.
  const replies = await Promise.all(
    intents.map(({ example }) => ask(browser, example[language], language)),
  );
  // An intent whose kind comes only as a later reply is expected to begin with another one: for
  // "async_response" the first reply is "plan_staffing".
  expect(replies.map((reply) => reply.kind)).toEqual(
    intents.map(({ kind }) => BEGINNINGS[kind] ?? kind),
  );
});

test.each([
  [1001, 'en', ['text', 'calendar', 'card']],
  [1002, 'de', ['text', 'calendar', 'card']],
  [1001, 'fr', ['text', 'calendar', 'card']],
  [1003, 'en', ['text', 'card', 'rich_text']],
] as const)('what agents greet with can be asked: %i, %s', async (user, language, kinds) => {
  const browser = await TestBrowser.signIn(user);
  const headers = { 'Accept-Language': language };
  // The questions are those of the first agent in the list, and the kinds in the table above
  // follow their order.
  const [{ exampleQuestions }] = await browser.get('/ui/ai/agents/list', headers);
  const replies = await Promise.all(
    exampleQuestions.map((example: string) => ask(browser, example, language)),
  );
  expect(replies.map(({ kind }) => kind)).toEqual(kinds);
});

test('questions go on with what was said before, and whom they mean is asked', async () => {
  const browser = await signInManager();
  // Each row holds a question, the kind of its reply, and texts the reply must contain. The order
  // matters: "And Amélie?" names no month and gets December from the first question, and a bare
  // "Zoé" is enough to make "Her hours last week" hers. The loop therefore awaits each reply
  // before it asks on, although ask opens a new session every time.
  for (const [question, kind, ...parts] of [
    ['My hours in December', 'text', 'Jörg Weißmüller', '(December 1'],
    ['What can I do next?', 'clickable_suggestions'],
    ['And Amélie?', 'text', 'Amélie Novak', '(December 1'],
    ['As a chart', 'highchart', 'Amélie Novak'],
    ['And those of Maintenance in November?', 'text', 'Maintenance', '(November 1'],
    ['Zoé', 'composite_card', 'Zoé Lefèvre-Dubois'],
    ['Her hours last week', 'text', 'Zoé Lefèvre-Dubois'],
    ['Hours of Priya', 'clickable_suggestions', 'Hours of Priya Nair'],
    ['Hours of Priya Nair', 'text', 'Priya Nair'],
    ['Colorless green ideas', 'clickable_suggestions', 'didn’t understand'],
  ]) {
    const reply = await ask(browser, question ?? '');
    // The question stands on both sides only so that a failure shows which one it was.
    expect([question, reply.kind]).toEqual([question, kind]);
    for (const part of parts) expect(reply.text).toContain(part);
  }
});

test.each([
  ['Recalculate hours of everybody', '17): Everybody (113)?'],
  ['Recalculate last week’s hours', 'only recalculate this week’s hours, not those of other weeks'],
  ['Recalculate hours except for new people', 'Everybody but new people (110)?'],
  ['Recalculate the hours of all except Zoé', 'can’t leave anybody out'],
  ['Refuse Rafael Ibrahim’s time off', 'can’t refuse time off'],
  ['Approve Rafael Ibrahim’s time off', 'can’t approve time off, but you can'],
  [
    'Phone number, job and hours of Rafael Ibrahim',
    '555 0141**\\n- Job: **Planner**\\n\\n**Rafael',
  ],
])('%s: all of it is answered, or refused in words', async (question, answer) => {
  // With this Thursday as today, the current week runs from January 11 to 17, which is the "17)"
  // in the first answer.
  await callSandbox('POST', 'clock', { now: '2027-01-14T12:00-05:00' });
  expect((await ask(await TestBrowser.signIn(), question)).text).toContain(answer);
});

test('a name is no markup, whatever it holds', async () => {
  const browser = await TestBrowser.signIn(1122);
  // Four backslashes here are two in the JSON text, and so one in the reply itself: it stands
  // before the "#" or "<" and keeps Markdown from reading that as markup.
  for (const [question, name] of [
    ['Hours of Priya', 'Priya Nair \\\\#2'],
    ['Hours of Ada', 'Ada \\\\<img'],
  ] as const) {
    expect((await ask(browser, question)).text).toContain(name);
  }
});

test.each([
  [1001, 'en', 'How many hours did I work today?', 0, '2027-03-31T19:30-04:00', '20:30-04:00'],
  [
    1002,
    'de',
    'Wie viele Stunden habe ich gestern gearbeitet?',
    1,
    '2027-04-01T01:30+02:00',
    '09:30+02:00',
  ],
] as const)(
  'hours are those of the timesheet, by the employer’s day: %i',
  async (user, language, question, daysAgo, moment, later) => {
    const browser = await TestBrowser.signIn(user);
    // The user clocks in at 16:10 and never out, so the hours of that day still grow as the clock
    // moves on.
    await callSandbox('POST', 'clock', { now: '2027-03-31T16:10-04:00' });
    await browser.call('PUT', '/ui/time/clock', { clocked_in: true });
    // The later time is joined to the date of the first: "2027-03-31T" and "20:30-04:00". For user
    // 1001 the two moments lie on either side of midnight in UTC, for user 1002 on either side of
    // midnight at UTC-4, so a day taken from the wrong zone would show.
    for (const now of [moment, `${moment.slice(0, 11)}${later}`]) {
      await callSandbox('POST', 'clock', { now });
      // PlainDate takes the date as it is written and ignores the offset. For
      // "2027-04-01T01:30+02:00" less one day this is March 31, which is what "gestern" means to
      // that user.
      const date = Temporal.PlainDate.from(now).subtract({ days: daysAgo }).toString();
      const { days } = await browser.get('/ui/time/timesheet');
      const { minutes } = days.find((day: { date: string }) => day.date === date);
      expect(minutes).toBeGreaterThan(0);
      // Minutes are shown as on a clock: 125 become "2:05".
      const time = `${Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`;
      expect((await ask(browser, question, language)).text).toContain(`**${time}**`);
    }
  },
);

test.each([
  ['How many hours did the team work last month?', 'Last month'],
  ['Hours of Maintenance in October', '2026-10-01'],
  ['Hours of Priya Nair this month', '2027-01-01'],
  ['Everybody’s hours last week', 'Last week'],
])('%s: the source has the same total', async (question, days) => {
  await callSandbox('POST', 'clock', { now: '2027-01-14T12:00-05:00' });
  const browser = await TestBrowser.signIn(1001);
  const { text, sources } = await ask(browser, question);
  // The link of the first source carries the report's path and, in its parameters, the selectors
  // and filters as JSON. The test runs the report with them, as a client that opens the link could
  // do.
  const [route = '', query] = sources[0].link.split('?');
  const parameters = new URLSearchParams(query);
  const read = (name: string) => JSON.parse(parameters.get(name) ?? '');
  const given: [string, string, Record<string, string>][] = read('initialReportGlobalFilters');
  // A filter comes in the link as field, operator and value, but the report is run with an object
  // that holds a list of values.
  const filters = read('initialReportColumnFilters').map(([field_name, name, value]: string[]) => ({
    field_name,
    operator: { name },
    values: [value],
  }));
  // The last part of the path, in capitals, is the key of the report.
  const key = route.split('/').at(-1)?.toUpperCase();
  const { settings, report } = await browser.get(`/ui/reports/${key}/settings/-1`);
  const selectors = given.map(([type, name, parameters]) => ({ type, name, parameters }));
  // The report's own settings are sent too, with only their selectors and filters replaced by
  // those of the link.
  const { body } = await browser.call('POST', `/ui/reports/${key}/execution`, {
    ...settings,
    selectors,
    filters,
  });
  const total = body.footer.report_totals.find(
    ({ column_name }: { column_name: string }) => column_name === 'Hours',
  );
  expect(text).toContain(`**${total.value}**`);
  // The empty default covers a link without selectors, for which both names are undefined.
  const [{ FromDate, CalendarType } = {}] = selectors.map(({ parameters }) => parameters);
  const { ranges } = report.selectors.find(({ name }: { name: string }) => name === 'Period')
    .options.types[0];
  const range = ranges.find((one: Record<string, string>) => one.CalendarType === CalendarType);
  // A period of fixed dates is known by its first day, such as 2026-10-01 for October. One without
  // a first day, such as last month, is known by its calendar type, whose label is looked up in
  // the report's own list of ranges.
  expect(FromDate ?? range.label).toBe(days);
});

test.each([
  ['en', 'How many vacation days do I have?'],
  ['de', 'Wie viele Urlaubstage habe ich noch?'],
  ['fr', 'Combien de jours de congé me reste-t-il ?'],
] as const)(
  'who asks how much time off is left is told, and asked for nothing: %s',
  async (language, question) => {
    const browser = await signInManager();
    expect((await ask(browser, question, language)).kind).toBe('card');
  },
);

test('nobody hears what they may not see', async () => {
  const browser = await TestBrowser.signIn(1003);
  const questions = [
    'Hours of Jörg',
    'Who is off next week?',
    'Time off of Jörg',
    'Everyone’s missing punches',
    'Which hours do I need to approve?',
    'Recalculate hours',
    'Plan next year’s staffing',
    'Are there enough people?',
    'Who has no bank account?',
  ];
  const replies = await Promise.all(questions.map((question) => ask(browser, question)));
  // Comparing a list of answers instead of one result shows which question was wrongly answered.
  expect(replies.map(({ text }) => text.includes('Only managers'))).toEqual(
    questions.map(() => true),
  );
  // Who somebody is may still be asked, but the answer leaves out their vacation.
  expect((await ask(browser, 'Who is Jörg?')).text).not.toContain('Vacation');
  expect((await browser.call('GET', '/ui/time/wrong-punches')).status).toBe(400);
});

test('punches are put right in a table, all or none', async () => {
  const browser = await TestBrowser.signIn();
  const path = '/ui/time/wrong-punches';
  const { total } = await browser.get(path);
  const table = await ask(browser, 'Which of my team’s punches are missing?');
  const [first, second] = table.message.response.rows;
  const send = (rows: object[]) => act(browser, table, 'accept', { response: { rows } });
  // An end at 06:00 lies before the start of this row, so the service refuses it.
  const wrong = { ...second, end: '06:00' };
  const refused = await send([{ ...first, end: '17:30' }, wrong]);
  expect(refused.body.user_messages).toMatchObject([
    { text: `${second.employee}: The end must be later than the start.` },
  ]);
  // The first row was valid, yet the total is as before: one bad row keeps the whole table from
  // being saved.
  expect((await browser.get(path)).total).toBe(total);
  // The second row goes back just as it came, and only the completed one is counted as saved.
  const saved = await follow(browser, await send([{ ...first, end: '17:30' }, second]));
  expect(saved.message.response).toContain(': 1.');

  // The rows are taken from two separate pages, sorted by employee, to show that rows which were
  // never on one page together can be saved in one request.
  const pages = await Promise.all(
    [1, 3].map((page) => browser.get(`${path}?page=${page}&size=2&sort=employee`)),
  );
  const [early, late] = pages.map(({ rows }) => rows[0]);
  const put = async (rows: object[]) => (await browser.call('PUT', path, { rows })).body;
  // Errors come under the id of their row, and only the row with the unreadable time has one.
  expect(
    await put([
      { ...early, end: '17:00' },
      { ...late, end: 'five' },
    ]),
  ).toEqual({
    [late.id]: ['Enter when the day began and ended.'],
  });
  const ends = ['4:30', '5:15 pm'];
  const corrected = [early, late].map((row, index) => ({ ...row, end: ends[index] }));
  expect(await put(corrected)).toEqual({ saved: 2 });
  // Three rows are gone: one was completed through the assistant's table, two through this
  // request.
  expect((await browser.get(path)).total).toBe(total - 3);
});

// An end without "am" or "pm" is taken as the next such time after the start. After 08:00, "4:30"
// can only be 16:30 on the same day; after 22:00, "6:00" comes first as 06:00 the next morning. An
// end that says "am" or "pm" is taken at its word.
test.each([
  ['08:00', '4:30', '16:30'],
  ['1:00 pm', '5:30', '17:30'],
  ['22:00', '6:00', '06:00'],
  ['6:30 pm', '6:30 am', '06:30'],
])('a day from %s to %s ends at %s', async (start, end, stored) => {
  const browser = await TestBrowser.signIn();
  const { days } = await browser.get('/ui/time/timesheet');
  // Any day that has a start but no end will do. The row is named by the employee's number and
  // this date.
  const { date } = days.find((day: { start?: string; end?: string }) => day.start && !day.end);
  const rows = [{ key: `1001 ${date}`, start, end, break_minutes: 30 }];
  const { body } = await browser.call('PUT', '/ui/time/wrong-punches', { rows });
  expect(body).toEqual({ saved: 1 });
  const saved = (await browser.get('/ui/time/timesheet')).days;
  expect(saved.find((day: { date: string }) => day.date === date).end).toBe(stored);
});

test('hours are confirmed, a plan becomes a checklist, and a rating reaches HR', async () => {
  const browser = await TestBrowser.signIn();
  const hours = await ask(browser, 'Which hours do I need to approve?');
  await act(browser, hours, 'accept', hours.message);
  // Once the hours are approved, the same question finds none left and is answered with plain
  // text.
  expect((await ask(browser, 'Which hours do I need to approve?')).kind).toBe('text');

  const plan = await ask(browser, 'A plan for a new colleague');
  const answer = (input: object) => ({ user_input: JSON.stringify(input) });
  // A plan without a name is refused, and the same reply can then still be accepted with one.
  expect((await act(browser, plan, 'accept', answer({}))).status).toBe(400);
  await act(browser, plan, 'accept', answer({ name: 'Ravi <b>', tools: { Badge: true } }));
  const { items } = await browser.get('/ui/checklists');
  // The name comes back with its "<b>" unchanged, so it is stored as typed. Only the tool that was
  // ticked becomes an item.
  expect(items.at(-1)).toMatchObject({
    title: 'First week: Ravi <b>',
    items: [{ title: 'Order: Badge' }, { title: 'Welcome Ravi <b>' }],
  });

  const cards = await ask(browser, 'Rate my week');
  const week = { buttons: ['Good'], checkboxes: [], inputs: {} };
  await act(browser, cards, 'accept', answer({ week }));
  expect((await browser.get('/ui/hr/questions')).items).toEqual([{ id: 1, text: 'My week: Good' }]);
});

// Today is Wednesday, August 4, 2027, and a date without a year means the next one: August 3 has
// just passed and falls in 2028, and so does March. "8/9" is August 9 in English, while "9/10" is
// October 9 in French. February 29 does not exist in 2029, so that date is passed over for the
// next one in the question. The verb "may" is not taken for the month.
test.each([
  ['Who is off next week?', 'en', '2027-08-09', '2027-08-15'],
  ['Two days from 3 August', 'en', '2028-08-03', '2028-08-03'],
  ['August 5th to 7th October', 'en', '2027-08-05', '2027-10-07'],
  ['from 9 to 13 August', 'en', '2027-08-09', '2027-08-13'],
  ['8/9 – 8/13', 'en', '2027-08-09', '2027-08-13'],
  ['2029-02-29 or 2028-02-29', 'en', '2028-02-29', '2028-02-29'],
  ['What may I do on Friday?', 'en', '2027-08-06', '2027-08-06'],
  ['Urlaub vom 9. bis 13.8.', 'de', '2027-08-09', '2027-08-13'],
  ['Wer fehlt im März?', 'de', '2028-03-01', '2028-03-31'],
  ['Morgen frei', 'de', '2027-08-05', '2027-08-05'],
  ['du 9 au 13 août', 'fr', '2027-08-09', '2027-08-13'],
  ['9/10 et 12/10', 'fr', '2027-10-09', '2027-10-12'],
] as const)('"%s" (%s) means %s to %s', (question, language, from, to) => {
  const today = Temporal.PlainDate.from('2027-08-04');
  // The last argument says whether a date without a year is looked for in the past; here it is
  // looked for ahead.
  const period = findPeriod(question, today, language, false);
  expect([period?.from.toString(), period?.to.toString()]).toEqual([from, to]);
});

test('what lies back is meant where hours are asked for', () => {
  const today = Temporal.PlainDate.from('2027-08-04');
  // Looking back from the same Wednesday, October is that of 2026 and Friday is July 30. "this may
  // do" holds no date at all, hence the undefined.
  const find = (question: string) => findPeriod(question, today, 'en', true)?.from.toString();
  expect(['in October', 'on Friday', 'this may do'].map(find)).toEqual([
    '2026-10-01',
    '2027-07-30',
    undefined,
  ]);
});
