/*
 * Shows a popup with a searchable table in which the user selects records by id. The first search
 * loads the full list through `getDataFn`, and later ones filter and page the kept rows without
 * another request. The selection stays in local state until it is applied, so closing the popup
 * discards it.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { CompactOn } from '../../../components/density/Density';
import { DEFAULT_ROWS_ON_PAGE } from '../../../components/LibraryConstants';
import type {
  LookupTableSearchReply,
  LookupTableSearchRequest,
} from '../../../components/lookups/lookupTable';
import type { LookupSelector } from '../../../components/lookups/selectionPopup/SelectionPopup';
import { SelectionTable } from '../../../components/lookups/selectionPopup/SelectionTable';
import { PopupWrapper } from '../../../components/popups/PopupWrapper';
import type { ShownInPopup } from '../../../components/popups/ViewPopupService';
import { usePagedSearch } from '../../../components/table/usePagedSearch';
import type { EntitiesSource } from './EntitiesListSelector';
import { findRows } from './findRows';
import '../texts';

interface EntitiesListPopupProps extends EntitiesSource, ShownInPopup {
  selectedEntities: readonly string[];
  /** Takes the ids of the selected records, joined by ",". */
  onApply: (entities: string) => void;
}

/** The field of the table's request that contains the value of the filter control. */
const FILTER = 'filter';

/** Searches and selects records. Selected records that are no longer in the list stay selected. */
export function EntitiesListPopup({
  selectedEntities,
  langConfig,
  tableConfig,
  getDataFn,
  transformEntities = (rows) => rows,
  selectedFilterValue,
  renderFilter,
  filterFn = (rows) => rows,
  renderErrors,
  onApply,
  close,
}: EntitiesListPopupProps) {
  // Starts from the given ids, and later changes of that prop have no effect while the popup is
  // mounted.
  const [selected, setSelected] = useState(selectedEntities);
  // Undefined until a load succeeds, which keeps the apply button disabled and lets the next
  // search try again after a failure.
  const [rows, setRows] = useState<readonly object[]>();
  // Created once, because a new `component` function on each render would make React mount the
  // filter control again.
  const [filter] = useState<LookupSelector | undefined>(
    () =>
      renderFilter && {
        name: FILTER,
        component: ({ value, onChange }) => renderFilter(value, onChange),
      },
  );

  // Returns the rows as well, since the search that started the load still sees the old `rows`
  // state.
  const load = async () => {
    const loaded = transformEntities(await getDataFn());
    setRows(loaded);
    return loaded;
  };
  // The filter runs on the full list before `findRows` handles the request.
  const findPage = async (request: LookupTableSearchRequest): Promise<LookupTableSearchReply> =>
    findRows(filterFn(rows ?? (await load()), request[FILTER]), tableConfig.columns, request);
  // The initial filter value is part of the first request, so the first page is already filtered.
  const search = usePagedSearch<LookupTableSearchReply, Record<string, unknown>>(findPage, {
    [FILTER]: selectedFilterValue,
    pagination: { pageNumber: 1, rowsOnPage: DEFAULT_ROWS_ON_PAGE },
  });

  // The ids "3" and "7" become "3,7", and an empty selection becomes an empty string.
  const apply = () => {
    onApply(selected.join(','));
    close?.();
  };
  return (
    <PopupWrapper width="wide" isMaxHeight onClose={() => close?.()}>
      <PopupWrapper.Header title={langConfig.browseAndSearchEntity} />
      <PopupWrapper.Body>
        <div className="l-entities-list-popup">
          {rows && renderErrors?.(rows, selected)}
          <CompactOn>
            <SelectionTable
              search={search}
              tableSettings={tableConfig}
              selector={filter}
              searchTitle={langConfig.searchEntity}
              isMultiSelection
              selectedRows={selected}
              onRowSelectionChange={(keys) => setSelected(keys.map(String))}
            />
          </CompactOn>
        </div>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton primary label={localize('core.apply')} disabled={!rows} onClick={apply} />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
