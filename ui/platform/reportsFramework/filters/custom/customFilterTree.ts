import { deepEqual } from '../../../runtime/objects/objectUtils';
import type { CustomFilterNode, Without } from '../../../services/reports/reportViewRecords';
import { FilterValueConverterFactory } from '../columns/filterValueConverters';
import type { FilterEditValue } from '../columns/filterValueTypes';

/** What a condition on a column says while it is edited. */
export interface ColumnCondition {
  type?: string;
  name?: string;
  label?: string;
  operator?: string;
  filterValue?: FilterEditValue;
}

/** A condition or a group as people edit it. Each keeps what only the service knows. */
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

/** The condition over several columns, for its editor. */
export function toPanelCustomFilter(node: CustomFilterNode): PanelFilterNode {
  if (node.children) return { ...node, children: node.children.map(toPanelCustomFilter) };
  return { ...node, filterValue: getStoredValue(node) };
}

/** And back. What nobody has touched is as it came, whatever it says. */
export function toReportCustomFilter(node: PanelFilterNode): CustomFilterNode {
  const { children, filterValue, id: _, hasError: __, isTypeLookupOpensOnAdd: ___, ...rest } = node;
  if (children) return { ...rest, children: children.map(toReportCustomFilter) };
  if (!filterValue || deepEqual(filterValue, getStoredValue(node as CustomFilterNode))) return rest;
  const { value: ____, ...condition } = rest;
  const text = getConditionText(node);
  return { ...condition, ...(text !== undefined && { value: text }) };
}

/** What a condition compares with, as it was typed. */
export const getConditionText = ({ operator, filterValue }: ColumnCondition) =>
  filterValue &&
  FilterValueConverterFactory.getFormatter(operator, {
    filterValue,
    dataType: 'STRING',
  }).getUiValue();
