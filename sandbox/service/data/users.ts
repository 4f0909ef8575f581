import type { Employee } from './employees';
import type { LocaleId } from './locales';

/** What the service keeps about an account besides the person: settings and rights. */
export interface UserSettings {
  locale: LocaleId;
  first_week_day: string;
  /** How documents are signed: one of `SIGNING_METHODS`. */
  signing_method: string;
  first_screen: string;
  toggles: string[];
  sub_systems: string[];
  isManager: boolean;
  /** May change the company's settings and look into other accounts. */
  isAdministrator: boolean;
  /** Employers for which this person may punch without a network. */
  punch_employers: number[];
  /** Refuses punches from a phone that doesn't tell where it is. */
  isPlaceChecked: boolean;
  preferences: { name: string; value: boolean }[];
  hasHelpPanel?: boolean;
  /** Signs in with an account of the cloud drive. */
  hasDrive?: boolean;
  /** How many roles are offered that shape the help. */
  offeredRoles?: number;
  /** The role comes unasked, with a change of work. */
  isRoleChanged?: boolean;
}

export const SIGNING_METHODS = ['PASSWORD', 'WET', 'NAME_ENTRY', 'LAST_4_OF_SSN', 'DOCUSIGN'];

const CHAT_TOGGLES = ['AI_AGENTS', 'NAVIX_AI_GLOBAL_PANEL_BUTTON', 'NAVIX_AI_ENABLE_IMAGE_PASTE'];

/** The newer reports, and their explorer. */
const REPORT_TOGGLES = [
  'REPORTS_UI_MODERNIZATION',
  'REPORTS_UI_MODERNIZATION_R102',
  'REPORTS_UI_MODERNIZATION_R104',
  'REPORTS_UI_MODERNIZATION_R105',
  'REPORTS_ACTIONS_MENU',
  'REPORTS_EMPLOYEE_SUMMARY_COLUMN',
  'CHUNKING_INSIGHTS_EXPLORER_REPORTS',
];

const ADMINISTRATOR: UserSettings = {
  locale: 'en-US',
  first_week_day: 'SUN',
  signing_method: 'WET',
  first_screen: 'dashboard/home',
  toggles: [
    'COST_CENTER_MULTI_ROOT_SELECTION_ENABLED',
    'ENABLE_VISUAL_REFRESH_STYLES',
    'DOZURURERURER_VISUAL_REFRESH',
    'ENABLE_INLINE_MESSAGES_STYLES',
    'RELEASE_WEBSOCKET_JOB_PROGRESS',
    ...REPORT_TOGGLES,
    ...CHAT_TOGGLES,
    'NAVIX_AI_AGENT_STREAMING',
  ],
  sub_systems: ['HR', 'PR', 'TA'],
  isManager: true,
  isAdministrator: true,
  punch_employers: [1, 2, 3, 4, 5],
  isPlaceChecked: false,
  preferences: [{ name: 'REPORT_COMPACT_VIEW', value: false }],
  hasHelpPanel: true,
  hasDrive: true,
};

/** The people whom the sandbox offers to sign in as, by their account ids: three, and one who meets hostile names. */
export const users: Record<number, UserSettings> = {
  1001: ADMINISTRATOR,
  1002: {
    locale: 'de-DE',
    first_week_day: 'MON',
    signing_method: 'PASSWORD',
    first_screen: 'home',
    toggles: CHAT_TOGGLES,
    sub_systems: ['TA', 'HR'],
    isManager: true,
    isAdministrator: false,
    punch_employers: [2],
    isPlaceChecked: false,
    preferences: [{ name: 'REPORT_COMPACT_VIEW', value: true }],
    hasHelpPanel: true,
    offeredRoles: 3,
  },
  1003: {
    locale: 'fr-FR',
    first_week_day: 'SAT',
    signing_method: 'NAME_ENTRY',
    first_screen: 'dashboard/home',
    toggles: [
      'ENABLE_VISUAL_REFRESH_STYLES',
      'R105_DISABLE_TOR_MODIFY_COST_CENTER_FIX',
      ...CHAT_TOGGLES,
      'AI_AGENT_SUPERVISOR',
    ],
    sub_systems: ['TA'],
    isManager: false,
    isAdministrator: false,
    punch_employers: [3, 5],
    isPlaceChecked: true,
    preferences: [],
    hasHelpPanel: true,
    offeredRoles: 1,
    isRoleChanged: true,
  },
  1122: { ...ADMINISTRATOR, punch_employers: [8] },
};

/** Whether somebody can sign in here, and so clocks in and out. What all others do is made up. */
export const isUser = ({ account_id }: Pick<Employee, 'account_id'>) => account_id in users;

const LOCALE_OF_EMPLOYER: Record<number, LocaleId> = { 2: 'de-DE', 3: 'fr-FR' };

/** Everybody else has the settings of their employer's country and no special rights. */
export function settingsOf({ account_id, ein_id, settings }: Employee): UserSettings {
  const locale = LOCALE_OF_EMPLOYER[ein_id] ?? 'en-US';
  return {
    ...(users[account_id] ?? {
      locale,
      first_week_day: locale === 'en-US' ? 'SUN' : 'MON',
      signing_method: 'PASSWORD',
      first_screen: 'dashboard/home',
      toggles: ['ENABLE_VISUAL_REFRESH_STYLES'],
      sub_systems: ['TA'],
      isManager: false,
      isAdministrator: false,
      punch_employers: [ein_id],
      isPlaceChecked: false,
      preferences: [],
    }),
    ...settings,
  };
}
