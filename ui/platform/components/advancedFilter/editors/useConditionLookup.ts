import { localize } from '@tovu/i18n';
import { useRef } from 'react';
import {
  AdvancedFilterService,
  type FilterLookupReply,
} from '../../../services/advancedFilter/AdvancedFilterService';
import type { LookupTableSearch } from '../../lookups/lookupTable';
import { useSuggestions } from '../../lookups/useSuggestions';
import type { LookupLeaf, LookupRow } from '../conditions/leafTypes';
import { CONDITION_LOOKUP_TABLE_SETTINGS, conditionLookups } from './lookupSettings';

type Row = FilterLookupReply['items'][number];

/** If a row has a type, the type serves as its key. */
const toRow = ({ type, ...row }: Row): Row => (type === undefined ? row : { ...row, id: type });

/**
 * Searches the values that the user can choose for a filter's condition, such as departments. Remembers the names
 * of all values that were loaded.
 */
export function useConditionLookup(
  type: string,
  chosen: LookupLeaf['listOptions'],
  /** Whether to show a row that the service has found for the text. */
  fits: (row: Row, text: string) => boolean = () => true,
) {
  const names = useRef(new Map<unknown, string | undefined>());
  for (const row of chosen ?? []) if (row) names.current.set(row.id, row.display_name ?? row.label);

  const { title = '', ...list } = conditionLookups[type] ?? {};
  const search = async (request: Partial<Parameters<LookupTableSearch>[0]>) => {
    const query = { endpointPath: '', ...list, ...request };
    const { items, _total_count } = await AdvancedFilterService.getFilterDataFromLookups(query);
    const rows = items.map(toRow).filter((row) => fits(row, request.q ?? ''));
    for (const row of rows) names.current.set(row.id, row.display_name);
    return { rows, total: _total_count };
  };
  const suggestions = useSuggestions(async (q) => {
    const { rows } = await search({ q });
    return { options: rows, total: rows.length };
  }, type);

  const onTableSearch: LookupTableSearch = async (request) => {
    const { rows, total } = await search(request);
    return { data: rows, pagination: { ...request.pagination, totalRows: total } };
  };
  return {
    ...suggestions,
    onTableSearch,
    tableSettings: CONDITION_LOOKUP_TABLE_SETTINGS,
    popupTitle: title && localize(title),
    /** The record that the filter's condition stores for a selected id. */
    describe: (id: unknown): LookupRow => ({ id, display_name: names.current.get(id) }),
  };
}
