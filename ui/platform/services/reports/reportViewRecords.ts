import type { EmployeeSelection } from '../selectorLists/selectorTypes';
import type { FreezeSide, ReportDataMode, ServerDataType, SettingsAccessType } from './reportTypes';

/**
 * The base of the records that a saved view of a report contains. They may have keys that the client doesn't
 * know, so code that changes a record has to copy all keys, and the service gets them back unchanged.
 */
interface Stored {
  [key: string]: unknown;
}

/** A record without some of its keys. Where any key is allowed, `Omit` would lose the known keys, too. */
export type Without<Fields, Names> = {
  [Name in keyof Fields as Exclude<Name, Names>]: Fields[Name];
};

export interface CustomColumnFormat extends Stored {
  enabled?: boolean;
  expression?: string;
  data_type?: string;
  do_sum?: boolean;
  position?: number;
}

/** The format that the user has chosen for a column. */
export interface ReportColumnFormat extends Stored {
  label?: string;
  padding?: string;
  export?: boolean;
  /** The column's width in px, or null after the user has cleared it. */
  width?: string | number | null;
  alignment?: string;
  format_string?: string;
  char_limit?: string | number;
  currency_code?: string;
  custom_column?: CustomColumnFormat | null;
  freeze?: { side?: FreezeSide; order?: number } | null;
}

/** An operator with which a filter can compare values. */
export interface ReportFilterOperatorOption {
  name: string;
  description: string;
  label?: string;
  is_default?: boolean;
}

/** A column from the service. Columns that repeat, such as "Job 1" and "Job 2", differ by `index`. */
export interface ServerColumn extends Stored {
  column_id?: string;
  name: string;
  label?: string;
  data_type: ServerDataType;
  index?: number;
  group_label?: string;
  group_name?: string;
  alignment?: string;
  enabled?: boolean;
  /** Whether the column contains checkboxes, links or actions instead of data. */
  control?: boolean;
  /** Where a column with links or actions is shown: "BLENDED" within the classic site, "SPA" elsewhere. */
  control_support?: string[];
  sortable?: boolean;
  filterable?: boolean;
  custom_filterable?: boolean;
  exportable?: boolean;
  formattable?: boolean;
  groupable?: boolean;
  hideable?: boolean;
  filter?: { operators?: ReportFilterOperatorOption[] };
  format?: ReportColumnFormat | null;
  supports_sql_runtime?: boolean;
  /** The column's own settings, and the type of the form in which the user changes them. */
  column_settings?: { type?: string; settings?: unknown };
  /** For a column of one currency, such as "Pay (EUR)": how `pivot_object_id` contains the currency. */
  pivot_type?: string;
  pivot_object_id?: string;
  pivot_metadata?: unknown;
  /** The type whose formats the column offers, if this isn't the type of its data. */
  user_format_type?: string;
  insight_explorer_metadata?: {
    type?: string;
    aggregations?: string[];
    column_default_format_type?: string | null;
    /** The different values of the column, in their logical order. */
    unique_sorted_values?: unknown[] | null;
  } | null;
}

export interface FormatEntry extends Stored {
  field_name: string;
  /** For columns that repeat, such as "Job 1" and "Job 2": the index of this one. */
  index?: number;
  format: ReportColumnFormat;
}

export interface FilterEntry extends Stored {
  field_name: string;
  operator?: { name: string };
  values?: (string | number)[];
  index?: number;
}

export interface OrderEntry extends Stored {
  field_name: string;
  index?: number;
  is_descending?: boolean;
}

/** A parameter field above a report's rows, such as for a period or for employees. */
export interface ReportSelector extends Stored {
  name: string;
  type: string;
  label?: string;
  depends_on_selectors?: string[];
  parameters: Record<string, unknown>;
  is_visible?: boolean;
  options?: Record<string, unknown>;
  /** Set by the client: the parameter's values as the saved view stores them, and with the defaults. */
  origin?: { stored?: StoredSelector; parameters?: Record<string, unknown> };
}

/** The values of a field above a report, such as its period, as a saved view stores them. */
export interface StoredSelector extends Stored {
  name: string;
  parameters?: Record<string, unknown>;
}

export interface ReportGroup extends Stored {
  /** The group's depth. 0 is the outermost group. */
  level: number;
  name: string;
  label?: string;
  field_names?: string[];
}

export interface CustomFilterNode extends Stored {
  type?: string;
  children?: CustomFilterNode[];
  label?: string;
  name?: string;
  operator?: string;
  value?: unknown;
}

export interface ReportCustomFilter extends Stored {
  enabled?: boolean;
  filter?: CustomFilterNode | null;
}

/** A kind of chart that the report offers. */
export interface ReportChartType {
  type: string;
  name?: string;
  categories_min?: number;
  categories_max?: number;
  metrics_max?: number;
  /** For metric bar charts: rows with the same value in this column are counted only once. */
  primary_category?: string;
  /** For metric charts: the column whose values are listed in the tooltips. */
  secondary_category?: string;
}

export interface ReportAccessRights extends Stored {
  type?: SettingsAccessType;
  employee_selector?: EmployeeSelection | null;
  edit_company_settings?: boolean;
  export_enabled?: boolean;
  print_enabled?: boolean;
  show_employee_filter?: boolean;
  schedule_to_delivery_destination_enabled?: boolean;
  schedule_saved_reports?: boolean;
}

