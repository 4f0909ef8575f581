import { ObservableValue } from '../../../core/collections/ObservableValue';
import type { PanelTab } from './panelLinks';

/** What texts know of the support panel. */
export interface SupportPanelTabs {
  isTabAvailable(tab: string): boolean;
  openTab(tab: PanelTab): void;
}

/**
 * The support panel sets this, and sets it anew when its tabs change: texts that are read follow. Until
 * then it has none, and links to it read as plain text.
 */
export const supportPanelPort = new ObservableValue<SupportPanelTabs>({
  isTabAvailable: () => false,
  openTab: () => {},
});
