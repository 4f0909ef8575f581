import type { ReportSelector } from '../../../services/reports/reportViewRecords';

/** What the form of a special report edits: its parameters, with what the service offers for them. */
export type Settings = Pick<ReportSelector, 'parameters' | 'options'>;

export type SettingsParameters = ReportSelector['parameters'];

export interface SettingsOption {
  value: string;
  label: string;
}

/** A named list of counters or absences, with the number of those in it. */
export interface NamedList {
  id: string;
  display_name: string;
  count: number;
}

interface Field<Kind extends string> {
  kind: Kind;
  /** The parameter that it sets. */
  key: string;
  label: string;
  /** Its name where several have the same label. */
  ariaLabel?: string;
}

interface FlagField extends Field<'flag'> {
  /** Any number but 0 ticks it, not only "1". */
  isAnyNumber?: boolean;
}

interface ChoiceField extends Field<'choice'> {
  options: readonly SettingsOption[];
  isRadios?: boolean;
  /** What it shows while nothing is stored. */
  fallback?: string;
  /** An entry for no choice stands first. */
  hasNone?: boolean;
  isRequired?: boolean;
  /** The parameter that means something else after another choice, and so is emptied. */
  emptiedKey?: string;
}

/** Boxes whose ticked ids stand in one parameter. */
interface IdsField extends Field<'ids'> {
  options: readonly SettingsOption[];
  separator: string;
}

/** One of the named lists. */
interface ListField extends Field<'list'> {
  lists: readonly NamedList[];
}

/** Boxes that can be moved. Which are ticked stands in a parameter of its own. */
interface OrderField extends Field<'order'> {
  options: readonly SettingsOption[];
  tickedKey: string;
}

/** A whole number from 0. Its label stands behind it. */
type NumberField = Field<'number'>;

/** A text that is written in a popup. */
type TextField = Field<'text'>;

interface CostCenterField extends Field<'costCenter'> {
  nameKey: string;
  /** Of its tree. */
  index: number;
}

export type SettingsField =
  | FlagField
  | ChoiceField
  | IdsField
  | ListField
  | OrderField
  | NumberField
  | TextField
  | CostCenterField;

export type FieldOf<Kind extends SettingsField['kind']> = Extract<SettingsField, { kind: Kind }>;

/** One field, or several beside each other. */
export type SettingsRow = SettingsField | readonly SettingsField[];

export interface SettingsSection {
  titleKey: string;
  /** How many of its settings are active. This counts what is stored, even if nothing offers it. */
  count: (settings: Settings) => number;
  listRows: (settings: Settings) => readonly SettingsRow[];
  isShown?: (settings: Settings) => boolean;
}

export interface SettingsFormDescription {
  /** The name of its component. */
  name: string;
  sections: readonly SettingsSection[];
  getWarning?: (settings: Settings) => string | undefined;
  /** Why it can't be applied. */
  findFault?: (settings: Settings) => string | undefined;
  /** Works out what follows from the other parameters before they apply. */
  complete?: (settings: Settings) => SettingsParameters;
  cancelTrackingId?: string;
  applyTrackingId?: string;
}
