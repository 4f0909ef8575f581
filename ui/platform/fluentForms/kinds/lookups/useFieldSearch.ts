/*
 * Loads rows of a lookup field's list from a service for two callers: the suggestions shown while
 * typing and the search table. Both go through find, which builds the query, loads the list and
 * writes the rows into the field's settings if the search is still the newest. Each caller then
 * shapes the answer for its own component. Suggestions get rows converted by toStored, while the
 * table gets the rows as readAnswer returns them.
 */
import { useEffect, useState } from 'react';
import type {
  LookupTableSearch,
  LookupTableSearchRequest,
} from '../../../components/lookups/lookupTable';
import { useSuggestions } from '../../../components/lookups/useSuggestions';
import { newestOnly } from '../../../core/async/newestOnly';
import { getLookupListLoader } from '../../../services/lookups/getLookupListLoader';
import type { RendererProps } from '../../frame/fieldContract';
import { buildListQuery } from './buildListQuery';
import { type FoundRows, type RowFields, storeFound } from './chosenRows';
import type { LookupFieldKind, LookupFieldSettings } from './LookupFieldKind';

/** Searches a field's list, by typing and in the table. The field's settings store the latest rows. */
export function useFieldSearch(
  kind: LookupFieldKind,
  fields: RowFields,
  { fieldModel, settings, updateField }: RendererProps<unknown, LookupFieldSettings>,
  toStored = (row: object) => row,
) {
  const list = typeof kind.list === 'string' ? kind.list : kind.list(settings, fieldModel.name);
  const filter = kind.getFilter?.(settings);
  // The initializer runs once, so typing and table searches share one tracker across renderings. A
  // new tracker per rendering would know nothing of earlier searches.
  const [newest] = useState(newestOnly);
  useEffect(() => newest.cancel, [newest]);

  const find = async (request: Partial<LookupTableSearchRequest>): Promise<FoundRows> => {
    // A kind may name no list for the current settings; the result is then empty and the stored
    // rows stay as they are.
    if (!list) return { rows: [], total: 0 };
    const load = getLookupListLoader(list, (answer: ListAnswer) => readAnswer(kind, answer));
    const search = load(buildListQuery(request, filter));
    const found = await newest(search);
    // An outdated search stores nothing, so a slow early answer can't replace the rows of a later
    // one.
    if (found) {
      const { rows, total } = found.answer;
      const stored = { rows: rows.map(toStored), total };
      updateField((field) => storeFound(field, fields, stored), { isOnUserChange: false });
    }
    // The caller gets the answer to its own request, even if that search was outdated and not
    // stored.
    return search;
  };

  const suggestions = useSuggestions(
    async (text) => {
      // Without a filter of its own, the kind searches by upper-case text: "anna" becomes { q:
      // 'ANNA' }.
      const by = kind.getSuggestionFilter?.(text, settings) ?? { q: text.toUpperCase() };
      const { rows, total } = await find(by);
      return { options: rows.map(toStored), total: total ?? rows.length };
    },
    [list, filter],
  );
  const onTableSearch: LookupTableSearch = async (request) => {
    const { rows, total } = await find(request);
    // An unpaged list has no total, so the table gets no pagination at all.
    const pagination =
      total === undefined ? undefined : { ...request.pagination, totalRows: total };
    return { data: rows, pagination };
  };
  return { ...suggestions, onTableSearch };
}

interface ListAnswer {
  _total_count?: number;
  _page?: { total?: number };
  [rows: string]: unknown;
}

function readAnswer(
  { rowsField = 'items', toRow, isUnpaged }: LookupFieldKind,
  answer: ListAnswer,
) {
  const items = (answer[rowsField] ?? []) as object[];
  // A _page total of 0 counts, but a _total_count of 0 gives way to the number of items: 0 with 3
  // items yields 3.
  const total = answer._page?.total ?? (answer._total_count || items.length);
  return {
    rows: toRow ? items.map((item) => toRow(item)) : items,
    total: isUnpaged ? undefined : total,
  };
}
