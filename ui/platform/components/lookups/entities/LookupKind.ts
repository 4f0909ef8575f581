import type { ReactNode } from 'react';
import type { CountText } from '../../../core/text/countText';
import type { ListSearch } from '../../../services/lookups/searchList';
import type { LookupTableSearchRequest, LookupTableSettings } from '../lookupTable';
import { sortRows, takePage } from '../searchInMemory';
import type { Suggestions } from '../useSuggestions';

/** Loads the records of a lookup. `Scope` contains the props that affect which records are found. */
export interface LookupSource<Row extends object, Scope extends object> {
  findSuggestions(text: string, count: number, scope: Scope): Promise<Suggestions<Row>>;
  findPage(
    request: LookupTableSearchRequest,
    scope: Scope,
  ): Promise<{
    data: readonly Row[];
    pagination: { pageNumber: number; rowsOnPage: number; totalRows?: number };
  }>;
}

/** Describes a lookup for one kind of record. */
export interface LookupKind<Row extends object, Value extends object, Scope extends object>
  extends LookupSource<Row, Scope> {
  /** The field with a record's value, both in suggestions and in the table. `labelField` has its name. */
  valueField: keyof Row & string;
  labelField: keyof Row & string;
  /** Converts the lookup's value to a row. The row has only the fields that are known from the value. */
  toRow(value: Value): Partial<Row>;
  /** Converts a selected row to the lookup's value, which `onChange` receives. */
  toValue(row: Row, scope: Scope): Value;
  /** The names of the props that affect which records are found. */
  scope: readonly (keyof Scope & string)[];
  describeTable(rows: readonly Row[], scope: Scope): LookupTableSettings;
}

/** Returns the texts of a lookup when it is rendered. They override the texts in its props. */
export type DescribeLookup = (ofOwner: LookupTexts) => LookupTexts;

interface LookupTexts {
  placeholder?: string;
  browseLabel?: string;
  itemsPlaceholder?: CountText;
  popupTitle?: ReactNode;
}

/** The source of a lookup's records if the service searches, sorts and pages them. */
export function searchOnService<Row extends object, Scope extends object>({
  load,
  getFilter,
  getTableFilter = getFilter,
}: {
  load(search: ListSearch, scope: Scope): Promise<{ rows: readonly Row[]; total?: number }>;
  /** Further parameters of each search. */
  getFilter(scope: Scope): object | undefined;
  /** Further parameters of a search in the table, if they differ from `getFilter`. */
  getTableFilter?(scope: Scope): object | undefined;
}): LookupSource<Row, Scope> {
  return {
    async findSuggestions(q, _count, scope) {
      const { rows, total } = await load({ ...getFilter(scope), q }, scope);
      return { options: rows, total };
    },
    async findPage({ q, sorting, pagination: { pageNumber, rowsOnPage } }, scope) {
      const page = { sort: sorting, page: pageNumber, size: rowsOnPage };
      const { rows, total } = await load({ ...getTableFilter(scope), q, ...page }, scope);
      return { data: rows, pagination: { pageNumber, rowsOnPage, totalRows: total } };
    },
  };
}

/** The source of a lookup's records if the service returns the whole list. */
export function searchWholeList<Row extends object, Scope extends object>({
  load,
  match = () => () => true,
}: {
  load(scope: Scope, isForTable: boolean): Promise<readonly Row[]>;
  /** Creates a function that checks whether a row matches the searched text. */
  match?(text: string, scope: Scope, isForTable: boolean): (row: Row) => boolean;
}): LookupSource<Row, Scope> {
  return {
    async findSuggestions(text, count, scope) {
      const found = (await load(scope, false)).filter(match(text, scope, false));
      return { options: found.slice(0, count), total: found.length };
    },
    async findPage(request, scope) {
      const found = (await load(scope, true)).filter(match(request.q, scope, true));
      return takePage(sortRows(found, request.sorting), request);
    },
  };
}
