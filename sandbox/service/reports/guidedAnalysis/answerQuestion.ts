/*
 * Offers ready-made questions about a report and turns the user's answers into a new view of it.
 * The report's key and the question's name select a question, which drafts selectors, filters and
 * a pivot slice from the answers. The draft is laid over the settings of the report's default
 * view, and the new view is stored together with the pivot table and a header. For the header, the
 * report is run once with the new settings, and its rows are added up here to find the one that
 * ranks first.
 */
import type {
  ExploreHeader,
  GuidedAnalysisTemplates,
} from '../../../../ui/platform/orvantis/contract/explorerRecords';
import type { ReportViewSettings } from '../../../../ui/platform/services/reports/reportViewRecords';
import { text } from '../../data/languages';
import { notFound, refuse } from '../../refusals';
import type { OpenReport, ReportRun } from '../engine/reportTypes';
import { showValue } from '../engine/showCell';
import { storeExplorer } from '../explorer/explorerViews';
import { createView, getView, REPORT_DEFAULT } from '../views';
import { payrollQuestions, timeOffQuestions } from './furtherQuestions';
import { hoursQuestions } from './hoursQuestions';
import type { AnswerDraft, Answers, Question } from './Question';

/** The questions that guided analysis offers for each report, by the report's key. */
const QUESTIONS: Record<string, readonly Question[]> = {
  DETAILED_HOURS: hoursQuestions,
  PAYROLL_REGISTER: payrollQuestions,
  TIME_OFF: timeOffQuestions,
};

/**
 * A key without questions gives an empty list rather than an error, and so does an inherited name
 * such as "constructor".
 */
const listQuestions = (key: string) => (Object.hasOwn(QUESTIONS, key) ? QUESTIONS[key] : []) ?? [];

export const listQuestionNames = (key: string) => listQuestions(key).map(({ name }) => name);

export const describeQuestions = (key: string, run: ReportRun): GuidedAnalysisTemplates => ({
  isShowMessage: true,
  templates: listQuestions(key).map(({ name, title, listPrompts }) => ({
    name,
    title: title[run.language],
    input_parameters: listPrompts(run),
  })),
});

/** Creates a view of the report that answers a question of guided analysis, and returns the view's id. */
export function answerQuestion(
  run: ReportRun,
  key: string,
  report: OpenReport,
  name: string,
  answers: Answers,
) {
  const question = listQuestions(key).find((each) => each.name === name);
  if (!question) throw notFound(`The question ${name}`);
  const { language } = run;
  // The prompts are listed again for this run, so the check follows the same definitions that the
  // user was shown. An empty text counts as missing, while "0" counts as an answer.
  const missing = question
    .listPrompts(run)
    .filter((prompt) => prompt.required && !answers[prompt.name]);
  if (missing.length) {
    // Names all missing answers at once, so the user needn't find them one by one.
    throw refuse(...missing.map(({ label }) => `${label}: ${TEXTS.missing[language]}`));
  }
  const draft = question.answer(answers, run);
  const standard = getView(run, key, report, REPORT_DEFAULT).settings;
  // A drafted selector replaces the default view's selector of the same name, since two would give
  // one parameter two values. The others stay. Filters aren't merged: those of the draft replace
  // the default ones, even if it has none.
  const chosen = new Set(draft.selectors?.map((selector) => selector.name));
  const settings: ReportViewSettings = {
    ...standard,
    filters: draft.filters ?? [],
    selectors: [
      ...(standard.selectors ?? []).filter((selector) => !chosen.has(selector.name)),
      ...(draft.selectors ?? []),
    ],
  };
  const title = question.title[language];
  const view = createView(run, key, report, { name: title, settings });
  const header = { title: { value: title }, ...describeAnswer(run, report, settings, draft) };
  // The pivot table is stored under the view, so the view has to be created first. Only the
  // table's definition is stored, whereas the header keeps the amounts as they are now.
  storeExplorer({ run, key, report, view }, { table: { slice: draft.slice }, header });
  return view.id;
}

