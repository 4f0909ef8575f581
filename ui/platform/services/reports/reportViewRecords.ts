import type { EmployeeSelection } from '../selectorLists/selectorTypes';
import type { FreezeSide, ReportDataMode, ServerDataType, SettingsAccessType } from './reportTypes';

/**
 * A view is somebody's work, and the client knows only part of it: whoever changes one of these records
 * copies it whole, so that keys which nobody here knows go back as they came.
 */
interface Stored {
  [key: string]: unknown;
}

/** A record without some of its keys. `Omit` would forget the others, too, where any key may come. */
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

/** How somebody wants a column to look. */
export interface ReportColumnFormat extends Stored {
  label?: string;
  padding?: string;
  export?: boolean;
  /** In px; null once cleared. */
  width?: string | number | null;
  alignment?: string;
  format_string?: string;
  char_limit?: string | number;
  currency_code?: string;
  custom_column?: CustomColumnFormat | null;
  freeze?: { side?: FreezeSide; order?: number } | null;
}

/** How a filter may compare. */
export interface ReportFilterOperatorOption {
  name: string;
  description: string;
  label?: string;
  is_default?: boolean;
}

/** A column as the service describes it. One that repeats comes once for each `index`. */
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
  /** Check boxes, links and actions, not data. */
  control?: boolean;
  /** The generations of the client that show a control column. */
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
  /** Settings of its own, and the form in which people change them. */
  column_settings?: { type?: string; settings?: unknown };
  /** For money in a currency of its own: where that comes from. */
  pivot_type?: string;
  pivot_object_id?: string;
  pivot_metadata?: unknown;
  /** Formats of its own, in place of those of its data. */
  user_format_type?: string;
  insight_explorer_metadata?: {
    type?: string;
    aggregations?: string[];
    column_default_format_type?: string | null;
    /** Its members, in the order in which they belong. */
    unique_sorted_values?: unknown[] | null;
  } | null;
}

export interface FormatEntry extends Stored {
  field_name: string;
  /** Of a column that repeats. */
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

/** A parameter of a report: a period, some people, a choice. */
export interface ReportSelector extends Stored {
  name: string;
  type: string;
  label?: string;
  depends_on_selectors?: string[];
  parameters: Record<string, unknown>;
  is_visible?: boolean;
  options?: Record<string, unknown>;
  /** Set by the client: what the view stores, and what that was completed to. */
  origin?: { stored?: StoredSelector; parameters?: Record<string, unknown> };
}

/** What a view stores of a parameter. */
export interface StoredSelector extends Stored {
  name: string;
  parameters?: Record<string, unknown>;
}

export interface ReportGroup extends Stored {
  /** 0 is the outermost. */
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
  /** Metric bar charts: its distinct values select the rows. */
  primary_category?: string;
  /** Metric charts: its values are listed in the tooltips. */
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

/** A saved view in the list of them. */
export interface SavedReportSetting {
  id: number;
  name: string;
  default?: boolean;
  created?: string;
  modified?: string;
  /** Set where guided analysis has made the view. */
  source_template?: string;
  description?: string;
  type?: string;
  access: ReportAccessRights;
  owner?: ReportOwner;
  locked?: boolean;
  _links?: { edit?: string; delete?: string };
  /** Set by the client. */
  isSelected?: boolean;
}

export interface ReportEmailSettings {
  emailable?: boolean;
  format_types?: { type: string; display_name: string; support_password?: boolean }[];
}

export interface ReportExportSettings {
  exportable?: boolean;
  export_types: ({ type: string } & Record<string, string>)[];
  /** Not offered for so many rows. */
  excluded_types?: ReportExportSettings['export_types'];
}

export interface ReportSchedule extends Stored {
  enabled?: boolean;
  days?: unknown[] | null;
}

/** Without an id, nothing is chosen. */
interface Choice extends Stored {
  id?: number;
}

/** Files of a view that come along with each payroll. */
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

/** Links of a view; what is missing isn't allowed. */
export interface ReportViewLinks {
  create?: string;
  edit?: string;
  delete?: string;
  insight_explorer_view?: string;
}

/** What a view stores of itself. */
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

/** What runs a view: to see it, to export it, to count its rows. */
export interface ReportExecutionSettings
  extends Without<ReportViewSettings, 'filter_collapsed' | 'run_immediately'> {
  id?: number;
  name?: string;
}

/** What the service knows of a report, whatever the view. */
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
  /** Its rows go into our table; others bring a layout of their own. */
  column_based?: boolean;
  type?: string;
  layout_impl?: string;
  deliverable?: boolean;
  schedulable?: boolean;
  templates?: string[];
  advanced_custom_column_enabled?: boolean;
  advanced_custom_column_expression_limit?: number | null;
  schedule_on_timeout?: boolean;
  /** Views can run as soon as they open. */
  can_run_immediately?: boolean;
  ai_agent_id?: string;
}

/** A view with its report: what opens one, and what a save answers. */
export interface ReportSettingsResponse {
  id: number;
  name?: string;
  description?: string;
  type?: string;
  modified?: string;
  /** Whether the user's report opens with it. Only a save of its own changes that. */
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

/** What people say of a view when they save it. */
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
