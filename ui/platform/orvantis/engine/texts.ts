/*
 * Registers the messages for faulty formulas, which `describeFormulaError` looks up by the fault's
 * name.
 */
import { addTexts } from '../../core/i18n/addTexts';

/**
 * Each key must equal a `fault` of the parser, and {name} is filled with the caption of the piece
 * at fault.
 */
export const texts = addTexts({
  insights_explorer: {
    formulaErrors: {
      argumentCount: '“{name}” needs a different number of values.',
      brokenMetric: 'Fix the formula for “{name}” first.',
      circular: 'This formula refers back to itself through “{name}”.',
      missingField: '“{name}” needs a field in quotation marks.',
      unclosedName: 'A quotation mark is missing at the end of this name.',
      unexpected: '“{name}” can’t be used here.',
      unfinished: 'The formula isn’t complete.',
      unknownField: 'The report has no field called “{name}”.',
      unknownFunction: 'There is no function called “{name}”.',
    },
  },
});
