/** What an employee selection is used for. The service limits accordingly what can be selected. */
export const EMPLOYEE_SELECTION_TYPES = {
  REPORT_SETTINGS: 'REPORT_SETTINGS',
  REPORT_SELECTOR: 'REPORT_SELECTOR',
} as const;
