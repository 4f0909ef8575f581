import { ObservableValue } from '../../core/collections/ObservableValue';
import type { BackFallback } from '../../core/navigators/BackButtonService';

interface PageTitle {
  title: string;
  hasBackButton: boolean;
  backButtonFallback?: BackFallback;
}

/**
 * The title that a page leaves to the site's bar on phones, together with the back button, because the menu's
 * entry has the same text. The bar renders the title as a heading with the id "feature-title", as the page
 * would.
 */
export const pageTitleOnPhone = new ObservableValue<PageTitle | undefined>(undefined);
