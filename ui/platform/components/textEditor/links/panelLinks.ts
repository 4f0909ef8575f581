import { User } from '@tovu/runtime';

/** Names in the form for inserting a link that opens the support panel, which has help and a live chat. */
export const PANEL_LINK_FORM = {
  FIELDS: {
    PANEL_TAB: 'FORM.FIELDS.PANEL_TAB',
    TEXT_TO_DISPLAY: 'FORM.FIELDS.TEXT_TO_DISPLAY',
    TITLE: 'FORM.FIELDS.TITLE',
  },
  WIDGET: { MAIN: 'FORM.WIDGET.MAIN' },
} as const;

/** The tabs of the support panel that a link in a text can open. */
export const PANEL_TABS = {
  HELPFUL_LINKS: 'HELPFUL_LINKS',
  MY_TOPICS: 'MY_TOPICS',
  LIVE_CHAT: 'LIVE_CHAT',
} as const;
export type PanelTab = keyof typeof PANEL_TABS;

export const PANEL_LINK_POPUP_ID = 'PANEL_LINK_POPUP_ID';
export const ADMIN_SUB_SYSTEMS = { ADMIN: 'ADMIN', SUPER_ADMIN: 'SUPER_ADMIN' } as const;
export const DIRECT_COMPANY_TYPE = 'Morvane Quenta Direct Company';

/** The support panel's tabs. Their labels aren't translated, since they are saved in texts with links. */
export const PANEL_TAB_OPTIONS_WITH_CHAT = [
  { label: 'Helpful Links', value: PANEL_TABS.HELPFUL_LINKS },
  { label: 'My Topics', value: PANEL_TABS.MY_TOPICS },
  { label: 'Live Chat', value: PANEL_TABS.LIVE_CHAT },
] as const;
export const PANEL_TAB_OPTIONS = PANEL_TAB_OPTIONS_WITH_CHAT.slice(0, 2);

export const PANEL_LINK_TRACKING_IDS = {
  CLOSE: '3189091f-6293-48c6-a488-134ff3252b93',
  SAVE: '08050be8-3668-45f0-ba64-00ddb18f9e63',
} as const;

const hasSubSystem = (name: string) => Boolean(User.sub_systems?.includes(name));

export const isPanelLinkAllowed = () =>
  hasSubSystem(ADMIN_SUB_SYSTEMS.SUPER_ADMIN) ||
  hasSubSystem(ADMIN_SUB_SYSTEMS.ADMIN) ||
  Boolean(User.show_personal_experience);

export const getPanelTabOptions = () =>
  User.company?.type === DIRECT_COMPANY_TYPE || hasSubSystem(ADMIN_SUB_SYSTEMS.SUPER_ADMIN)
    ? PANEL_TAB_OPTIONS_WITH_CHAT
    : PANEL_TAB_OPTIONS;
