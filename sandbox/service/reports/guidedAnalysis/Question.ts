import type {
  PromptOption,
  PromptRecord,
} from '../../../../ui/platform/orvantis/contract/promptRecords';
import type {
  PivotSlice,
  PivotSliceMeasure,
} from '../../../../ui/platform/orvantis/contract/tableRecords';
import type {
  FilterEntry,
  StoredSelector,
} from '../../../../ui/platform/services/reports/reportViewRecords';
import type { Language, Text } from '../../data/languages';
import type { ReportRun } from '../engine/reportTypes';
import { readIds } from '../selectors/people';

/** The user's answers, by the names of the prompts. Some contain a record as JSON. */
export type Answers = Readonly<Record<string, string | undefined>>;

/** A question that the sandbox can answer with a view of a report. */
export interface Question {
  name: string;
  title: Text;
  listPrompts: (run: ReportRun) => PromptRecord[];
  answer: (answers: Answers, run: ReportRun) => AnswerDraft;
}

export interface AnswerDraft {
  /** The values of fields above the report, such as its period, in place of the system view's values. */
  selectors?: StoredSelector[];
  filters?: FilterEntry[];
  /** The fields of the answer's table. The sentence above it is about the first row field and metric. */
  slice: PivotSlice & Required<Pick<PivotSlice, 'rows' | 'measures'>>;
  /** Set if the first metric is a formula. The answer's sentence counts this share of the column. */
  figure?: { column: string; share: number };
}

export const MEASURES = { uniqueName: '[Measures]' };

export const sumOf = (uniqueName: string): PivotSliceMeasure => ({
  uniqueName,
  aggregation: 'sum',
});

/** A filter for rows with one of the values. Without values, there is no filter. */
export const isAnyOf = (field_name: string, values: readonly string[]): FilterEntry[] =>
  values.length ? [{ field_name, operator: { name: '=' }, values: [...values] }] : [];

export const readList = (list: string | undefined) => [...readIds(list)];

export function readRecord(answer: string | undefined): Answers {
  return answer ? JSON.parse(answer) : {};
}

export const toOptions = (language: Language, options: Record<string, Text | string>) =>
  Object.entries(options).map(
    ([value, label]): PromptOption => ({
      value,
      label: typeof label === 'string' ? label : label[language],
    }),
  );
