import type { FilterTab } from '../model/filters/FilterTab';

export interface FiltersPlace {
  /** The first one, unless it is named. */
  tab?: FilterTab;
  /** The filter of this group's column gets the focus. */
  groupName?: string;
}

/** Opens the panel with all filters of a report. */
export type ShowFiltersPanel = (place?: FiltersPlace) => void;
