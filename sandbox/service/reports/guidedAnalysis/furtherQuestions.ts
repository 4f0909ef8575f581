/*
 * Defines the guided questions for the payroll and time off reports. Each question lists its
 * prompts in the user's language and turns the answers into filters and a pivot slice, without
 * reading the report itself. The payroll question works out a tax as a share of gross pay, in the
 * currency of the chosen employer. The one on time off ranks people by their days.
 */
import { employers, HALDEN } from '../../data/companies';
import { text } from '../../data/languages';
import { timeOffKinds } from '../../data/timeOff';
import { getCurrency } from '../selectors/people';
import {
  isAnyOf,
  MEASURES,
  type Question,
  readList,
  readRecord,
  sumOf,
  toOptions,
} from './Question';

/** The taxes that an employer pays for each salary, as shares of the salary. */
const TAXES: Record<string, { label: string; share: number }> = {
  FUTA: { label: 'Federal unemployment tax', share: 0.006 },
  SUTA: { label: 'State unemployment tax', share: 0.027 },
};

/**
 * The prompt's options and the lookup of the answer both use this list, so an employer that isn't
 * offered isn't found either.
 */
const EMPLOYERS = employers.filter(({ id, company_id }) => company_id === HALDEN && id !== 7);
/**
 * The keys are the first part of column names: `Net` and the currency USD make `Net_USD`.
 */
const PAY = {
  Gross: text('Gross', 'Brutto', 'Brut'),
  Taxes: text('Taxes', 'Steuern', 'Impôts'),
  Net: text('Net', 'Netto', 'Net'),
};

const taxes: Question = {
  name: 'taxes',
  title: text(
    'What does an employer pay for unemployment?',
    'Was zahlt ein Arbeitgeber für Arbeitslosigkeit?',
    'Que paie un employeur pour le chômage ?',
  ),
  // The first prompt asks for two things at once, an employer and one of the taxes listed under
  // it. Both come back in one record, as `ein` and `tax`.
  listPrompts: ({ language }) => [
    {
      name: 'tax',
      type: 'taxByEin',
      required: true,
      label: text('Tax', 'Steuer', 'Taxe')[language],
      settings: {
        options: EMPLOYERS.map(({ id, ein_name }) => ({
          value: String(id),
          label: ein_name,
          taxes: Object.entries(TAXES)
            // Only employers in the USA pay a state tax.
            .filter(([value]) => value === 'FUTA' || getCurrency({ ein_id: id }) === 'USD')
            .map(([value, { label }]) => ({ value, label })),
        })),
      },
      validationRules: { required: true },
    },
    {
      name: 'pay',
      type: 'payType',
      label: text('Compare with', 'Verglichen mit', 'Comparé à')[language],
      settings: { options: toOptions(language, PAY) },
    },
  ],
  answer(answers) {
    const { ein, tax = '' } = readRecord(answers.tax);
    // Ids are compared as texts, since the options send them as texts.
    const employer = EMPLOYERS.find(({ id }) => String(id) === ein);
    const currency = getCurrency({ ein_id: Number(ein) });
    // A tax that isn't listed has its own name as the label and a share of 0. All its sums are
    // then 0, so the sentence above the table says that there is no data.
    const { label = tax, share = 0 } = TAXES[tax] ?? {};
    // The tax is calculated in two places, by the formula in the pivot table and from `figure` for
    // the sentence above it. Both need the same column and share to agree: 10,000 of gross pay at
    // 0.006 is 60 in each.
    const figure = { column: `Gross_${currency}`, share };
    return {
      figure,
      filters: isAnyOf('Employer', employer ? [employer.display_name] : []),
      slice: {
        rows: [{ uniqueName: 'Department' }],
        columns: [{ uniqueName: 'PaidOnSplit.Year' }, MEASURES],
        measures: [
          {
            uniqueName: 'unemployment_tax',
            caption: label,
            formula: `sum("${figure.column}") * ${share}`,
          },
          ...readList(answers.pay).map((name) => sumOf(`${name}_${currency}`)),
        ],
      },
    };
  },
};

const daysOff: Question = {
  name: 'days_off',
  title: text('Who takes the most time off?', 'Wer fehlt am meisten?', 'Qui est le plus absent ?'),
  listPrompts: ({ language }) => [
    {
      name: 'kinds',
      type: 'accruals2Category',
      required: true,
      label: text('Types of time off', 'Arten der Abwesenheit', 'Types d’absence')[language],
      settings: {
        options: Object.entries(timeOffKinds).map(([value, { label }]) => ({
          value,
          label: label[language],
        })),
      },
      validationRules: { required: true },
    },
  ],
  // The filter gets the labels in the user's language, not the ids in the answer. Going through
  // `timeOffKinds` drops ids that it doesn't contain. The table is sorted by its first metric, by
  // which `answerQuestion` also ranks, so the person named in the sentence is the one on top.
  answer: ({ kinds }, { language }) => ({
    filters: isAnyOf(
      'Kind',
      Object.entries(timeOffKinds)
        .filter(([kind]) => readList(kinds).includes(kind))
        .map(([, { label }]) => label[language]),
    ),
    slice: {
      rows: [{ uniqueName: 'Person' }],
      columns: [{ uniqueName: 'Kind' }, MEASURES],
      measures: [sumOf('Days')],
      sorting: { rows: { metric: sumOf('Days'), path: [], direction: 'desc' } },
    },
  }),
};

export const payrollQuestions = [taxes];
export const timeOffQuestions = [daysOff];
