import { containsIgnoreCase } from '../../../core/text/stringUtils';
import { type ListSearch, readList, toListQuery } from '../../../services/lookups/searchList';

interface DaysProfileRule {
  display_name: string;
  summary: string;
}

/** On which days something runs, by rules that the company keeps. */
export interface DaysProfile {
  id: number;
  display_name?: string;
  description?: string;
  /** Missing where they aren't known. */
  rules?: DaysProfileRule[];
}

/**
 * What a search has found. While somebody types, names alone count; the table, which has pages, also shows
 * the descriptions in which the text was found.
 */
export function toFoundRows<Row>(
  { q, page }: ListSearch,
  {
    rows,
    total,
    getName,
  }: { rows?: Row[]; total?: number; getName: (row: Row) => string | undefined },
) {
  if (page !== undefined) return { rows: rows ?? [], total };
  const named = (rows ?? []).filter((row) => containsIgnoreCase(getName(row) ?? '', q ?? ''));
  return { rows: named, total: named.length };
}

const NAMES = { q: 'q', page: 'page', size: 'size', sort: 'sort' };

export const DaysProfilesService = {
  fetchDaysProfiles: (search: ListSearch) =>
    readList<{ items: DaysProfile[]; _total_count?: number }>(
      '/ui/lookup/days-profiles',
      toListQuery(search, { names: NAMES }),
    ),
};

/** Accounts that get an e-mail together. */
export interface RecipientGroup {
  id: number | string;
  name: string;
  type_name?: string;
  num_members?: number;
  description?: string;
}

export const fetchGroups = (search: ListSearch) =>
  readList<{ groups: RecipientGroup[]; _total_count?: number }>('/ui/lookup/groups', {
    object_type: 'ACCOUNT',
    ...toListQuery(search, { names: NAMES }),
  });
