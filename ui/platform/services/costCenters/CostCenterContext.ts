type Id = string | number;

/** Where a cost center is looked for, and for what. */
export interface CostCenterContext {
  /** The number of the tree. */
  costCenterIndex?: Id;
  /** How the service writes the names; below 0 as usual. */
  displayStyle?: number;
  limitcc?: boolean;
  includePTO?: boolean;
  includePositions?: boolean;
  /** The employer. */
  ein?: Id | null;
  /** Whom it is for. */
  accountId?: Id | null;
  date?: string | null;
  isTimesheet?: boolean;
  timesheetId?: Id | null;
  /** The days of a request for time off; the first one counts. */
  timeOffRequestDate?: Iterable<string> | null;
  isCustomForm?: boolean;
  isCustomFormInHR?: boolean;
  hrActionID?: Id | null;
  isBasicScheduler?: boolean;
  isExpenseAttribute?: boolean;
  expenseAttributeId?: Id | null;
}

/** Missing where there are no days at all, and empty where none was chosen. */
export const getFirstDay = ({ timeOffRequestDate }: CostCenterContext) =>
  timeOffRequestDate ? ([...timeOffRequestDate][0] ?? '') : undefined;
