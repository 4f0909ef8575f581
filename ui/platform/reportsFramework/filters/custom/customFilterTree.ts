import { deepEqual } from '../../../runtime/objects/objectUtils';
import type { CustomFilterNode, Without } from '../../../services/reports/reportViewRecords';
import { FilterValueConverterFactory } from '../columns/filterValueConverters';
import type { FilterEditValue } from '../columns/filterValueTypes';

/** A filter's condition on a column, while the user edits it. */
export interface ColumnCondition {
  type?: string;
  name?: string;
  label?: string;
  operator?: string;
  filterValue?: FilterEditValue;
}

/** A filter's condition or group while the user edits it. Fields unknown to the client are preserved. */
export interface PanelFilterNode
  extends ColumnCondition,
    Without<CustomFilterNode, 'children' | keyof ColumnCondition> {
  children?: readonly PanelFilterNode[];
}

const getStoredValue = ({ value }: CustomFilterNode): FilterEditValue => ({
  values: value === undefined || value === null ? [] : [String(value)],
  rawValues: [],
  rawValuesErrors: [],
});

/** Converts the custom filter for its editor. */
export function toPanelCustomFilter(node: CustomFilterNode): PanelFilterNode {
  if (node.children) return { ...node, children: node.children.map(toPanelCustomFilter) };
  return { ...node, filterValue: getStoredValue(node) };
}

/** Converts the edited filter for the report. Conditions without changes stay as they were loaded. */
export function toReportCustomFilter(node: PanelFilterNode): CustomFilterNode {
  const { children, filterValue, id: _, hasError: __, isTypeLookupOpensOnAdd: ___, ...rest } = node;
  if (children) return { ...rest, children: children.map(toReportCustomFilter) };
  if (!filterValue || deepEqual(filterValue, getStoredValue(node as CustomFilterNode))) return rest;
  const { value: ____, ...condition } = rest;
  const text = getConditionText(node);
  return { ...condition, ...(text !== undefined && { value: text }) };
}

/** The value of a condition, as the user has typed it. */
export const getConditionText = ({ operator, filterValue }: ColumnCondition) =>
  filterValue &&
  FilterValueConverterFactory.getFormatter(operator, {
    filterValue,
    dataType: 'STRING',
  }).getUiValue();
