import type { ReportSelector } from '../../services/reports/reportViewRecords';

/** The values of a selector, such as the period above a report, while the user edits them. */
export interface EditedParameters {
  /** Why the parameters can't be applied. Shown below the editor and at the top of the filters panel. */
  errors?: readonly string[];
  hasErrors?: boolean;
  /** The errors with their types, by which the selector's editor marks its fields. */
  errorsAsObjects?: readonly { msg: string; type: string }[];
  /** The types of errors that aren't shown yet: those of empty fields that the user hasn't left so far. */
  unvisited?: readonly string[];
  [name: string]: unknown;
}

/** The props of all editors of selectors: fields above a report, such as a period or employees. */
export interface SelectorProps<Options = Record<string, unknown>, Parameters = EditedParameters> {
  selectorName: string;
  label?: string;
  options: Options;
  parameters: Parameters;
  dependsOnSelectors?: ReportSelector['depends_on_selectors'];
  isDisabled?: boolean;
  /** Takes all parameters of the selector, not only those that have changed. */
  onChange: (parameters: EditedParameters) => void;
}

/** The props of the pill that shows a selector above the report. Changes in a pill apply at once. */
export interface PillProps<Options = Record<string, unknown>, Parameters = EditedParameters>
  extends Omit<SelectorProps<Options, Parameters>, 'dependsOnSelectors'> {
  onShowFiltersPanel: () => void;
  /** Whether the selector currently filters out some of the rows. */
  isNarrowing?: boolean;
}
