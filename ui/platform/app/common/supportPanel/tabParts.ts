import type { ComponentType, RefObject } from 'react';
import type {
  DirectLinkGroup,
  HelpSearchSettings,
  SupportTopic,
} from '../../../services/supportPanel/supportPanelRecords';

export interface TopicsTabProps {
  events: readonly SupportTopic[];
  /** The part of the panel that scrolls. */
  tabsContentRef: RefObject<HTMLElement | null>;
  /** The question about roles stands in its place: nobody has seen what it holds. */
  isHidden: boolean;
}

export interface LinksTabProps {
  directLinks?: readonly DirectLinkGroup[];
  searchSettings?: HelpSearchSettings;
}

/** Brings what the tabs show, when a tab first opens. Each folder sets its own before the panel opens. */
export const tabLoaders: {
  topics?: () => Promise<ComponentType<TopicsTabProps>>;
  chat?: () => Promise<ComponentType>;
  links?: () => Promise<ComponentType<LinksTabProps>>;
} = {};
