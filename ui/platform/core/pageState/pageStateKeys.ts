/** Keys of the parts of pages that can save a state. */
export const PAGE_STATE_KEYS = {
  WITH_REPORT_API: 'WITH_REPORT_API',
  REPORTS_LIBRARY_PAGE: 'REPORTS_LIBRARY_PAGE',
  WITH_REPORT_STATE_PARAMS: 'WITH_REPORT_STATE_PARAMS',
  TODO_LIST_STATE_KEY: 'TODO_LIST_STATE_KEY',
  EMPLOYEE_HOME_TODO_LIST: 'EMPLOYEE_HOME_TODO_LIST',
  PALLO_ALERTS_STATE: 'PALLO_ALERTS_STATE',
  OPT_OUT_AGREEMENTS_LIST: 'OPT_OUT_AGREEMENTS_LIST',
  WORKSPACE_CONTEXT: 'workspaceContext',
  WORKSPACE_SAVED_STATE: 'WORKSPACE_SAVED_STATE',
  SCREEN_SETTINGS_PAGE: 'SCREEN_SETTINGS_PAGE',
  HUB_PAGE: 'HUB_PAGE',
  MARKETPLACE: 'MARKETPLACE',
  FAT_LIST_REPORT: 'FAT_LIST_REPORT',
} as const;

/** Adds a suffix to a key, for pages that save the states of several reports. */
export function makePageStateKey(key: string, suffix?: string | number) {
  return suffix ? `${key}_${suffix}` : key;
}
