import type { ReportSelector } from '../../services/reports/reportViewRecords';
import type { SelectorParameters } from '../model/selectors/selectorTypes';

/** What the words of a pill are made of. Parameters and options are never missing here. */
export interface PillSource {
  name: string;
  label: string;
  options: Record<string, unknown>;
  parameters: SelectorParameters;
}

/** One button of a pill: "label: value", or one of them alone. */
export interface PillWords {
  label?: string;
  value?: string;
  icon?: string;
  trackingId?: string;
}

/** Words that have to be asked for. */
export interface PillQuestion {
  /** The same for the same answer; the last one is kept under it. */
  key: string;
  /** Nothing leaves the words that are there. */
  ask(): Promise<PillWords | undefined>;
}

/** How the pill of one type reads. All but questions are pure: they run each time the header is drawn. */
export interface PillRow {
  /** Marks the kind of pill, such as "m-date". */
  className?: string;
  /** It has several buttons, or a switch, each with an outline of its own. */
  isBgControlledByPill?: boolean;
  /** Nothing draws no pill; several are drawn side by side. */
  getWords(source: PillSource): PillWords | readonly PillWords[] | undefined;
  getQuestion?(source: PillSource): PillQuestion | undefined;
  /** The parameters that take the filter away; nothing leaves the cross out. */
  getReset?(source: PillSource): SelectorParameters | undefined;
  resetTrackingId?(source: PillSource): string;
  /** A switch in place of the cross. */
  getToggle?(
    source: PillSource,
  ): { isOn: boolean; turn(isOn: boolean): SelectorParameters } | undefined;
}

/** All that tells one type of parameter from another. */
export interface SelectorRow {
  /** The component's name in the editors of its family. */
  editor: string;
  /** Without one, the parameter is edited only. */
  pill?: PillRow;
  /** How many values filter; without it always one. `true` is one, too. */
  counter?(parameters: SelectorParameters): number | boolean;
  /** Nothing is chosen, so the filters button leaves it out, though it counts for all others. */
  isUnset?(parameters: SelectorParameters): boolean;
  /** From low to high; then those without, then negative ones. */
  sort?: number;
  selectorParamsGetter?(selector: ReportSelector): SelectorParameters;
  selectorOptionsGetter?(selector: ReportSelector): ReportSelector['options'];
}

export type SelectorRows = Record<string, SelectorRow>;
