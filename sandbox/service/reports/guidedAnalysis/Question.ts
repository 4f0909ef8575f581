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

/** One text for each prompt; some hold a record. */
export type Answers = Readonly<Record<string, string | undefined>>;

/** A question that the sandbox can answer with a view of a report. */
export interface Question {
  name: string;
  title: Text;
  listPrompts: (run: ReportRun) => PromptRecord[];
  answer: (answers: Answers, run: ReportRun) => AnswerDraft;
}

export interface AnswerDraft {
  /** What narrows the report's rows, in place of what its standard view has. */
  selectors?: StoredSelector[];
  filters?: FilterEntry[];
  /** The first of the rows and of the metrics are those of the sentence. */
  slice: PivotSlice & Required<Pick<PivotSlice, 'rows' | 'measures'>>;
  /** What the sentence counts, if the first metric is a formula. */
  figure?: { column: string; share: number };
}

export const MEASURES = { uniqueName: '[Measures]' };

export const sumOf = (uniqueName: string): PivotSliceMeasure => ({
  uniqueName,
  aggregation: 'sum',
});

/** Those rows alone whose column has one of the values; all without any. */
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
