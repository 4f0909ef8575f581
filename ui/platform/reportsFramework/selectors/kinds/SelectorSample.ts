/** What the gallery and the tests draw a type with. */
export interface SelectorSample {
  label?: string;
  options?: Record<string, unknown>;
  /** As an editor writes them. */
  filled: Record<string, unknown>;
  /** What may be stored, but fits nothing; without one, all values are made odd. */
  odd?: Record<string, unknown>;
}

/** By type. */
export type SelectorSamples = Record<string, SelectorSample>;
