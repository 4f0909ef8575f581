import type { Employee } from './employees';
import type { LocaleId } from './locales';

/** An account's settings and rights. */
export interface UserSettings {
  locale: LocaleId;
  first_week_day: string;
  /** How documents are signed: one of `SIGNING_METHODS`. */
  signing_method: string;
  first_screen: string;
  toggles: string[];
  sub_systems: string[];
  isManager: boolean;
  /** Whether the user may change the company's settings and open other accounts. */
  isAdministrator: boolean;
  /** Employers for which the user may punch without a network. */
  punch_employers: number[];
  /** Whether punches from a phone are refused without the phone's location. */
  isPlaceChecked: boolean;
  preferences: { name: string; value: boolean }[];
  hasHelpPanel?: boolean;
  /** Whether the user signs in with an account of the cloud drive, to which reports can be exported. */
  hasDrive?: boolean;
  /** Whether reports show how the service runs them, which helps only its support. */
  isSupport?: boolean;
  /** How many roles, such as "Planner", the help panel offers the user, to suit its help to their work. */
  offeredRoles?: number;
  /** Whether the company has given the user another role, which the client announces. */
  isRoleChanged?: boolean;
}

export const SIGNING_METHODS = ['PASSWORD', 'WET', 'NAME_ENTRY', 'LAST_4_OF_SSN', 'DOCUSIGN'];

const CHAT_TOGGLES = ['AI_AGENTS', 'NAVIX_AI_GLOBAL_PANEL_BUTTON', 'NAVIX_AI_ENABLE_IMAGE_PASTE'];

/** Toggles for the modern look of reports, and for the pivot explorer. */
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

/** The users to sign in as, by account id. The last one's company has names that break careless code. */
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
  1122: { ...ADMINISTRATOR, punch_employers: [8], isSupport: true },
};

/** Whether the employee is a user who can sign in and clock in. Other employees' hours are made up. */
export const isUser = ({ account_id }: Pick<Employee, 'account_id'>) => account_id in users;

const LOCALE_OF_EMPLOYER: Record<number, LocaleId> = { 2: 'de-DE', 3: 'fr-FR' };

/** Employees who aren't in `users` have the defaults of their country and no special rights. */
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
