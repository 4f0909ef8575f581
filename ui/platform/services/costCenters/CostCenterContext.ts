type Id = string | number;

/** In which tree a cost center is searched, and what it is needed for. */
export interface CostCenterContext {
  /** The number of the cost center tree. */
  costCenterIndex?: Id;
  /** The format of cost center names from the service. A negative number stands for the default format. */
  displayStyle?: number;
  limitcc?: boolean;
  includePTO?: boolean;
  includePositions?: boolean;
  /** The id of the employer. */
  ein?: Id | null;
  /** The account of the employee for whom a cost center is selected. */
  accountId?: Id | null;
  date?: string | null;
  isTimesheet?: boolean;
  timesheetId?: Id | null;
  /** The days of a time-off request. Only the first day is sent to the service. */
  timeOffRequestDate?: Iterable<string> | null;
  isCustomForm?: boolean;
  isCustomFormInHR?: boolean;
  hrActionID?: Id | null;
  isBasicScheduler?: boolean;
  isExpenseAttribute?: boolean;
  expenseAttributeId?: Id | null;
}

/** Returns `undefined` without a time-off request, and an empty text if the request has no days yet. */
export const getFirstDay = ({ timeOffRequestDate }: CostCenterContext) =>
  timeOffRequestDate ? ([...timeOffRequestDate][0] ?? '') : undefined;
