import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    label: 'Label',
    type: 'Type',
    validationErrors: { required: '{fieldLabel} is required.' },
  },
  reports: {
    currencyCode: 'Currency',
    customColumnTypeDate: 'Date',
    customColumnTypeMoney: 'Money',
    customColumnTypeNumeric: 'Number',
    customColumnTypeText: 'Text',
    customColumnTypeTime: 'Time',
    invalidExpressionLength: 'In advanced mode, an expression has at most {0} characters.',
    limit: '{0} of {1} used',
    notSupportedFormat: 'This format doesn’t suit the type. Choose another one.',
  },
});
