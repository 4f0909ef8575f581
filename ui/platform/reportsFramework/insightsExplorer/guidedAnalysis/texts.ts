/*
 * Supplies the texts of guided analysis, which the fields look up by their path:
 * 'core.costCenterTree' leads to the text under core and then costCenterTree. Field modules import
 * this one without using its export, just to have the texts added before they render.
 */
import { addTexts } from '../../../core/i18n/addTexts';

/**
 * Paths and names in braces are used as plain strings elsewhere, so renaming one here also takes a
 * change at each call of localize. With a maxItemsCount of 5, maxCountersCountError reads 'Choose
 * up to 5 counters.' The button that opens guided analysis adds featureName too, with the same
 * text, so both entries need the same edit.
 */
export const texts = addTexts({
  actions: { assistMe: 'Show me the answer' },
  core: {
    costCenterIsExcluded: 'All except these',
    costCenterTree: 'Cost center tree',
    counterName: 'Counter',
    counters: 'Counters',
    expand: 'Expand',
    fullName: 'Full name',
    level: 'level',
    limitCountersExceededMessage: 'Choose up to {max} counters.',
    limitCountersInfoMessage: 'You can choose up to {max} counters. {available} more can be added.',
    positiveDirtyCheck: {
      guidedAnalysisSaveConfirmation:
        'The answer opens in a new view. Do you want to save or discard your changes first?',
    },
  },
  employee: { costCentersHeaderTitle: 'Cost centers to include', managers: 'Managers' },
  reports: {
    costCenters: 'Cost centers',
    guidedAnalysis: {
      answerLost:
        'The service didn’t answer. You can safely ask again: there won’t be a second view.',
      browseAndSelectCounters: 'Choose counters',
      browseAndSelectManagers: 'Choose managers',
      featureName: 'Guided analysis',
      guidedAnalysisContentTitle: 'What would you like to know?',
      guidedAnalysisInfoMessage:
        'Orvantis creates a view of the report that answers your question. You can change it like any other view.',
      guidedAnalysisInfoMessageLink: 'Learn more',
      managerType: 'Manager type',
      maxCountersCountError: 'Choose up to {maxItemsCount} counters.',
      maxDaysError: 'Choose up to {maxDays} days.',
      maxNumberInputError: 'Enter {maxValue} or less.',
      minNumberInputError: 'Enter {minValue} or more.',
      numberInputError: 'Enter a number from {minValue} to {maxValue}.',
      quilletInfoMessage:
        'Quillet creates a view of the report that answers your question. You can change it like any other view.',
      requiredFieldError: 'This is required.',
      selectEin: 'Employer’s tax ID',
      selectUnemploymentTax: 'Unemployment tax',
    },
  },
});
