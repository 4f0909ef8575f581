import type { BaseTableRow, TableParts } from '../baseTable/TableParts';
import type { ItemRef } from './itemRefs';

/** Adds something to a table: a column of controls, rows, or what a press on a row does. */
export type TableFeature = (parts: TableParts) => TableParts;

/** Builds a table: each feature adds to what those before it have made. */
export const applyTableFeatures = ({
  features,
  props,
}: {
  features: readonly TableFeature[];
  props: TableParts;
}) => features.reduce((parts, feature) => feature(parts), props);

/** Builds the row of a record. */
export type BuildRow = (
  item: object,
  itemRef: ItemRef,
  row: Pick<BaseTableRow, 'id' | 'isHidden' | 'cellModifications'>,
) => BaseTableRow;
