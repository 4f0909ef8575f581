import { addTexts } from '../i18n/addTexts';

/** Validation errors of fields. Forms fill in the placeholders, such as the field's label. */
export const texts = addTexts({
  core: {
    validationErrors: {
      required: '{fieldLabel} is required.',
      requiredMultiple: '{amount} required fields are empty.',
      dateOutOfRange: '{fieldLabel} is outside the allowed dates.',
      exceedMaxValue: '{fieldLabel} is higher than allowed.',
      lessMinValue: '{fieldLabel} is lower than allowed.',
      effectiveDateDuplicate: 'Each entry needs its own effective date.',
      effectiveDateOrderError: 'Effective dates must run from the earliest to the latest.',
      invalidFormat: '{fieldLabel} isn’t in the right format.',
      invalidLength: '{fieldLabel} has the wrong length.',
      invalidFipsCode: '{fieldLabel} isn’t a valid FIPS code.',
      amountZero: '{fieldLabel} must be greater than zero.',
      amountBalance: 'Debits and credits must be equal.',
      invalidDatesRange: 'The end date can’t be before the start date.',
      duplicateRows: 'Some rows are the same. Change or delete the duplicates.',
      notZero: '{fieldLabel} can’t be zero.',
      invalidInputDateFormat: '{fieldLabel} isn’t a valid date.',
      unknownOption: '{fieldLabel} needs an entry from the list.',
      dateComparisonError: '{0} must be later than {1}.',
      invalidSSNValue: 'This doesn’t look like a valid Social Security number.',
      securityError: '{fieldLabel} can’t contain HTML.',
    },
  },
});
