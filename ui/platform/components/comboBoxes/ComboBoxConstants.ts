import { DEFAULT_INPUT_ATTRIBUTES } from '../formControls/control/inputUtils';

export const ComboBoxConstants = {
  /** The value of a list's option "Browse…". `VIEW_MORE_VALUE` is for the option "View all results". */
  BROWSE_VALUE: 'BROWSE',
  VIEW_MORE_VALUE: '__VIEW_MORE__',
  LABEL_FIELD_NAME: 'label',
  VALUE_FIELD_NAME: 'value',
  /** The id of the popup that replaces a combobox's list on phones. */
  POPUP_ID: '_combo_box_popup',
  INPUT_ATTRIBUTES: { ...DEFAULT_INPUT_ATTRIBUTES, 'aria-expanded': false },
  MAX_LOOKUP_OPTIONS: 4,
} as const;
