import type { Query } from '../../core/http/requestTypes';

export interface LookupItem {
  id?: string | number;
  display_name?: string;
  [field: string]: unknown;
}

export interface LookupAnswer<Item = LookupItem> {
  items?: Item[] | null;
  /** How many items match the search, including those on other pages. */
  _total_count?: number;
}

/** Paging, search text and whatever else narrows a list. */
export type LookupParams = Query;

export type LookupConverter<Answer, Result> = (answer: Answer) => Result;

export type Id = string | number;

/** An option for a citizenship or ethnicity, as the employer's country defines it. */
export interface InternationalField {
  id: Id;
  display_name: string;
}
export type InternationalFieldType = 'CITIZENSHIP' | 'ETHNICITY';

/** An employer's id, alone or as `ein_id` among further parameters. */
export type EmployerChoice = Id | ({ ein_id?: Id } & LookupParams);

/** A field whose options are loaded together with those of other fields. */
export interface DropdownField<Context> {
  name: string;
  lookupParameters?(context: Context): { path: string } & Omit<FieldOfList, 'name'>;
}

/** A field whose options are being loaded. */
export interface FieldOfList {
  name: string;
  /** Identifies the field's options if a response contains the options of several fields. */
  param?: string;
  transform?(items: LookupItem[]): unknown;
}

export interface RequestGroup {
  path: string;
  fields: FieldOfList[];
}
