import type { ReportSelector } from '../../services/reports/reportViewRecords';
import type { SelectorParameters } from '../model/selectors/selectorTypes';

/** The data for the text of a pill. Each pill shows the value of a field above a report. */
export interface PillSource {
  name: string;
  label: string;
  options: Record<string, unknown>;
  parameters: SelectorParameters;
}

/** The text of one button in a selector's pill: "label: value", or only one of them. */
export interface PillWords {
  label?: string;
  value?: string;
  icon?: string;
  trackingId?: string;
}

/** A request for the text of a pill, the button above a report that shows the value of a filter. */
export interface PillQuestion {
  /** Identifies the request for the pill's text. The latest text is cached under this key. */
  key: string;
  /** Requests the pill's text. If that resolves with `undefined`, the pill shows the text of `getWords`. */
  ask(): Promise<PillWords | undefined>;
}

/**
 * The pill that shows the value of one type of report parameter, as a button above the report. The functions
 * must be pure, as they run at each render of the header.
 */
export interface PillRow {
  /** A class for the type of pill, such as "m-date". */
  className?: string;
  /** Whether the pill has several buttons or a switch, each with an outline of its own. */
  isBgControlledByPill?: boolean;
  /** The texts of the pill's buttons, which stand side by side. `undefined` renders no pill. */
  getWords(source: PillSource): PillWords | readonly PillWords[] | undefined;
  getQuestion?(source: PillSource): PillQuestion | undefined;
  /** The parameters that clear the filter. If `undefined`, the pill has no button that clears it. */
  getReset?(source: PillSource): SelectorParameters | undefined;
  resetTrackingId?(source: PillSource): string;
  /** The pill's switch, which replaces the button that clears the filter. */
  getToggle?(
    source: PillSource,
  ): { isOn: boolean; turn(isOn: boolean): SelectorParameters } | undefined;
}

/** A type of selector: a field above a report, such as a period or a list of employees. */
export interface SelectorRow {
  /** The name under which the editor's component is exported, such as in `plainEditors`. */
  editor: string;
  /** Without a pill above the report, the parameter is only available in the filters panel. */
  pill?: PillRow;
  /** How many active filters the parameter counts as. `true` stands for one, as does a missing function. */
  counter?(parameters: SelectorParameters): number | boolean;
  /** Whether nothing is selected. The number on the filters button then leaves the parameter out. */
  isUnset?(parameters: SelectorParameters): boolean;
  /** Sorts a report's parameters: positive numbers come first, then missing ones, then negative ones. */
  sort?: number;
  selectorParamsGetter?(selector: ReportSelector): SelectorParameters;
  selectorOptionsGetter?(selector: ReportSelector): ReportSelector['options'];
}

export type SelectorRows = Record<string, SelectorRow>;
