/**
 * Names the values that place parameters share; ALL_VALUE serves as both value and label.
 */
const ALL_VALUE = 'ALL';

export const GEOGRAPHICAL_CONSTANTS = {
  ALL_VALUE,
  ALL_OPTION: { label: ALL_VALUE, value: ALL_VALUE, default: false, isDefault: false },
  UNITED_STATES: 'UNITED STATES',
  AUSTRALIA: 'AUSTRALIA',
  EEO_CLASSIFICATION_SELECTOR_NAME: 'EeoClassification',
  GEOGRAPHICAL_SELECTOR_TYPE: 'Geographical',
} as const;
