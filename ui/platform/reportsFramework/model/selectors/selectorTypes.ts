import type { ReportSelector } from '../../../services/reports/reportViewRecords';

export type SelectorParameters = Record<string, unknown>;

/** Converts a report's selectors of one type, such as periods, after loading and before sending. */
export interface SelectorTransform {
  /** Completes the values of a selector that a view has stored, so that the user can edit them. */
  loadedSelector?: (selector: ReportSelector) => ReportSelector;
  toBeSentParameters?: (parameters: SelectorParameters) => SelectorParameters;
}

/** An option of a selector, as the service sends it. */
export interface SelectorChoice {
  value?: string;
  label?: string;
  isDefault?: boolean;
}

/** The options of a selector, which depend on its type. Any of them may be missing. */
export const readOptions = <Options extends object>({ options }: ReportSelector) =>
  (options ?? {}) as Partial<Options>;

export const withParameters = (selector: ReportSelector, parameters: SelectorParameters) => ({
  ...selector,
  parameters: { ...selector.parameters, ...parameters },
});
