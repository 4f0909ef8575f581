export const REPORT_LOOKUP_CONSTANTS = {
  /** The field of an option, or of a selected row, that contains its name. */
  OPTION_NAME_KEY: 'name',
  OPTION_VALUE_KEY: 'value',
  LOOKUP_POPUP_BUTTON_ID: {
    APPLY: 'APPLY',
    CLOSE: 'CLOSE',
    CLEAR_AND_CLOSE: 'CLEAR_AND_CLOSE',
  },
  ROW_KEY_TYPE: { NUMBER: 'number', STRING: 'string' },
} as const;
