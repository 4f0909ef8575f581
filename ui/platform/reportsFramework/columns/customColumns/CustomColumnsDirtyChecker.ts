/*
 * Decides whether the custom columns in the editor differ from those the popup started with.
 * `adjustColumnsDirtyState` pairs the columns by name and compares position and attributes, where
 * two empty values count as equal. It returns copies with a newly computed `isDirty`, so a column
 * that is edited back to its initial values is no longer dirty.
 */
import { isObject } from '../../../runtime/objects/objectUtils';
import type { CustomColumnAttributes, CustomColumnEditorItem } from './customColumnsState';

const ATTRIBUTES = [
  ...(['format_string', 'label', 'expression', 'data_type'] as const),
  ...(['do_sum', 'isAdvancedMode', 'currency_code'] as const),
] satisfies (keyof CustomColumnAttributes)[];

/** Whether an attribute of a custom column is empty. `false` and 0 don't count as empty. */
const isEmptyAttr = (value: unknown) =>
  value === undefined ||
  value === null ||
  (typeof value === 'string' && !value.trim()) ||
  (isObject(value) && Object.keys(value).length === 0);

const areBothEmpty = (a: unknown, b: unknown) => isEmptyAttr(a) && isEmptyAttr(b);
const isOnlyOneEmpty = (a: unknown, b: unknown) => isEmptyAttr(a) !== isEmptyAttr(b);
/**
 * For example, undefined equals '' here, but `false` differs from undefined, since `false` isn't
 * empty.
 */
const areEqualAttrs = (a: unknown, b: unknown) =>
  areBothEmpty(a, b) || (!isOnlyOneEmpty(a, b) && a === b);

const areEqualColumns = (a: CustomColumnEditorItem, b: CustomColumnEditorItem) =>
  areEqualAttrs(a.name, b.name) &&
  areEqualAttrs(a.position, b.position) &&
  ATTRIBUTES.every((name) => areEqualAttrs(a.attributes[name], b.attributes[name]));

interface ItemsWithInitial {
  customColumns: readonly CustomColumnEditorItem[];
  customColumnsInitial: readonly CustomColumnEditorItem[];
}

const adjustColumnsDirtyState = ({ customColumns, customColumnsInitial }: ItemsWithInitial) =>
  customColumns.map((item) => {
    // A column without an initial counterpart, such as one that was just added, is dirty.
    const initial = customColumnsInitial.find(({ name }) => name === item.name);
    return { ...item, isDirty: !initial || !areEqualColumns(item, initial) };
  });

export const CustomColumnsDirtyChecker = {
  isEmptyAttr,
  areBothEmpty,
  isOnlyOneEmpty,
  areEqualAttrs,
  areEqualColumns,
  adjustColumnsDirtyState,
};
