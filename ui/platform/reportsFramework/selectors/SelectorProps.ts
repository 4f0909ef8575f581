import type { ReportSelector } from '../../services/reports/reportViewRecords';

/** What is chosen in a parameter of a report, as it is edited. */
export interface EditedParameters {
  /** What keeps it from applying, to be read at the top of the panel. */
  errors?: readonly string[];
  hasErrors?: boolean;
  /** The same for the editor itself. */
  errorsAsObjects?: readonly { msg: string; type: string }[];
  [name: string]: unknown;
}

/** What the editor of every kind of parameter takes. */
export interface SelectorProps<Options = Record<string, unknown>, Parameters = EditedParameters> {
  selectorName: string;
  label?: string;
  options: Options;
  parameters: Parameters;
  dependsOnSelectors?: ReportSelector['depends_on_selectors'];
  isDisabled?: boolean;
  /** Takes all of them, not only what is new. */
  onChange: (parameters: EditedParameters) => void;
}

/** What the pill of every kind of parameter takes. Its changes apply at once. */
export interface PillProps<Options = Record<string, unknown>, Parameters = EditedParameters>
  extends Omit<SelectorProps<Options, Parameters>, 'dependsOnSelectors'> {
  onShowFiltersPanel: () => void;
  /** Some rows are left out by it now. */
  isNarrowing?: boolean;
}
