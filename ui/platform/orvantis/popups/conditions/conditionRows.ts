import type { PivotCondition } from '../../contract/tableRecords';
import { nextItemId } from '../../rules/nextItemId';
import { buildFormula, type FormatConditionId, readConditionFormula } from './conditionFormulas';

/** A condition for formatting cells, as the user edits it. */
export interface ConditionRow {
  key: number;
  /** The condition as it is stored, or the initial state of a new one. */
  stored: PivotCondition;
  /** `undefined` if the stored formula can't be edited here. It is kept until the user selects a condition. */
  condition?: FormatConditionId;
  values: readonly [first?: unknown, second?: unknown];
}

export const toConditionRow = (stored: PivotCondition): ConditionRow => ({
  key: nextItemId(),
  stored,
  values: [],
  ...readConditionFormula(stored.formula),
});

export const FONT_FAMILIES = [
  'Arial',
  'Lucida Sans Unicode',
  'Verdana',
  'Courier New',
  'Palatino Linotype',
  'Tahoma',
  'Impact',
  'Trebuchet MS',
  'Georgia',
  'Times New Roman',
];
export const FONT_SIZES = ['8px', '9px', '10px', '11px', '12px', '13px', '14px'];
export const DEFAULT_COLORS = { color: '#000000', backgroundColor: '#FFFFFF' };

/** A new condition applies to all metrics. */
export const createConditionRow = () =>
  toConditionRow({
    formula: buildFormula('equal', [0]),
    measure: '',
    format: { ...DEFAULT_COLORS, fontFamily: 'Arial', fontSize: '12px' },
  });

/** If the new condition has a single value, the first value that isn't 0 is kept. */
export function changeCondition(row: ConditionRow, condition: FormatConditionId): ConditionRow {
  const [first, second] = row.values;
  const values = condition === 'between' ? row.values : ([first || second || first] as const);
  return { ...row, condition, values };
}

export const changeStored = (row: ConditionRow, changes: Partial<PivotCondition>) => ({
  ...row,
  stored: { ...row.stored, ...changes },
});

/** Exchanges a condition with the one above or below it. */
export function moveRow(rows: readonly ConditionRow[], index: number, step: -1 | 1) {
  const [row, other] = [rows[index], rows[index + step]];
  return row && other ? rows.with(index, other).with(index + step, row) : rows;
}

export const toPivotCondition = ({ stored, condition, values }: ConditionRow): PivotCondition => ({
  ...stored,
  formula: condition ? buildFormula(condition, [values[0], values[1]]) : stored.formula,
});
