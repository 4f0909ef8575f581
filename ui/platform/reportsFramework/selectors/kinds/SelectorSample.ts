/** The data with which the gallery and the tests render a type of selector. */
export interface SelectorSample {
  label?: string;
  options?: Record<string, unknown>;
  /** The selector's parameters, as its editor reports them. */
  filled: Record<string, unknown>;
  /** Stored parameters that are invalid. By default, all values of `filled` are replaced by odd ones. */
  odd?: Record<string, unknown>;
}

/** Samples by the type of selector. */
export type SelectorSamples = Record<string, SelectorSample>;
