import type { ReportSelector } from '../../services/reports/reportViewRecords';

/* What a question of the guided analysis asks for. Every answer is sent as one text. */

export interface PromptOption {
  value: string;
  label: string;
  /** Chosen at first. */
  default?: boolean;
}

/** What an answer has to keep. */
export interface PromptRules {
  min?: number | null;
  max?: number | null;
  required?: boolean;
  maxItemsCount?: { value: number | string; errorLabel: string };
  /** The dates have errors of their own, which count. */
  errors?: unknown;
  /** Of a period that is counted from today. */
  maxDays?: number;
  requiredCostCenter?: boolean;
}

interface Prompt<Type extends string, Settings> {
  /** By which the service knows the answer. */
  name: string;
  type: Type;
  label?: string;
  settings: Settings;
  required?: boolean;
  /** A select has an entry for no value, and begins with it. */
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

/** How the records of a lookup are browsed. What is missing shows their labels. */
export interface PromptTable {
  columns?: { name: string; label: string }[];
  /** The head of the only column. */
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
    /** No more can be ticked. */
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

/** The ways to choose cost centers. */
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
