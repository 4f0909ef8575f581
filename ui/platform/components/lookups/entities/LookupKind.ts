import type { ReactNode } from 'react';
import type { CountText } from '../../../core/text/countText';
import type { ListSearch } from '../../../services/lookups/searchList';
import type { LookupTableSearchRequest, LookupTableSettings } from '../lookupTable';
import { sortRows, takePage } from '../searchInMemory';
import type { Suggestions } from '../useSuggestions';

/** Where the records of a lookup come from. `Scope` are the props that decide who is found. */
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

/** All that tells one lookup from another. */
export interface LookupKind<Row extends object, Value extends object, Scope extends object>
  extends LookupSource<Row, Scope> {
  /** Suggestions and rows of the table are the same records, with these fields. */
  valueField: keyof Row & string;
  labelField: keyof Row & string;
  /** What is known of a row from the record that the owner holds. */
  toRow(value: Value): Partial<Row>;
  /** The record that the owner gets. */
  toValue(row: Row, scope: Scope): Value;
  /** The names of the props in `Scope`. */
  scope: readonly (keyof Scope & string)[];
  describeTable(rows: readonly Row[], scope: Scope): LookupTableSettings;
}

/** The texts of a lookup, looked up when it is drawn. They take the place of its owner's. */
export type DescribeLookup = (ofOwner: LookupTexts) => LookupTexts;

interface LookupTexts {
  placeholder?: string;
  browseLabel?: string;
  itemsPlaceholder?: CountText;
  popupTitle?: ReactNode;
}

/** A lookup whose records the service searches, sorts and pages. */
export function searchOnService<Row extends object, Scope extends object>({
  load,
  getFilter,
  getTableFilter = getFilter,
}: {
  load(search: ListSearch, scope: Scope): Promise<{ rows: readonly Row[]; total?: number }>;
  /** What else is sent with each search. */
  getFilter(scope: Scope): object | undefined;
  /** The same for the table, where that differs. */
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

/** A lookup whose service gives the whole list. */
export function searchWholeList<Row extends object, Scope extends object>({
  load,
  match = () => () => true,
}: {
  load(scope: Scope, isForTable: boolean): Promise<readonly Row[]>;
  /** Makes a test out of what was typed. */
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
