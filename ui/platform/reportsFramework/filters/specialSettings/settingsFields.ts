import type { ReportSelector } from '../../../services/reports/reportViewRecords';

/** The parameters that a settings form edits, and the options that the service offers for them. */
export type Settings = Pick<ReportSelector, 'parameters' | 'options'>;

export type SettingsParameters = ReportSelector['parameters'];

export interface SettingsOption {
  value: string;
  label: string;
}

/** A named list of absences or of counters, which add up hours. `count` is the number of its items. */
export interface NamedList {
  id: string;
  display_name: string;
  count: number;
}

interface Field<Kind extends string> {
  kind: Kind;
  /** The name of the parameter in the report's additional settings that the field edits. */
  key: string;
  label: string;
  /** The field's accessible name, if several fields have the same label. */
  ariaLabel?: string;
}

interface FlagField extends Field<'flag'> {
  /** Whether any number but 0 selects the checkbox, and not only "1". */
  isAnyNumber?: boolean;
}

interface ChoiceField extends Field<'choice'> {
  options: readonly SettingsOption[];
  isRadios?: boolean;
  /** The option that the field shows if no value is stored. */
  fallback?: string;
  /** Whether the first option stands for no value. */
  hasNone?: boolean;
  isRequired?: boolean;
  /** A parameter whose meaning depends on this field, and which is cleared when the field changes. */
  emptiedKey?: string;
}

/** Checkboxes whose selected ids are stored in a single parameter. */
interface IdsField extends Field<'ids'> {
  options: readonly SettingsOption[];
  separator: string;
}

/** A field that selects a named list of absences or of counters, such as "Regular" and "Overtime". */
interface ListField extends Field<'list'> {
  lists: readonly NamedList[];
}

/** Checkboxes that the user can reorder. The selected ones are stored in the parameter `tickedKey`. */
interface OrderField extends Field<'order'> {
  options: readonly SettingsOption[];
  tickedKey: string;
}

/** A field for a whole number from 0. The field's label stands behind it. */
type NumberField = Field<'number'>;

/** A field for a text that the user writes in a popup. */
type TextField = Field<'text'>;

interface CostCenterField extends Field<'costCenter'> {
  nameKey: string;
  /** The index of the cost center tree. */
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

/** A row of a settings form: one field, or several beside each other. */
export type SettingsRow = SettingsField | readonly SettingsField[];

export interface SettingsSection {
  titleKey: string;
  /** The number of active settings. Stored values count even if the form no longer offers them. */
  count: (settings: Settings) => number;
  listRows: (settings: Settings) => readonly SettingsRow[];
  isShown?: (settings: Settings) => boolean;
}

export interface SettingsFormDescription {
  /** The name of the form's component in React's error messages and developer tools. */
  name: string;
  sections: readonly SettingsSection[];
  getWarning?: (settings: Settings) => string | undefined;
  /** The reason why the settings can't be applied, or `undefined`. */
  findFault?: (settings: Settings) => string | undefined;
  /** Calculates parameters that depend on others, before the settings are applied. */
  complete?: (settings: Settings) => SettingsParameters;
  cancelTrackingId?: string;
  applyTrackingId?: string;
}
