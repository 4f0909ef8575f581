import {
  SUPPORT_PANEL_TABS,
  type SupportPanelTab,
} from '../../../services/supportPanel/supportPanelRecords';

const { MULTIPLE_EVENT_LIST, CHAT, LINKS } = SUPPORT_PANEL_TABS;

export const SUPPORT_PANEL_TAB_ORDER: readonly SupportPanelTab[] = [
  MULTIPLE_EVENT_LIST,
  CHAT,
  LINKS,
];
/** If the active tab is no longer available, the first available tab in this order is shown. */
export const DEFAULT_TAB_PREFERENCE: readonly SupportPanelTab[] = [
  LINKS,
  MULTIPLE_EVENT_LIST,
  CHAT,
];

/** The buttons and links from which the user can open the support panel. */
export const LAUNCH_POINTS = {
  LIVE_CHAT: 'LIVE_CHAT',
  ONLINE_DOCS: 'ONLINE_DOCS',
  COMMUNITY_HELP: 'COMMUNITY_HELP',
  MY_TOPICS: 'MY_TOPICS',
  EXTERNAL_LINK: 'EXTERNAL_LINK',
} as const;

/** How the user has come to the chat. */
export const CHAT_OPENED_POINTS = { CHAT_BUTTON: 'CHAT_BUTTON', TAB: 'TAB' } as const;

/** The id of the support panel in `GlobalPanelService`. */
export const SUPPORT_PANEL_ID = Symbol('Support Panel');
export const SUPPORT_PANEL_EVENTS = { DASHBOARD_TAB_CHANGE: 'DASHBOARD_TAB_CHANGE' } as const;

/** How long the support panel stays open on a page that offers no help, in ms. */
export const EMPTY_PANEL_CLOSE_DELAY = 5000;

/** The key in the local storage for how long the support panel was open when the user left the page. */
export const OPEN_TIME_KEY = 'amount_of_time_open_panel';
