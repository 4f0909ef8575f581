/** Sample data of a report's parameter field, for the component gallery and the tests. */
export interface SelectorSample {
  label?: string;
  options?: Record<string, unknown>;
  /** The values that the parameter field reports after the user has filled it in. */
  filled: Record<string, unknown>;
  /** Invalid stored values, to test their handling. By default, "?,{" replaces each value of `filled`. */
  odd?: Record<string, unknown>;
}

/** Sample data of a report's parameter fields, by the type of the field. */
export type SelectorSamples = Record<string, SelectorSample>;
