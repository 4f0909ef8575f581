import { openPart } from '../../../components/popups/openPart';
import { SidePanelService } from '../../../components/popups/SidePanelService';
import type { FilterPanelRequest } from '../../controls/PivotFilters';

/** Edits the filters of a table's or chart's bar, beside it. */
export const openFilterPanel = (request: FilterPanelRequest) =>
  openPart(import('./FilterPanelContainer'), ({ FilterPanelContainer }) =>
    SidePanelService.showSidePanel({ componentElement: <FilterPanelContainer {...request} /> }),
  );
