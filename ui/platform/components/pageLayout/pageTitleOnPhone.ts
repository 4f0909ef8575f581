import { ObservableValue } from '../../core/collections/ObservableValue';
import type { BackFallback } from '../../core/navigators/BackButtonService';

interface PageTitle {
  title: string;
  hasBackButton: boolean;
  backButtonFallback?: BackFallback;
}

/**
 * On a phone, a page whose title repeats the menu's entry leaves it, and the way back, to the site's bar.
 * That draws the title as a heading of the id "feature-title", as the page would.
 */
export const pageTitleOnPhone = new ObservableValue<PageTitle | undefined>(undefined);
