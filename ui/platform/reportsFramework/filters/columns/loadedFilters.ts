import { onDemand } from '../../../core/react/onDemand';
import { loadPart } from '../../../runtime/loaders/loadPart';

/** The editors that stand in the table. Most reports are only read. */
export const LoadedColumnFilter = onDemand(
  async () => (await loadPart(import('./ColumnFilter'))).ColumnFilter,
);
export const LoadedColumnFilterLabelValue = onDemand(
  async () => (await loadPart(import('./ColumnFilterLabelValue'))).ColumnFilterLabelValue,
);
