import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  insights_explorer: {
    formulaErrors: {
      argumentCount: '“{name}” takes another number of values.',
      brokenMetric: '“{name}” can’t be calculated itself.',
      circular: 'The metric would refer to itself through “{name}”.',
      missingField: '“{name}” needs a field in quotation marks.',
      unclosedName: 'This name has no quotation mark at its end.',
      unexpected: '“{name}” can’t stand here.',
      unfinished: 'The formula isn’t finished.',
      unknownField: 'The report has no field called “{name}”.',
      unknownFunction: 'There is no function called “{name}”.',
    },
  },
});
