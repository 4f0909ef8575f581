/*
 * Renders a paged table whose rows the user can search, filter, sort and select. It holds no rows
 * or search text itself: everything comes from the `search` prop, the result of `usePagedSearch`.
 * The pager, the selector, the search field and the sortable headers each call `search` with just
 * the value that they change, and the outcome arrives through the same prop. Selection props pass
 * from the caller straight to the table.
 */
import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { explainFailure } from '../../../core/http/explainFailure';
import { useIsMobileBreakpoint } from '../../../core/react/hooks/modifierHooks';
import { useFocusAfterWork } from '../../../core/react/hooks/useFocusAfterWork';
import { useWindowResize } from '../../../core/react/hooks/windowResizeHooks';
import { Spinner } from '../../display/Spinner';
import { RealTimeSearchInput } from '../../formControls/search/RealTimeSearchInput';
import { FailureNotice } from '../../messages/FailureNotice';
import { Pagination } from '../../pagination/Pagination';
import type { TableProps } from '../../table/Table';
import type { usePagedSearch } from '../../table/usePagedSearch';
import { HighlightedTable } from '../HighlightedTable';
import type { LookupTableSearchReply, LookupTableSettings } from '../lookupTable';
import type { LookupSelector } from './SelectionPopup';
import './SelectionTable.css';
import '../texts';
import '../../messages/texts';

type Passed =
  | 'grouping'
  | 'isShowCheckboxForMultiSelect'
  | 'isSingleRowRadioSelectable'
  | 'onRowSelectionChange'
  | 'selectedRows';

interface SelectionTableProps extends Pick<TableProps, Passed> {
  search: ReturnType<typeof usePagedSearch<LookupTableSearchReply, Record<string, unknown>>>;
  tableSettings: LookupTableSettings;
  selector?: LookupSelector;
  searchTitle?: string;
  description?: ReactNode;
  isMultiSelection: boolean;
}

/**
 * Compared with the result of `useWindowResize`: at 479 the selector gets `isLeftLabel`, at 480 it
 * doesn't.
 */
const MIN_WIDTH_OF_LEFT_LABEL = 480;

/** A table with the controls that search and filter its rows. */
export function SelectionTable({
  search: { request, reply, totalRows, searchedBy, isLoading, error, search, refresh },
  tableSettings,
  selector,
  searchTitle = localize('core.search'),
  description,
  isMultiSelection,
  ...table
}: SelectionTableProps) {
  // Settings that come with a reply replace those from the props as a whole; the two aren't
  // merged. `noDataMessage` is taken out because the table gets it under another name, and only
  // when nothing was searched for.
  const { noDataMessage, ...settings } = reply?.tableSettings ?? tableSettings;
  const isNarrow = useIsMobileBreakpoint();
  // Restores the focus after loading, which removes the table together with a focused sort button.
  const box = useFocusAfterWork<HTMLDivElement>(isLoading);
  const isLeftLabel = useWindowResize() < MIN_WIDTH_OF_LEFT_LABEL;
  // There is no pager until a reply contains `pagination`. The position comes from the request,
  // while the number of rows on the page is counted from the reply.
  const pager = reply?.pagination && (
    <Pagination
      {...request.pagination}
      totalRows={totalRows}
      rowsOnCurrentPageCount={reply.data.length}
      onChange={(pagination) => search({ pagination })}
    />
  );
  // The selector's name is also the key of its value in the request, so the value is read and
  // written under the same key. Its type isn't known here, hence the cast.
  const fields = (
    <div className="c-selection-popup__header-fields">
      {selector && (
        <selector.component
          value={request[selector.name] as never}
          onChange={(value) => search({ [selector.name]: value })}
          isLeftLabel={isLeftLabel}
        />
      )}
      <RealTimeSearchInput
        value={request.q}
        placeholder={searchTitle}
        onSearch={(q) => search({ q })}
      />
    </div>
  );

  // Loading is checked first, so a spinner replaces an earlier error during a new attempt. The
  // error is compared with `undefined`, so a falsy error such as `null` still counts as a failure.
  const renderTable = () => {
    if (isLoading) return <Spinner />;
    if (error !== undefined) {
      return (
        <FailureNotice title={localize('core.notLoaded')} onTryAgain={() => refresh()}>
          {explainFailure(error).join(' ')}
        </FailureNotice>
      );
    }
    // The order of the spreads matters: the caller's props override the settings, and the props
    // written out below override both.
    return (
      <HighlightedTable
        {...settings}
        {...table}
        emptyMessage={searchedBy ? undefined : noDataMessage}
        highlightQuery={searchedBy}
        data={reply?.data}
        sorting={request.sorting}
        isSelectableRows={isMultiSelection && table.onRowSelectionChange !== undefined}
        tableClasses="div-table-no-padding"
        onSortChange={(sorting) => search({ sorting })}
      />
    );
  };
  // The fields come before the pager on narrow screens and after it on others, in the document as
  // well as on screen.
  return (
    <div className="c-selection-popup">
      {description && <p>{description}</p>}
      <div className="c-selection-popup__header">
        {isNarrow && fields}
        {pager}
        {!isNarrow && fields}
      </div>
      <div ref={box} className="c-selection-popup__table">
        {renderTable()}
      </div>
    </div>
  );
}
