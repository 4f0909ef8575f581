import type { ReportSelector } from '../../services/reports/reportViewRecords';

/** The parameters of a selector while the user edits them. */
export interface EditedParameters {
  /** Messages at the top of the filters panel that say why the parameters can't be applied. */
  errors?: readonly string[];
  hasErrors?: boolean;
  /** The errors with their types, by which the editor marks its fields. */
  errorsAsObjects?: readonly { msg: string; type: string }[];
  [name: string]: unknown;
}

/** The props of every selector's editor. */
export interface SelectorProps<Options = Record<string, unknown>, Parameters = EditedParameters> {
  selectorName: string;
  label?: string;
  options: Options;
  parameters: Parameters;
  dependsOnSelectors?: ReportSelector['depends_on_selectors'];
  isDisabled?: boolean;
  /** Takes all parameters, not only those that have changed. */
  onChange: (parameters: EditedParameters) => void;
}

/** The props of every selector's pill. Changes in a pill apply at once. */
export interface PillProps<Options = Record<string, unknown>, Parameters = EditedParameters>
  extends Omit<SelectorProps<Options, Parameters>, 'dependsOnSelectors'> {
  onShowFiltersPanel: () => void;
  /** Whether the selector currently filters out some of the rows. */
  isNarrowing?: boolean;
}
