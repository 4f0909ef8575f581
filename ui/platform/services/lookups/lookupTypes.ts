import type { Query } from '../../core/http/requestTypes';

export interface LookupItem {
  id?: string | number;
  display_name?: string;
  [field: string]: unknown;
}

export interface LookupAnswer<Item = LookupItem> {
  items?: Item[] | null;
  /** How many items match on the service. */
  _total_count?: number;
}

/** Paging, search text and whatever else narrows a list. */
export type LookupParams = Query;

export type LookupConverter<Answer, Result> = (answer: Answer) => Result;

export type Id = string | number;

/** A code of the law that binds an employer. */
export interface InternationalField {
  id: Id;
  display_name: string;
}
export type InternationalFieldType = 'CITIZENSHIP' | 'ETHNICITY';

/** An employer's id, alone or as `ein_id` among further parameters. */
export type EmployerChoice = Id | ({ ein_id?: Id } & LookupParams);

/** A field whose list is loaded together with those of others. */
export interface DropdownField<Context> {
  name: string;
  lookupParameters?(context: Context): { path: string } & Omit<FieldOfList, 'name'>;
}

/** A field that waits for its list. */
export interface FieldOfList {
  name: string;
  /** Tells its list from the others of the same path. */
  param?: string;
  transform?(items: LookupItem[]): unknown;
}

export interface RequestGroup {
  path: string;
  fields: FieldOfList[];
}
