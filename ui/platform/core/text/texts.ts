import { addTexts } from '../i18n/addTexts';

/** Errors at a field; a form puts the field's label, amounts and the like into their places. */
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
      invalidFormat: '{fieldLabel} is not in the right format.',
      invalidLength: '{fieldLabel} has the wrong length.',
      invalidFipsCode: '{fieldLabel} is not a valid FIPS code.',
      amountZero: '{fieldLabel} must be greater than zero.',
      amountBalance: 'Debits and credits must be equal.',
      invalidDatesRange: 'The end date must not be before the start date.',
      duplicateRows: 'Some rows are the same. Change or delete the repeated ones.',
      notZero: '{fieldLabel} must not be zero.',
      invalidInputDateFormat: '{fieldLabel} is not a valid date.',
      dateComparisonError: '{0} must be later than {1}.',
      invalidSSNValue: 'This does not look like a valid Social Security number.',
      securityError: '{fieldLabel} must not contain HTML.',
    },
  },
});
