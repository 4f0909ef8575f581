/** The tabs of the support panel, in their order. */
export const SUPPORT_PANEL_TABS = {
  MULTIPLE_EVENT_LIST: 'MULTIPLE_EVENT_LIST',
  CHAT: 'CHAT',
  LINKS: 'LINKS',
} as const;

export type SupportPanelTab = keyof typeof SUPPORT_PANEL_TABS;

/** The id for help topics that the service sends without the id of what has triggered them. */
export const EMPTY_TRIGGER_ID = 'EMPTY_TRIGGER_ID';

/** The channel of the external chat service. */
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

/** A topic that may interest the user on a page. */
export interface SupportTopic {
  id: string | number;
  triggerId: string | number;
  /** `url` is the address of the topic's content. */
  content?: { id?: string | number; type?: string; url?: string };
  title?: string;
  icon?: string;
  isViewed?: boolean;
  /** Whether the topic appears until the user marks it as read with a checkbox. */
  isShowCheckbox?: boolean;
}

/** A note that appears on a page, and is about this page. */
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

/** A role that the user may take on, to see help topics that fit the role. */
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
