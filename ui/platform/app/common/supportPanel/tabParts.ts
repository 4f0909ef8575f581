import type { ComponentType, RefObject } from 'react';
import type {
  DirectLinkGroup,
  HelpSearchSettings,
  SupportTopic,
} from '../../../services/supportPanel/supportPanelRecords';

export interface TopicsTabProps {
  events: readonly SupportTopic[];
  /** The scrolling element of the support panel. */
  tabsContentRef: RefObject<HTMLElement | null>;
  /** Whether a question about the user's roles covers the help topics, so that they don't count as read. */
  isHidden: boolean;
}

export interface LinksTabProps {
  directLinks?: readonly DirectLinkGroup[];
  searchSettings?: HelpSearchSettings;
}

/** Loaders of the tabs' contents, called when a tab first opens. Each tab's code sets its loader. */
export const tabLoaders: {
  topics?: () => Promise<ComponentType<TopicsTabProps>>;
  chat?: () => Promise<ComponentType>;
  links?: () => Promise<ComponentType<LinksTabProps>>;
} = {};
