/*
 * Turns a cost center context into the parameters of a list request. Defaults come first, then
 * conditional spreads are laid over a base with the `ViewType` 'DEF', so their order also decides
 * which `AccountId`, `Date` and `id` are sent.
 */
import { type CostCenterContext, getFirstDay } from '../../services/costCenters/CostCenterContext';

/**
 * Request parameters for a list of cost centers. `ViewType` says what the list is for, such as a timesheet.
 * If several types apply, the last one wins.
 */
export function buildCostCenterListParams(provider: CostCenterContext): Record<string, unknown> {
  const {
    accountId = null,
    costCenterIndex = '',
    date,
    displayStyle = -1,
    ein = null,
    hrActionID = null,
    timesheetId = null,
    limitcc = false,
    includePositions = true,
    expenseAttributeId = null,
    ...context
  } = provider;
  // Undefined means that the list isn't for time off; only then can the plain `date` be sent by
  // the spread further down.
  const timeOffDate = getFirstDay(provider);
  // Spreading a falsy value adds no key. With a `timesheetId` of 5 and an `hrActionID` of 8, `id`
  // ends up as 8.
  return {
    index: costCenterIndex,
    limit_cc: limitcc,
    includePositions,
    ViewType: 'DEF',
    ...(ein && { CompanyEIN: ein }),
    ...(displayStyle >= 0 && { display_type: displayStyle }),
    ...(timeOffDate !== undefined && { ViewType: 'TOR', AccountId: accountId, Date: timeOffDate }),
    ...(context.isTimesheet && { ViewType: 'TS' }),
    ...(timeOffDate === undefined && date && { Date: date }),
    ...(timesheetId && { id: timesheetId }),
    ...(context.isCustomForm && { ViewType: 'CFI', AccountId: accountId }),
    ...(context.isCustomFormInHR && { ViewType: 'HR-CFI' }),
    ...(hrActionID && { id: hrActionID }),
    ...(context.includePTO && { includePTO: true }),
    ...(context.isBasicScheduler && { ViewType: 'BS', AccountId: accountId, Date: date }),
    ...(context.isExpenseAttribute && {
      ViewType: 'ET-A',
      AccountId: accountId,
      id: expenseAttributeId,
    }),
  };
}
