import type { CustomFieldConfig } from '../../customFields/customFieldConfig';
import type { ConditionOption } from './optionLabels';

/** Types for the stored fields of a filter's conditions. Any of the fields may be missing. */

type Options = readonly ConditionOption[];

export interface TextLeaf {
  value?: string | null;
}

export interface SelectLeaf {
  /** The option that is selected in the condition. Its value is 0 if nothing is selected. */
  item?: ConditionOption;
  items?: Options;
}

export interface LookupRow {
  id?: unknown;
  display_name?: string;
  /** The name of a selected record, in filters that were stored long ago. */
  label?: string;
  name?: string;
}

export interface LookupLeaf {
  item?: unknown;
  items?: readonly unknown[] | null;
  listOptions?: readonly (LookupRow | null | undefined)[];
}

export interface AccountLeaf {
  account?: { account_id?: number | string; display_name?: string } | null;
}

export interface AccountGroupLeaf {
  group?: { id?: number | string; name?: string } | null;
}

export interface CompanyLeaf {
  item?: unknown;
  listOptions?: readonly ({ value?: unknown; name?: string } | null | undefined)[];
}

export interface ProfileLeaf {
  item?: ConditionOption;
}

export interface BenefitPlanLeaf {
  /** Whether the condition is about employees who don't have the selected benefit plan. */
  exclude?: boolean;
  benefit_plan?: { id?: number | string; name?: string } | null;
  include_future?: boolean;
}

export interface CostCenterLeaf {
  cost_center?: { id?: number | string; display_name?: string } | null;
  include_subtree?: boolean;
}

export interface LevelLeaf {
  /** The level in the tree of cost centers. -1 stands for the last one. */
  cost_center?: { level?: number | string } | null;
}

export interface CustomFieldLeaf {
  value?: string | null;
  items?: readonly string[];
  is_list?: boolean;
}

export interface HrFieldLeaf {
  value?: unknown;
  /** The employee's name, if `value` is an account id. */
  display_name?: string;
  properties?: Omit<CustomFieldConfig, 'items'> & {
    items?: readonly string[];
    allow_new?: boolean;
    max_length?: number;
  };
}

export interface LastUpdateLeaf {
  operator_value?: number;
  operator_list?: Options;
  last_update_number?: number | null;
  last_update_number_type_value?: number;
  last_update_number_type_list?: Options;
}

export interface DateBetweenLeaf {
  period_type_value?: number;
  period_type_list?: Options;
  date_type?: ConditionOption;
  date_type_list?: Options;
  period_from?: number | null;
  period_to?: number | null;
}

export interface ManagerLeaf {
  account_manager_value?: number;
  account_manager_list?: Options;
  user_type_value?: number;
  user_type_list?: Options;
}

export interface OptOutLeaf {
  has_type_value?: number;
  has_type_list?: Options;
  opt_out_type?: ConditionOption;
  opt_out_type_list?: Options;
}

export interface AsOfTodayLeaf {
  date_type?: ConditionOption;
  /** The date that counts for employees who lack the one in `date_type`. */
  backup_date_type?: ConditionOption;
  date_type_list?: Options;
  operator_value?: number;
  operator_list?: Options;
}

export interface HoursLeaf extends AsOfTodayLeaf {
  pay_category?: ConditionOption | null;
  hours_as_of_today?: number;
}

export interface YearsLeaf extends AsOfTodayLeaf {
  years_as_of_today?: number;
  on_missing_date_value?: number;
  on_missing_date_list?: Options;
}

export interface ComparisonOperator extends ConditionOption {
  /** All values that the operator can compare with, if the service knows them. */
  available_values?: Options;
}

export interface TaxExportLeaf {
  comparison_operator_value?: number;
  comparison_operators?: readonly ComparisonOperator[];
  value?: string | number | null;
  expression?: string;
}