export interface ReportOwner {
  account_id: number;
  display_name?: string;
}

/** A saved view of a report, as an entry in the list of views. */
export interface SavedReportSetting {
  id: number;
  name: string;
  default?: boolean;
  created?: string;
  modified?: string;
  /** Set if guided analysis has created the view. */
  source_template?: string;
  description?: string;
  type?: string;
  access: ReportAccessRights;
  owner?: ReportOwner;
  locked?: boolean;
  _links?: { edit?: string; delete?: string };
  /** Whether the view is selected. The client sets this flag. */
  isSelected?: boolean;
}

export interface ReportEmailSettings {
  emailable?: boolean;
  format_types?: { type: string; display_name: string; support_password?: boolean }[];
}

export interface ReportExportSettings {
  exportable?: boolean;
  export_types: ({ type: string } & Record<string, string>)[];
  /** Export types that aren't available for the current number of rows. */
  excluded_types?: ReportExportSettings['export_types'];
}

export interface ReportSchedule extends Stored {
  enabled?: boolean;
  days?: unknown[] | null;
}

/** An option for delivering a report's view. If the selected option has no id, none is selected. */
interface Choice extends Stored {
  id?: number;
}

/** Settings for delivering a report's view as a file with each payroll. */
export interface DeliverWithPayrollSettings extends Stored {
  enabled?: boolean;
  copies_number?: number;
  priority?: number;
  report_format?: string;
  delivery_policy?: Choice;
  available_delivery_policies?: Choice[];
  eligible_pay_period_profiles_list?: Choice;
  available_pay_period_profiles_lists?: Choice[];
  eligible_payroll_types_list?: Choice;
  available_payroll_types_lists?: Choice[];
  delivery_frequency?: Stored & { type?: string };
}

/** Links for actions on a report's saved view. Without a link, the user may not perform its action. */
export interface ReportViewLinks {
  create?: string;
  edit?: string;
  delete?: string;
  insight_explorer_view?: string;
}

/** The settings of a report that a saved view stores, such as its columns and filters. */
export interface ReportViewSettings extends Stored {
  page?: { number: number; size: number; row_options?: number[] };
  fields: string[];
  filters?: FilterEntry[];
  formats?: FormatEntry[];
  column_settings?: { field_name: string; settings: unknown }[];
  orders?: OrderEntry[];
  selectors?: StoredSelector[];
  groups?: ReportGroup[] | null;
  custom_filter?: ReportCustomFilter;
  extra_settings?: Record<string, unknown>;
  parameters?: Record<string, unknown>;
  view_mode?: ReportDataMode;
  filter_collapsed?: boolean;
  run_immediately?: boolean;
  show_actions_menu?: boolean;
}

/** The settings that the service needs to run a report, export it or count its rows. */
export interface ReportExecutionSettings
  extends Without<ReportViewSettings, 'filter_collapsed' | 'run_immediately'> {
  id?: number;
  name?: string;
}

/** The properties of a report that don't depend on its current view. */
export interface ReportDefinition {
  id: string | number;
  title?: string;
  /** Missing where the report has a layout of its own. */
  columns?: ServerColumn[];
  selectors?: ReportSelector[];
  chart_types?: ReportChartType[];
  chart_selectors?: ReportSelector[];
  email?: ReportEmailSettings;
  export?: ReportExportSettings;
  extensions?: string[];
  chartable?: boolean;
  insight_explorer?: boolean;
  groupable?: boolean;
  extra_font_size?: boolean;
  custom_settings?: boolean;
  /** Whether the rows are shown in the usual table. Other reports have their own layout. */
  column_based?: boolean;
  type?: string;
  layout_impl?: string;
  deliverable?: boolean;
  schedulable?: boolean;
  templates?: string[];
  advanced_custom_column_enabled?: boolean;
  advanced_custom_column_expression_limit?: number | null;
  schedule_on_timeout?: boolean;
  /** Whether the report's views can run as soon as they open. */
  can_run_immediately?: boolean;
  ai_agent_id?: string;
}

/** A report with one of its saved views. The service sends this record when a view is opened or saved. */
export interface ReportSettingsResponse {
  id: number;
  name?: string;
  description?: string;
  type?: string;
  modified?: string;
  /** Whether the user's report opens with this view. This is changed by a request of its own. */
  default?: boolean;
  access?: ReportAccessRights;
  owner?: ReportOwner;
  email_configs_count?: number;
  schedule?: ReportSchedule | null;
  deliver_with_payroll?: DeliverWithPayrollSettings;
  locked?: boolean;
  _links?: ReportViewLinks;
  report_height?: number | null;
  max_frozen_columns?: number;
  settings: ReportViewSettings & {
    max_charts_per_report?: number;
    max_custom_columns_per_report?: number | null;
    max_advanced_custom_columns_per_report?: number | null;
  };
  report: ReportDefinition;
}

/** What the user enters about a report's view when saving it. */
export interface ReportViewAttributes {
  name: string;
  description?: string;
  type?: string;
  locked?: boolean;
  default?: boolean;
  access?: ReportAccessRights;
  settings?: { run_immediately?: boolean };
}

export interface ReportSaveRequest extends Omit<ReportViewAttributes, 'settings' | 'default'> {
  settings: ReportViewSettings;
  original_settings_id: number;
  report_height: number | null;
  schedule?: ReportSchedule | null;
}
