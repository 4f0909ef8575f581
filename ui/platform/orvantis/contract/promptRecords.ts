import type { ReportSelector } from '../../services/reports/reportViewRecords';

/* Guided analysis creates a view of a report from the user's answers to a question. This file describes
   the inputs for these answers. Each answer is a single text. */

export interface PromptOption {
  value: string;
  label: string;
  /** Whether the option is selected at first. */
  default?: boolean;
}

/** The rules by which an answer in guided analysis is validated. */
export interface PromptRules {
  min?: number | null;
  max?: number | null;
  required?: boolean;
  maxItemsCount?: { value: number | string; errorLabel: string };
  /** If present, the user's input for guided analysis is invalid while its date fields have errors. */
  errors?: unknown;
  /** Limits the length of a period that is counted from today. */
  maxDays?: number;
  requiredCostCenter?: boolean;
}

interface Prompt<Type extends string, Settings> {
  /** The name by which the service identifies the answer in guided analysis. */
  name: string;
  type: Type;
  label?: string;
  settings: Settings;
  required?: boolean;
  /** Whether a select has an empty option, which is selected at first. */
  isAllowEmpty?: boolean;
  validationRules?: PromptRules | null;
}

export type IntegerPrompt = Prompt<'int', { default?: number | string } | null | undefined>;

export type DoublePrompt = Prompt<
  'double',
  { default?: number | string; fraction?: number } | null | undefined
>;

export interface MetricOption {
  name: string;
  metric: string;
  category: string;
  default?: boolean;
}

export type SelectPrompt = Prompt<
  'select' | 'costCenterTree' | 'groupMetric' | 'managerLevel' | 'nvSelect' | 'costCenterJobs',
  { isGrouped?: false; options: PromptOption[] } | { isGrouped: true; values: MetricOption[] }
>;

/** The table in which the user browses the records of a lookup. By default it shows their labels. */
export interface PromptTable {
  columns?: { name: string; label: string }[];
  /** The header of the table's only column. */
  columnLabel?: string;
  rowKey?: string;
  highlightColumns?: string[];
  popupTitle?: string;
  itemsPlaceholder?: string;
  tableRowValueFieldName?: string;
  tableRowLabelFieldName?: string;
  searchByField?: string;
}

interface LookupSettings {
  options: PromptOption[];
  table?: PromptTable;
}

export type SingleLookupPrompt = Prompt<'clusteringCC', LookupSettings>;

export type ComboPrompt = Prompt<'analyticsClusteringManager', { options: PromptOption[] }>;

export type MultiselectPrompt = Prompt<
  'multiselect' | 'employeeType' | 'payType' | 'accruals2Category',
  LookupSettings & {
    /** The maximum number of selected options. */
    most?: number;
  }
>;

export interface CounterSelect {
  name: string;
  label?: string;
  isMultiple?: boolean;
  required?: boolean;
  isAllowEmpty?: boolean;
  maxCountersCount?: number;
}

export type CounterGroupPrompt = Prompt<
  'counterSelectsGroup',
  { options: PromptOption[]; counterSelects: CounterSelect[] }
>;

export type CostCentersPrompt = Prompt<'costCentersByTree', { options: PromptOption[] }>;

export const COST_CENTER_SELECTOR_KINDS = { ALL: '0', WITHIN_LEVEL: '1', BROWSE: '2' } as const;

export type CostCentersExtPrompt = Prompt<
  'costCentersByTreeExt',
  { options: (PromptOption & { levels?: PromptOption[] })[]; selectors: PromptOption[] }
>;

export type ManagersPrompt = Prompt<
  'managersByLevel',
  { managersByLevel: (PromptOption & { managers: PromptOption[] })[] }
>;

export type OneOfPrompt = Prompt<
  'oneOfParameters',
  { options: { id: string; label: string; uiConfig?: PromptRecord[] }[] }
>;

export type DatePrompt = Prompt<
  'reportDateSelector',
  Pick<ReportSelector, 'parameters' | 'options'>
>;

export type TaxPrompt = Prompt<
  'taxByEin',
  { options: (PromptOption & { taxes: PromptOption[] })[] }
>;

export type PromptRecord =
  | IntegerPrompt
  | DoublePrompt
  | SelectPrompt
  | SingleLookupPrompt
  | ComboPrompt
  | MultiselectPrompt
  | CounterGroupPrompt
  | CostCentersPrompt
  | CostCentersExtPrompt
  | ManagersPrompt
  | OneOfPrompt
  | DatePrompt
  | TaxPrompt;

export type GuidedPromptType = PromptRecord['type'];
