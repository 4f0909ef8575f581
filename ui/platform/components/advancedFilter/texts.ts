import { addTexts } from '../../core/i18n/addTexts';

/** Labels of filters, and texts that describe their conditions. */
export const texts = addTexts({
  actions: { tryAgain: 'Try again' },
  core: {
    AND: 'AND',
    NOT: 'NOT',
    OR: 'OR',
    addAdvancedFilter: 'Add filter',
    addFilterOnLargerScreen: 'You can add one on a larger screen.',
    advancedFilter: 'Advanced filter',
    advancedFilterBenefitPlanSummary: 'Employee {0} the active benefit plan {1}{2}',
    advancedFilterErrorNeedOneCondition: '{0} needs exactly one condition or group.',
    advancedFilterErrorNeedSecondCondition: '{0} needs at least two conditions. Add one more.',
    benefitAutoEnrollmentEligibilityLastUpdateConditionString:
      '{operator} than {lastUpdateNumber} {lastUpdateNumberType}',
    conditionNotLoaded: 'Not everything could be loaded.',
    connectionLost: 'The service can’t be reached. Check your connection, then try again.',
    deleted: '{0} (deleted)',
    doesNotHave: 'doesn’t have',
    editFilter: 'Edit filter',
    employeeDateBetweenConditionString:
      '{periodType} of {dateType} is between {periodFrom} and {periodTo}',
    groupBegins: 'group:',
    groupEnds: 'end of group',
    has: 'has',
    hoursAsOfTodaySummary:
      'Hours since {date}, or else since {backupDate}, for {payCategory} are {operator} {value}',
    includeFuture: 'including future ones',
    includeSubTree: 'and all below it',
    invalidFilterValue: 'This value can’t be compared: “{0}”',
    invalidFilterValueBetween: 'Enter two values with “and” between them, in place of “{0}”.',
    labelIsValue: '{0} is {1}',
    last: 'last',
    level: 'level',
    levelNamed: '{0} level',
    loading: 'Loading',
    noAdvancedFilters: 'There is no filter yet.',
    noEmptyFields: 'Fill in the highlighted fields, or delete them.',
    null: 'not set',
    removeFilter: 'Remove filter',
    sameAs: 'the same as',
    signedOptOutConditionString: 'Employee {hasType} signed the opt-out document {optPutType}',
    undefinedCondition: 'unfinished condition',
    validationErrors: { required: '{fieldLabel} is required.' },
    yearsAsOfTodaySummary:
      'Years since {date}, or else since {backupDate}, are {operator} {years_as_of_today}; without a date {onMissingDateValue}',
  },
  pay: { masterTaxStartDate: 'Start date' },
  reports: { expression: 'Expression' },
});
