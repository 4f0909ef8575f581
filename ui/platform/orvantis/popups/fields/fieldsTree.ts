import type { TableFieldDescription } from '../../contract/TableApi';
import { isCalculated } from '../../rules/measureUtils';

export interface FieldsGroup {
  name: string;
  fields: TableFieldDescription[];
}

export interface FieldsTree {
  /** A group for each date, with the date's parts. */
  dates: FieldsGroup[];
  fields: TableFieldDescription[];
  calculated: TableFieldDescription[];
}

const isDatePart = ({ uniqueName }: TableFieldDescription) => uniqueName.includes('Split.');

/** Splits a name such as "Hired on.Month" into the date and its part. */
export function splitDatePart(field: TableFieldDescription) {
  const point = isDatePart(field) ? field.name.indexOf('.') : -1;
  return point < 0
    ? { part: field.name }
    : { date: field.name.slice(0, point), part: field.name.slice(point + 1) };
}

/** Sorts the fields by name, and groups parts of dates and calculated metrics. */
export function buildFieldsTree(allFields: readonly TableFieldDescription[]): FieldsTree {
  const dates = new Map<string, FieldsGroup>();
  const tree: FieldsTree = { dates: [], fields: [], calculated: [] };
  const sorted = allFields.toSorted((a, b) => (a.name < b.name ? -1 : Number(a.name > b.name)));
  for (const field of sorted) {
    const { date } = splitDatePart(field);
    if (date !== undefined) {
      const group = dates.get(date) ?? { name: date, fields: [] };
      group.fields.push(field);
      dates.set(date, group);
    } else if (isCalculated(field)) {
      tree.calculated.push(field);
    } else {
      tree.fields.push(field);
    }
  }
  tree.dates = [...dates.values()].reverse();
  return tree;
}
