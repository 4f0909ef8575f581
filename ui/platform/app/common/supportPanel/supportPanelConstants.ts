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
/** Which tab shows when the chosen one has gone. */
export const DEFAULT_TAB_PREFERENCE: readonly SupportPanelTab[] = [
  LINKS,
  MULTIPLE_EVENT_LIST,
  CHAT,
];

/** Where the user has asked for the panel. */
export const LAUNCH_POINTS = {
  LIVE_CHAT: 'LIVE_CHAT',
  ONLINE_DOCS: 'ONLINE_DOCS',
  COMMUNITY_HELP: 'COMMUNITY_HELP',
  MY_TOPICS: 'MY_TOPICS',
  EXTERNAL_LINK: 'EXTERNAL_LINK',
} as const;

/** How the user has come to the chat. */
export const CHAT_OPENED_POINTS = { CHAT_BUTTON: 'CHAT_BUTTON', TAB: 'TAB' } as const;

/** The panel's id in the global panel. */
export const SUPPORT_PANEL_ID = Symbol('Support Panel');
export const SUPPORT_PANEL_EVENTS = { DASHBOARD_TAB_CHANGE: 'DASHBOARD_TAB_CHANGE' } as const;

/** How long the panel stays on a page that offers no help, in ms. */
export const EMPTY_PANEL_CLOSE_DELAY = 5000;

/** Local storage: how long the panel was open when the page was left. */
export const OPEN_TIME_KEY = 'amount_of_time_open_panel';
