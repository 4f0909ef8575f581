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

/** The user's answers in guided analysis, by the names of the prompts. Some contain a record as JSON. */
export type Answers = Readonly<Record<string, string | undefined>>;

/** A question that guided analysis offers. The service answers it with a new view of the report. */
export interface Question {
  name: string;
  title: Text;
  listPrompts: (run: ReportRun) => PromptRecord[];
  answer: (answers: Answers, run: ReportRun) => AnswerDraft;
}

export interface AnswerDraft {
  /** Parameters of the report, such as its period. Others have the values of the report's built-in view. */
  selectors?: StoredSelector[];
  filters?: FilterEntry[];
  /** The answer's pivot table. The sentence above it names the row that ranks first by the first metric. */
  slice: PivotSlice & Required<Pick<PivotSlice, 'rows' | 'measures'>>;
  /**
   * Set if the pivot table's first metric is a formula, such as a tax on pay. For the sentence above the
   * table, the service multiplies the sums of `column` by `share`, since it can't calculate formulas.
   */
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
