import { onDemand } from '../../../core/react/onDemand';
import { loadPart } from '../../../runtime/loaders/loadPart';

/** Filter editors within the table. Their code loads on demand, since most users only read reports. */
export const LoadedColumnFilter = onDemand(
  async () => (await loadPart(import('./ColumnFilter'))).ColumnFilter,
);
export const LoadedColumnFilterLabelValue = onDemand(
  async () => (await loadPart(import('./ColumnFilterLabelValue'))).ColumnFilterLabelValue,
);
