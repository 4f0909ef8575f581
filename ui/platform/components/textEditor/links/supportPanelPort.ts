import { ObservableValue } from '../../../core/collections/ObservableValue';
import type { PanelTab } from './panelLinks';

/** The functions of the support panel that links in texts need. */
export interface SupportPanelTabs {
  isTabAvailable(tab: string): boolean;
  openTab(tab: PanelTab): void;
}

/**
 * The support panel sets this value, and sets it again when its tabs change, so that links in visible texts
 * are updated. Until then, links to the support panel are shown as plain text.
 */
export const supportPanelPort = new ObservableValue<SupportPanelTabs>({
  isTabAvailable: () => false,
  openTab: () => {},
});
