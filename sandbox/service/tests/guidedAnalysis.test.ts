/*
 * Checks the guided questions of three reports from their templates to the views that the answers
 * produce. A template's prompts are answered in one PUT, which returns the id of a new view; that
 * id then leads to the view's settings and to its explorer view, and the settings are executed as
 * a report. The tests compare the rows with the answers, and recompute from them the name that the
 * view's sentence puts first. The last two tests cover answers that match no data and a required
 * answer left empty.
 */
import { beforeEach, expect, test } from 'vitest';
import type { GuidedAnalysisTemplates } from '../../../ui/platform/orvantis/contract/explorerRecords';
import type { PromptRecord } from '../../../ui/platform/orvantis/contract/promptRecords';
import { callSandbox, runService, TestBrowser } from './TestBrowser';

runService();
beforeEach(() => callSandbox('POST', 'reset'));

/**
 * Goes along both when the settings of a generated view are read and when they are executed.
 */
const EXPLORER_MODE = { 'X-ViewMode-Insight-Explorer': '1' };
const REPORTS = ['DETAILED_HOURS', 'PAYROLL_REGISTER', 'TIME_OFF'];
const getPath = (report: string) => `/ui/reports/${report}`;

/**
 * Lists the types of prompts depth first. A oneOfParameters prompt gives its own type and then
 * those of the prompts nested in its options, to any depth; the empty default covers options
 * without a uiConfig.
 */
const listTypes = (prompts: readonly PromptRecord[] = []): string[] =>
  prompts.flatMap((prompt) => [
    prompt.type,
    ...(prompt.type === 'oneOfParameters'
      ? prompt.settings.options.flatMap(({ uiConfig }) => listTypes(uiConfig))
      : []),
  ]);

test('the questions have prompts of all types', async () => {
  const browser = await TestBrowser.signIn();
  const types = new Set<string>();
  for (const report of REPORTS) {
    const answer: GuidedAnalysisTemplates = await browser.get(`${getPath(report)}/templates`);
    for (const { input_parameters } of answer.templates ?? []) {
      for (const type of listTypes(input_parameters ?? [])) types.add(type);
    }
    const { report: settings } = await browser.get(`${getPath(report)}/settings/-1`);
    // The settings must name the same templates in the same order as the templates request does.
    expect(settings.templates).toEqual(answer.templates?.map(({ name }) => name));
  }
  // The set spans all three reports, so a type that occurs in several questions counts once. A
  // type that no question uses any longer, or a newly used one, changes this number.
  expect(types.size).toBe(21);
});

interface Row {
  values: unknown[];
}

/**
 * Answers are strings, so an answer with several parts is sent as JSON text.
 */
const PERIOD = JSON.stringify({ RangeType: '1', CalendarType: '45', CalendarNWeeks: '12' });

