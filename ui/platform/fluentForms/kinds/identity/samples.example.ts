/*
 * Gives each identity field kind an example value, with settings where the kind needs them to show
 * its features.
 */
import type { Samples } from '../Samples.example';

/**
 * One object serves all three number types below, so a change to it applies to each.
 */
const ALL = { view: true, edit: true, masked: false };

/**
 * `battery` breaks two of its rules on purpose of display: it has 7 characters where 8 are needed,
 * and one kind of character where 3 are. Its `tt` stays within the limit of 2. `SIN` is configured
 * but has no number.
 */
export const samples: Samples<'identity'> = {
  bsn: { value: '111222333' },
  nin: { value: 'AB123456C' },
  sin: { value: '046454286' },
  ssn: { value: '536221234', uiTypeProps: { isMaskedControl: true, isCanMask: true } },
  'document-id': { value: 'C01X00T478', uiTypeProps: { isCanMask: true } },
  'national-id-numbers': {
    value: {
      primary_number: { type: 'SSN', value: '536221234' },
      secondary_numbers: [{ type: 'BSN', value: '111222333' }],
    },
    uiTypeProps: {
      isCanMask: true,
      isMaskedControl: true,
      configSet: [
        { id: 'SSN', display_name: 'Social Security number', _access: ALL },
        { id: 'BSN', display_name: 'Citizen service number', _access: ALL },
        { id: 'SIN', display_name: 'Social insurance number', _access: ALL },
      ],
    },
  },

  'current-password-input': { value: 'correct horse' },
  'new-password-input': {
    value: 'battery',
    uiTypeProps: {
      messages: {
        lengthRule: { min: 8, max: 64 },
        specialCharactersCountRule: { minChars: 3 },
        noRepeatableCharactersRule: { max: 2 },
        noUserNameRule: { text: 'Durand' },
        noLeadingSpace: true,
        noTrailingSpace: true,
      },
    },
  },
  'confirm-password-input': { value: 'battery' },
  'password-input': { value: 'staple' },
};
