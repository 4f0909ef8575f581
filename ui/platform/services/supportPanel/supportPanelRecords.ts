/** The tabs of the support panel, in their order. */
export const SUPPORT_PANEL_TABS = {
  MULTIPLE_EVENT_LIST: 'MULTIPLE_EVENT_LIST',
  CHAT: 'CHAT',
  LINKS: 'LINKS',
} as const;

export type SupportPanelTab = keyof typeof SUPPORT_PANEL_TABS;

/** Given to topics that come without one. */
export const EMPTY_TRIGGER_ID = 'EMPTY_TRIGGER_ID';

/** The channel of the outside chat service. */
export interface SupportChatConfig {
  name?: string;
  brandId?: string | number;
  channelId?: string;
  environment?: string;
  threadId?: string;
  customerId?: string;
}

interface ChatDeployment {
  buttonId?: string;
  organizationId?: string;
  deploymentId?: string;
  chatTypeId?: string;
}

export interface ChatTypeConfig {
  hostname?: string;
  module?: ChatDeployment;
  backup?: ChatDeployment;
  accountSfdc18DigitId?: string;
}

export interface HelpSearchSettings {
  searchEnabled?: boolean;
  uid?: string;
  url?: string;
}

/** What the user may want to know of on a page. */
export interface SupportTopic {
  id: string | number;
  triggerId: string | number;
  /** `url` leads to the content. */
  content?: { id?: string | number; type?: string; url?: string };
  title?: string;
  icon?: string;
  isViewed?: boolean;
  /** The topic shows until the user ticks that it has been read. */
  isShowCheckbox?: boolean;
}

/** A note that a page shows about itself. */
export interface PageCallout {
  eventId?: string | number;
  eventName?: string;
  triggerId?: string | number;
  title?: string;
  description?: string;
  icon?: string;
  url?: string;
  urlTitle?: string;
  urlType?: string;
}

/** A role that the user may take on. */
export interface OptInRole {
  id: string | number;
  name?: string;
  description?: string;
}

export interface DirectLinkGroup {
  groupType?: string;
  groupTitle?: string;
  groupURL?: string;
}

/** What the support panel offers on the current page. What is missing isn't offered. */
export interface SupportPanelConfig {
  chat?: ChatTypeConfig;
  supportChat?: SupportChatConfig;
  panelName?: string;
  checklistsId?: unknown;
  searchSettings?: HelpSearchSettings;
  events: SupportTopic[];
  callout_content?: PageCallout[];
  roles: OptInRole[];
  directLinks?: DirectLinkGroup[];
}
