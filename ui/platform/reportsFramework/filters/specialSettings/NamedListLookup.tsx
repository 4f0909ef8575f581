/*
 * Lets the user pick one named list, either from a dropdown or from a popup table, out of lists
 * that are already in memory. Both ways search through the same function and columns, so they find
 * the same rows. Only the dropdown's query is kept as state here, while the selected id belongs to
 * the parent.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import type { LookupTableSettings } from '../../../components/lookups/lookupTable';
import { SingleSelectLookup } from '../../../components/lookups/SingleSelectLookup';
import { findRows } from '../../selectors/entities/findRows';
import type { NamedList } from './settingsFields';
import './texts';

interface NamedListLookupProps {
  name: string;
  label: string;
  ariaLabel?: string;
  lists: readonly NamedList[];
  /** The id of the selected list of absences or of counters, or an empty text. */
  value: string;
  onChange: (id: string) => void;
}

/** A field in which the user selects one of a report's named lists, such as a list of counters. */
export function NamedListLookup({ lists, value, onChange, ...props }: NamedListLookupProps) {
  const [query, setQuery] = useState('');
  const table = getTable();
  const find = (request: Parameters<typeof findRows>[2]) => findRows(lists, table.columns, request);
  // One page holds all lists, so the dropdown needs no paging: 5 lists give 5 rows. The minimum of
  // 1 avoids a page size of 0 when there are no lists.
  const page = { pageNumber: 1, rowsOnPage: Math.max(1, lists.length) };
  const { data } = find({ q: query, pagination: page });
  return (
    <SingleSelectLookup
      {...props}
      value={value}
      placeholder={localize('core.search')}
      popupTitle={props.label}
      listOptions={data}
      totalOptions={data.length}
      listValueFieldName="id"
      listLabelFieldName="display_name"
      onListSearch={setQuery}
      onTableSearch={find}
      tableSettings={table}
      onChange={(id) => onChange(String(id ?? ''))}
    />
  );
}

/**
 * A function rather than a constant, so that the labels are localized at each render and not once
 * when the module loads.
 */
const getTable = (): LookupTableSettings => ({
  columns: [
    { name: 'display_name', label: localize('core.name'), isSortable: true },
    { name: 'count', label: localize('reports.itemsCount'), isSortable: true },
  ],
  rowKey: 'id',
  highlightColumns: ['display_name'],
  sorting: [{ name: 'display_name', isDescending: false }],
});
