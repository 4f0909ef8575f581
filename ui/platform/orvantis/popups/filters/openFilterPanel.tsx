import { openPart } from '../../../components/popups/openPart';
import { SidePanelService } from '../../../components/popups/SidePanelService';
import type { FilterPanelRequest } from '../../controls/PivotFilters';

/** Opens a side panel with the filters of a table or chart. */
export const openFilterPanel = (request: FilterPanelRequest) =>
  openPart(import('./FilterPanelContainer'), ({ FilterPanelContainer }) =>
    SidePanelService.showSidePanel({ componentElement: <FilterPanelContainer {...request} /> }),
  );
