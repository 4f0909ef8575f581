import { openPart } from '../../../components/popups/openPart';
import { SidePanelService } from '../../../components/popups/SidePanelService';
import type { FiltersPanelProps } from './filtersPanelProps';

/** Opens the filters of a report, as it is once the panel's code is there. */
export const openFiltersPanel = (getProps: () => FiltersPanelProps, id?: string) =>
  openPart(import('./FiltersPanel'), ({ FiltersPanel }) =>
    SidePanelService.showSidePanel({
      id,
      context: 'report-global-filters-panel',
      componentElement: <FiltersPanel {...getProps()} />,
    }),
  );
