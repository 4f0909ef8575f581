import { containsIgnoreCase } from '../../../core/text/stringUtils';
import { type ListSearch, readList, toListQuery } from '../../../services/lookups/searchList';

interface DaysProfileRule {
  display_name: string;
  summary: string;
}

/** Defines the days on which a schedule runs, by the company's own rules. */
export interface DaysProfile {
  id: number;
  display_name?: string;
  description?: string;
  rules?: DaysProfileRule[];
}

/**
 * The rows that a search has found. While the user types into the lookup field, only names have to match. The
 * lookup's table, which has pages, also shows rows whose description contains the text.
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

/** Accounts that get an email together. */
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
