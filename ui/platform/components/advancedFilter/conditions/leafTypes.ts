import type { CustomFieldConfig } from '../../customFields/customFieldConfig';
import type { ConditionOption } from './optionLabels';

/** What conditions keep, by kind. A stored one may lack any of it, the lists of the service above all. */

type Options = readonly ConditionOption[];

export interface TextLeaf {
  value?: string | null;
}

export interface SelectLeaf {
  /** With the value 0 nothing is chosen. */
  item?: ConditionOption;
  items?: Options;
}

export interface LookupRow {
  id?: unknown;
  display_name?: string;
  /** Of a suggestion, in filters of long ago. */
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
  /** Who doesn't have the plan. */
  exclude?: boolean;
  benefit_plan?: { id?: number | string; name?: string } | null;
  include_future?: boolean;
}

export interface CostCenterLeaf {
  cost_center?: { id?: number | string; display_name?: string } | null;
  include_subtree?: boolean;
}

export interface LevelLeaf {
  /** -1 is the last level. */
  cost_center?: { level?: number | string } | null;
}

export interface CustomFieldLeaf {
  value?: string | null;
  items?: readonly string[];
  is_list?: boolean;
}

export interface HrFieldLeaf {
  value?: unknown;
  /** Of a person, whose account id is the value. */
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
  /** Counts for who lacks the first one. */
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
  /** What it can be compared with, where the service knows all of that. */
  available_values?: Options;
}

export interface TaxExportLeaf {
  comparison_operator_value?: number;
  comparison_operators?: readonly ComparisonOperator[];
  value?: string | number | null;
  expression?: string;
}
