import { openPart } from '../../../components/popups/openPart';
import { SidePanelService } from '../../../components/popups/SidePanelService';
import type { FiltersPanelProps } from './filtersPanelProps';

/** Opens the filters panel of a report. `getProps` is called when the panel's code has loaded. */
export const openFiltersPanel = (getProps: () => FiltersPanelProps, id?: string) =>
  openPart(import('./FiltersPanel'), ({ FiltersPanel }) =>
    SidePanelService.showSidePanel({
      id,
      context: 'report-global-filters-panel',
      componentElement: <FiltersPanel {...getProps()} />,
    }),
  );