// Each case gives the report, the template, the answers, and for some columns the exact values
// that may remain in the rows. These values are written in the order of a plain sort(), which
// compares character codes: that is why Århus stands after Saint-Étienne. In the cost_centers case
// the chosen centers are excluded, so the expected list is what is left. An empty object, as for
// teams, checks no column values, but the columns and the sentence are still checked.
test.each<[string, string, object, Record<string, string[]>]>([
  [
    'DETAILED_HOURS',
    'overtime',
    { people: '3', least: '0.5', period: PERIOD, jobs: 'Buyer,Planner' },
    { Job: ['Buyer', 'Planner'] },
  ],
  [
    'DETAILED_HOURS',
    'figure',
    { metric: 'Cost_EUR', by: 'Job', step: 'Month', job: 'Buyer' },
    { Job: ['Buyer'] },
  ],
  [
    'DETAILED_HOURS',
    'cost_centers',
    {
      where: JSON.stringify({
        costCenterTree: '0',
        costCenterSelector: '2',
        costCenters: '100,102',
        costCenterIsExcluded: true,
      }),
      counters: JSON.stringify({ main: 'Overtime', second: 'Hours', others: 'Cost_USD' }),
    },
    { CostCenter: ['Newark', 'Oakland', 'Pune', 'Saint-Étienne', 'Århus'] },
  ],
  ['DETAILED_HOURS', 'workers', { costCenters: '201' }, { CostCenter: ['Inbound'] }],
  [
    'DETAILED_HOURS',
    'teams',
    {
      managers: JSON.stringify({ level: 'MANAGED_TEAM', managers: 'MANAGED_TEAM-2' }),
      depth: 'Person',
    },
    {},
  ],
  [
    'DETAILED_HOURS',
    'group',
    { group: JSON.stringify({ group: 'department', department: 'Inbound' }), tree: '1' },
    { Department: ['Inbound'] },
  ],
  [
    'PAYROLL_REGISTER',
    'taxes',
    { tax: JSON.stringify({ ein: '1', tax: 'SUTA' }), pay: 'Gross,Net' },
    { Employer: ['Halden & Voss Inc.'] },
  ],
])(
  '%s: "%s" becomes a view whose sentence names who comes first',
  async (report, name, answers, kept) => {
    const browser = await TestBrowser.signIn();
    const path = getPath(report);
    const { body: id } = await browser.call(
      'PUT',
      `${path}/templates/${name}/actions/generate-report-view`,
      answers,
    );
    const { settings } = await browser.get(`${path}/settings/${id}`, EXPLORER_MODE);
    const { table, explore } = await browser.get(`${path}/settings/${id}/insight-explorer-view`);
    // The saved page is overridden, because the sums below have to cover the rows of the whole
    // result and not one page of it.
    const { body } = await browser.call(
      'POST',
      `${path}/execution`,
      { ...settings, page: undefined },
      EXPLORER_MODE,
    );
    const names: string[] = body.header.columns.map((column: { name: string }) => column.name);
    const { rows, columns, measures } = table.slice;
    // Lists the fields that need a column of their own. The [Measures] entry and the measures with
    // a formula are left out, and a split field is reduced to its base, so that DateSplit.Month
    // would count as Date.
    const fields = [...rows, ...columns, ...measures]
      .filter(({ uniqueName, formula }) => uniqueName !== '[Measures]' && !formula)
      .map(({ uniqueName }) => uniqueName.replace(/Split\..*/, ''));
    expect(names).toEqual(expect.arrayContaining(fields));
    for (const [field, members] of Object.entries(kept)) {
      // Comparing the sorted distinct values finds both a value that should have been filtered out
      // and one that is missing.
      const found = body.body.rows.map(({ values }: Row) => values[names.indexOf(field)]);
      expect([...new Set(found)].sort()).toEqual(members);
    }

    // Finds the column positions of the first row field and the first measure. For a formula, the
    // column is the text between its first pair of double quotes, so sum("Hours") would lead to
    // Hours.
    const [place, value] = [rows[0], measures[0]].map(({ uniqueName, formula }) =>
      names.indexOf(formula ? formula.split('"')[1] : uniqueName),
    );
    // Adds up the measure for each value of the row field; an empty cell counts as 0.
    const sums: Record<string, number> = {};
    for (const { values } of body.body.rows) {
      sums[values[place ?? 0]] = (sums[values[place ?? 0]] ?? 0) + Number(values[value ?? 0] ?? 0);
    }
    // Sorted from the largest sum down, so the first entry is the one that the sentence has to
    // name.
    const [first] = Object.entries(sums).sort(([, a], [, b]) => b - a);
    expect(explore.header.subtitle.parameters.first).toBe(first?.[0]);
  },
);

test('a question to which nothing fits says so', async () => {
  const browser = await TestBrowser.signIn();
  const path = getPath('TIME_OFF');
  const { body: id } = await browser.call(
    'PUT',
    `${path}/templates/days_off/actions/generate-report-view`,
    { kinds: 'CARE_LEAVE' },
  );
  // The PUT still creates a view when no rows match; the lack of data is told in its subtitle.
  const { explore } = await browser.get(`${path}/settings/${id}/insight-explorer-view`);
  expect(explore.header.subtitle.value).toBe('There is no data for your answers.');
});

test('a question without a required answer is refused', async () => {
  const browser = await TestBrowser.signIn();
  const path = `${getPath('TIME_OFF')}/templates/days_off/actions/generate-report-view`;
  // An empty string counts as no answer, and the message starts with the label of the prompt
  // concerned.
  const { status, body } = await browser.call('PUT', path, { kinds: '' });
  expect([status, body.user_messages[0].text]).toEqual([
    400,
    'Types of time off: This is required.',
  ]);
});
