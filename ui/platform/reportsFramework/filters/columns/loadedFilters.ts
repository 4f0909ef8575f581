import { onDemand } from '../../../core/react/onDemand';
import { loadPart } from '../../../runtime/loaders/loadPart';

/** The filter in a column's menu. Its code loads on demand, since most users only read reports. */
export const LoadedColumnFilter = onDemand(
  async () => (await loadPart(import('./ColumnFilter'))).ColumnFilter,
);
export const LoadedColumnFilterLabelValue = onDemand(
  async () => (await loadPart(import('./ColumnFilterLabelValue'))).ColumnFilterLabelValue,
);
