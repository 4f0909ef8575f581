import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { assistMe: 'Show me the answer' },
  core: {
    costCenterIsExcluded: 'All but these',
    costCenterTree: 'Cost center tree',
    counterName: 'Counter',
    counters: 'Counters',
    expand: 'Expand',
    fullName: 'Full name',
    level: 'level',
    limitCountersExceededMessage: 'Choose at most {max} counters.',
    limitCountersInfoMessage: 'You can choose {max} counters. {available} can be added.',
    positiveDirtyCheck: {
      guidedAnalysisSaveConfirmation:
        'The answer opens in a view of its own. Do you want to save or discard your changes first?',
    },
  },
  employee: { costCentersHeaderTitle: 'Which cost centers', managers: 'Managers' },
  reports: {
    costCenters: 'Cost centers',
    guidedAnalysis: {
      browseAndSelectCounters: 'Choose counters',
      browseAndSelectManagers: 'Choose managers',
      featureName: 'Guided analysis',
      guidedAnalysisContentTitle: 'What would you like to know?',
      guidedAnalysisInfoMessage:
        'Orvantis makes a view of the report that answers your question. You can change it as any other.',
      guidedAnalysisInfoMessageLink: 'Learn more',
      managerType: 'Kind of manager',
      maxCountersCountError: 'Choose at most {maxItemsCount} counters.',
      maxDaysError: 'Choose at most {maxDays} days.',
      maxNumberInputError: 'Enter {maxValue} or less.',
      minNumberInputError: 'Enter {minValue} or more.',
      numberInputError: 'Enter a number from {minValue} to {maxValue}.',
      quilletInfoMessage:
        'Quillet makes a view of the report that answers your question. You can change it as any other.',
      requiredFieldError: 'This is required.',
      selectEin: 'Employer number',
      selectUnemploymentTax: 'Unemployment tax',
    },
  },
});