/** The sentence that answers the user's question: which row comes first, and with which amount. */
function describeAnswer(
  run: ReportRun,
  report: OpenReport,
  settings: ReportViewSettings,
  { slice, figure }: AnswerDraft,
): Omit<ExploreHeader, 'title'> {
  const { language, locale } = run;
  const selectors = settings.selectors ?? [];
  const chosen = Object.fromEntries(selectors.map(({ name, parameters }) => [name, parameters]));
  // Clears any page in the settings, since sums over one page could put the wrong row first.
  const { header, body } = report.explore({ ...settings, page: undefined }, { ...run, chosen });
  const columns = header?.columns ?? [];
  const findColumn = (wanted?: string) => columns.findIndex(({ name }) => name === wanted);
  const place = findColumn(slice.rows[0]?.uniqueName);
  // The report has no column for a formula, so `figure` names the column to add up and the factor
  // to apply. Any other metric is added up as it is, with a factor of 1.
  const { column, share } = figure ?? { column: slice.measures[0]?.uniqueName, share: 1 };
  // If the column isn't found, this is -1, each amount below counts as 0, and the user reads that
  // there is no data.
  const value = findColumn(column);

  // Several report rows can share a name, so they are added up. With a share of 0.006, rows of
  // 1000 and 500 for one department add 6 and 3, which makes 9.
  const sums = new Map<string, number>();
  for (const { values = [] } of body?.rows ?? []) {
    const name = String(values[place] ?? '');
    sums.set(name, (sums.get(name) ?? 0) + Number(values[value] ?? 0) * share);
  }
  const { top } = slice.rows[0]?.filter?.query ?? {};
  // Keeps as many rows as the slice's own limit, so that the total below covers the rows that the
  // table shows. Without a limit, `Number` gives NaN, which `slice` would take for 0 and return
  // nothing; `undefined` keeps all rows.
  const shown = [...sums].sort(([, a], [, b]) => b - a).slice(0, Number(top) || undefined);
  const [first] = shown;
  // Covers both an empty result and a highest amount of 0.
  if (!first?.[1]) return { subtitle: { value: TEXTS.nothing[language] } };

  const type = columns[value]?.insight_explorer_metadata?.type;
  const write = (amount: number) => {
    // These amounts are in hours, but `showValue` gets minutes: 7.5 becomes 450.
    if (type === 'time') {
      return showValue({ type: 'time(ms)' }, Math.round(amount * 60), locale);
    }
    // The currency is the last part of the column's name, such as "USD" in `Gross_USD`.
    if (type === 'money') {
      return showValue({ type: 'zmoney' }, amount, locale, column?.split('_').at(-1));
    }
    return showValue({ type: 'double' }, amount, locale);
  };
  const total = shown.reduce((sum, [, amount]) => sum + amount, 0);
  return {
    subtitle: {
      value: TEXTS.answer[language],
      parameters: {
        first: first[0],
        amount: write(first[1]) ?? '',
        total: write(total) ?? '',
        figure: slice.measures[0]?.caption ?? columns[value]?.label ?? '',
      },
    },
    info: { tooltip: { label: TEXTS.help[language] } },
  };
}

const TEXTS = {
  missing: text('This is required.', 'Das ist erforderlich.', 'Ce champ est obligatoire.'),
  nothing: text(
    'There is no data for your answers.',
    'Zu Ihren Antworten gibt es nichts.',
    'Rien ne correspond à vos réponses.',
  ),
  answer: text(
    '{first} ranks first with {amount} of {total} ({figure}).',
    '{first} steht vorn, mit {amount} von {total} ({figure}).',
    '{first} arrive en tête avec {amount} sur {total} ({figure}).',
  ),
  help: text(
    'This was the answer when you asked. The table below is always up to date.',
    'So war es, als Sie gefragt haben. Die Tabelle darunter ist immer aktuell.',
    'C’était le cas quand vous avez posé la question. Le tableau ci-dessous est toujours à jour.',
  ),
};
