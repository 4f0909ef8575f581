import { createContext } from 'react';

interface PageLayoutTabs {
  hasTabs: boolean;
  onToggleTabs: (hasTabs: boolean) => void;
}

/** Lets the tabs in a page's header report that they exist, which makes the page's content their panel. */
export const PageLayoutTabsContext = createContext<PageLayoutTabs | undefined>(undefined);
