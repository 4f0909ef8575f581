/** The surroundings in which a cost center is chosen. */
export interface CostCenterContext {
  accountId?: string | number | null;
  costCenterIndex?: string | number;
  date?: string | null;
  /**
   * Sent from 0 upwards; the default of -1 leaves the parameter out.
   */
  displayStyle?: number;
  ein?: string | number | null;
  hrActionID?: string | number | null;
  isCustomForm?: boolean;
  /**
   * Changes only the view type. `AccountId` is sent if another of the surroundings adds it.
   */
  isCustomFormInHR?: boolean;
  isTimesheet?: boolean;
  timeOffRequestDate?: Iterable<string> | null;
  timesheetId?: string | number | null;
  limitcc?: boolean;
  includePTO?: boolean;
  includePositions?: boolean;
  isBasicScheduler?: boolean;
  isExpenseAttribute?: boolean;
  expenseAttributeId?: string | number | null;
}

/** The parameters of the list of cost centers. Where several surroundings apply, the last one counts. */
export function buildCostCenterListParams({
  accountId = null,
  costCenterIndex = '',
  date,
  displayStyle = -1,
  ein = null,
  hrActionID = null,
  timeOffRequestDate = null,
  timesheetId = null,
  limitcc = false,
  includePositions = true,
  expenseAttributeId = null,
  ...context
}: CostCenterContext): Record<string, unknown> {
  // Only the first date counts. An empty list gives an empty text, which still selects the "TOR"
  // view, while null means that there is no time off request.
  const timeOffDate = timeOffRequestDate ? ([...timeOffRequestDate][0] ?? '') : null;
  // The order of the spreads is the order of precedence, as a later key overwrites an earlier one
  // and a falsy condition adds nothing. With `isTimesheet` and `isCustomForm`, `ViewType` goes
  // from "DEF" to "TS" to "CFI". Likewise, a `timesheetId` of 7 and an `hrActionID` of 9 give an
  // `id` of 9, which `isExpenseAttribute` would replace with its own id.
  return {
    index: costCenterIndex,
    limit_cc: limitcc,
    includePositions,
    ViewType: 'DEF',
    ...(ein && { CompanyEIN: ein }),
    ...(displayStyle >= 0 && { display_type: displayStyle }),
    ...(timeOffDate !== null && { ViewType: 'TOR', AccountId: accountId, Date: timeOffDate }),
    ...(context.isTimesheet && { ViewType: 'TS' }),
    ...(timeOffDate === null && date && { Date: date }),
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
