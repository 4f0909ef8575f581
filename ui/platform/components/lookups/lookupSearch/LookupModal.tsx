/*
 * Shows rows that are already in memory in a popup with a search field and a table, and reports
 * the key of the one that is applied. The search text, the sorting and the selected keys are its
 * own state; the visible rows are derived from them and from `data`. Selecting a row reports
 * nothing yet: the apply button closes the popup and then calls `onLookupSelect`. On mobile
 * devices a second button reports an empty text, which clears the choice.
 */
import { localize } from '@tovu/i18n';
import { useMemo, useState } from 'react';
import { Device } from '../../../core/shell/Device';
import { containsIgnoreCase } from '../../../core/text/stringUtils';
import { StyledButton } from '../../buttons/StyledButton';
import { RealTimeSearchInput } from '../../formControls/search/RealTimeSearchInput';
import { PopupWrapper } from '../../popups/PopupWrapper';
import { readField, type TableColumn, type TableSortItem } from '../../table/TableColumn';
import { HighlightedTable } from '../HighlightedTable';
import { sortRows } from '../searchInMemory';
import './LookupModal.css';
import '../texts';

/**
 * `isValueSelected` matters only for the clear button on mobile devices; it doesn't mark a row in
 * the table.
 */
export interface LookupModalProps {
  data: readonly object[];
  columns: readonly TableColumn[];
  highlightColumns?: readonly string[];
  rowKey: string;
  sorting?: readonly TableSortItem[];
  title?: string;
  isValueSelected?: boolean;
  noDataMessage?: string;
  noSearchResultsMessage?: string;
  /** Called with the key of the selected row, or with an empty text if the selection is cleared. */
  onLookupSelect: (key: unknown) => void;
  close?: () => void;
}

/** A popup in which the user searches and sorts the rows of a lookup, and selects one. */
export function LookupModal({
  data,
  columns,
  rowKey,
  sorting: firstSorting,
  title,
  isValueSelected,
  noDataMessage,
  noSearchResultsMessage,
  onLookupSelect,
  close,
  ...highlighting
}: LookupModalProps) {
  const [text, setText] = useState('');
  // The given sorting is only the initial one. If the prop changes while the popup is open, the
  // table keeps its own sorting.
  const [sorting, setSorting] = useState(firstSorting);
  // Holds keys rather than rows, so a selection that a search hides comes back once the row is
  // visible again.
  const [selectedKeys, setSelectedKeys] = useState<readonly unknown[]>([]);
  // Filters before sorting, so only the rows found are sorted. The result is kept until one of the
  // four inputs changes; a new `data` array on each render would repeat the work.
  const rows = useMemo(() => {
    const found = data.filter((row) => hasText(row, text, columns));
    return sortLookupData(sorting, found).data;
  }, [data, text, columns, sorting]);
  // The selected row, unless the search hides it, since it can't be applied then.
  const chosen = rows.find((row) => selectedKeys.includes(readField(row, rowKey)));

  // Closes first and reports second, so the owner's handler runs after the request to close.
  // `close` may be absent, and then only the report is made.
  const finish = (key: unknown) => {
    close?.();
    onLookupSelect(key);
  };
  return (
    <PopupWrapper width={PopupWrapper.WIDTH.WIDE} onClose={close}>
      <PopupWrapper.Header title={title} />
      <PopupWrapper.Body>
        <div className="lookup-search-modal">
          <div className="lookup-real-time-search-wrapper">
            <RealTimeSearchInput
              value={text}
              placeholder={localize('core.search')}
              modifiers="m-no-max-width"
              onChange={setText}
            />
          </div>
          <div className="lookup-tb-wrapper">
            <HighlightedTable
              {...highlighting}
              columns={columns}
              rowKey={rowKey}
              sorting={sorting}
              data={rows}
              highlightQuery={text}
              emptyMessage={text ? noSearchResultsMessage : noDataMessage}
              selectedRows={selectedKeys}
              onRowSelectionChange={setSelectedKeys}
              onSortChange={setSorting}
              tableClasses="div-table-no-padding"
            />
          </div>
        </div>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        {Device.mobile && (
          <StyledButton
            label={localize('core.clearAndClose')}
            disabled={!isValueSelected}
            onClick={() => finish('')}
          />
        )}
        <StyledButton
          label={localize('core.apply')}
          primary
          disabled={!chosen}
          onClick={() => chosen && finish(readField(chosen, rowKey))}
        />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}

/** Whether any of the columns contains the text. Without a text, all rows match. */
function hasText(row: object, text: string, columns: readonly TableColumn[]) {
  // Fields without a column are skipped, so a hidden id or note can't produce a match that the
  // user can't see. With only a `name` column, `{ name: 'axb', note: 'a.b' }` isn't found by
  // "a.b". Null and undefined are read as empty texts.
  return Object.entries(row).some(
    ([name, value]) => isColumnName(name, columns) && containsIgnoreCase(String(value ?? ''), text),
  );
}

/** Sorts by each column in turn, so that the last column has the highest priority. */
function sortLookupData<Row extends object>(
  sorting: readonly TableSortItem[] | undefined,
  rows: readonly Row[],
) {
  // Each pass sorts the result of the one before, which relies on `sortRows` keeping the order of
  // equal rows. Sorting by name and then team gives teams in order, with names in order within
  // each. Without sorting, the rows are returned as they came.
  const data = (sorting ?? []).reduce((sorted, item) => sortRows(sorted, [item]), rows);
  return { sorting, data };
}

/**
 * Compares names exactly, including their case.
 */
const isColumnName = (name: string, columns: readonly TableColumn[]) =>
  columns.some((column) => column.name === name);
