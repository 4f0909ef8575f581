import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: { noEmptyFields: 'Fill in what is highlighted, or delete it.' },
  reports: {
    filterDateWrongFormat: 'Enter a date such as {0}.',
    filterIntegerWrongFormat: 'Enter a whole number.',
    filterMoneyWrongFormat: 'Enter an amount.',
    filterNumberWrongFormat: 'Enter a number.',
    filterRangeWrongFormat: 'Enter two values with a semicolon between them.',
    filterSsnWrongFormat: 'Enter a social security number such as 123-45-6789.',
    filterTimeWrongFormat: 'Enter a time.',
  },
});
