import type { FilterTab } from '../model/filters/FilterTab';

export interface FiltersPlace {
  /** The tab of the filters panel that opens. By default the first one. */
  tab?: FilterTab;
  /** The name of the group level whose filter gets the focus. */
  groupName?: string;
}

/** Opens the panel with all filters of a report. */
export type ShowFiltersPanel = (place?: FiltersPlace) => void;
