import type { BaseTableRow, TableParts } from '../baseTable/TableParts';
import type { ItemRef } from './itemRefs';

/** Adds something to a table: a column of controls, rows, or what a click on a row does. */
export type TableFeature = (parts: TableParts) => TableParts;

/** Applies the features one after the other: each extends the table that the last one returned. */
export const applyTableFeatures = ({
  features,
  props,
}: {
  features: readonly TableFeature[];
  props: TableParts;
}) => features.reduce((parts, feature) => feature(parts), props);

export type BuildRow = (
  item: object,
  itemRef: ItemRef,
  row: Pick<BaseTableRow, 'id' | 'isHidden' | 'cellModifications'>,
) => BaseTableRow;
