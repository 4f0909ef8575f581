import type { ReportSelector } from '../../../services/reports/reportViewRecords';

export type SelectorParameters = Record<string, unknown>;

/** What one type of parameter does on its way into the client and back. */
export interface SelectorTransform {
  /** Completes what the view stores, so that it can be edited. */
  loadedSelector?: (selector: ReportSelector) => ReportSelector;
  toBeSentParameters?: (parameters: SelectorParameters) => SelectorParameters;
}

/** A choice that the service offers. */
export interface SelectorChoice {
  value?: string;
  label?: string;
  isDefault?: boolean;
}

/** The options of a selector, in the form in which its type has them. */
export const readOptions = <Options extends object>({ options }: ReportSelector) =>
  (options ?? {}) as Partial<Options>;

export const withParameters = (selector: ReportSelector, parameters: SelectorParameters) => ({
  ...selector,
  parameters: { ...selector.parameters, ...parameters },
});
