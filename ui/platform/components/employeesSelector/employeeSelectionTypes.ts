/** For what a selection is made. The service narrows by it what can be picked. */
export const EMPLOYEE_SELECTION_TYPES = {
  REPORT_SETTINGS: 'REPORT_SETTINGS',
  REPORT_SELECTOR: 'REPORT_SELECTOR',
} as const;
