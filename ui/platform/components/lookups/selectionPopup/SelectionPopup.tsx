import { localize } from '@tovu/i18n';
import { type ComponentType, type ReactNode, type Ref, useImperativeHandle } from 'react';
import { CompactOn } from '../../density/Density';
import { DEFAULT_ROWS_ON_PAGE } from '../../LibraryConstants';
import { POPUP_WIDTH, type PopupWidth, PopupWrapper } from '../../popups/PopupWrapper';
import { readField, readGroupRows, type TableGrouping } from '../../table/TableColumn';
import { usePagedSearch } from '../../table/usePagedSearch';
import type {
  LookupTableSearch,
  LookupTableSearchReply,
  LookupTableSettings,
} from '../lookupTable';
import { SelectionFooter, type SelectionFooterProps } from './SelectionFooter';
import { SelectionMessages, type SelectionMessagesProps } from './SelectionMessages';
import { SelectionTable } from './SelectionTable';
import { listSelectedRows, useRowSelection } from './useRowSelection';
import '../texts';

/** A control beside the search field that narrows the table further. */
export interface LookupSelector {
  /** The field of the search request that contains the control's value. */
  name: string;
  component: ComponentType<{
    /** The control's value, whose type depends on the control. */
    value?: never;
    onChange: (value: unknown) => void;
    isLeftLabel?: boolean;
  }>;
}

type ReportSelection = (keys: unknown[], rows: object[]) => void;

export interface SelectionPopupProps
  extends Omit<
      SelectionFooterProps,
      'selectedCount' | 'maxSelected' | 'onCustomClick' | 'onApply' | 'onClear' | 'onClose'
    >,
    Pick<SelectionMessagesProps, 'limitSelectionConfig'> {
  /** Closes the popup. Set by the popup stack. */
  close?: () => void;
  /** Loads a page of the table. If it rejects, the popup shows the error and offers to try again. */
  onSearch: LookupTableSearch;
  onSelect?: ReportSelection;
  /** Called just before the popup closes with a selection. */
  onBeforeSelect?: () => void;
  onSelectionChange?: ReportSelection;
  tableSettings: LookupTableSettings;
  /** The rows that are selected when the popup opens. */
  selectedRowsData?: readonly object[];
  /** The keys of the selected rows, if not all of these rows are known. */
  selectedKeys?: readonly unknown[];
  defaultSearch?: string;
  rowsOnPage?: number;
  title?: ReactNode;
  headerDescription?: ReactNode;
  description?: ReactNode;
  popupWidth?: PopupWidth;
  searchTitle?: string;
  isShowCheckboxForMultiSelect?: boolean;
  isSingleRowRadioSelectable?: boolean;
  grouping?: TableGrouping;
  /** Messages above the table. */
  popupMessages?: ReactNode;
  selector?: LookupSelector;
  ref?: Ref<SelectionPopupMethods>;
}

export interface SelectionPopupMethods {
  /** Searches for a text. An empty text loads the table again. */
  handleSearch(text: string): void;
  getSelectedRows(): unknown[];
}

/** A popup in which the user finds and selects rows of a table, also on several pages. */
export function SelectionPopup({
  close,
  onSearch,
  onSelect,
  onBeforeSelect,
  onSelectionChange,
  tableSettings,
  selectedRowsData = [],
  selectedKeys,
  defaultSearch = '',
  rowsOnPage = DEFAULT_ROWS_ON_PAGE,
  title = localize('core.browseAndSelect'),
  headerDescription,
  description,
  popupWidth = POPUP_WIDTH.WIDE,
  searchTitle,
  isShowCheckboxForMultiSelect,
  isSingleRowRadioSelectable,
  grouping,
  popupMessages,
  selector,
  limitSelectionConfig,
  ref,
  ...footer
}: SelectionPopupProps) {
  const { isSelectable = true, isMultiSelection = false } = footer;
  const { rowKey, sorting } = tableSettings;
  const { selection, getSelection, select, learn } = useRowSelection(rowKey, () => ({
    keys: selectedKeys ?? selectedRowsData.map((row) => readField(row, rowKey)),
    rows: selectedRowsData,
  }));
  const listRows = (data: readonly object[]) =>
    grouping?.isEnabled ? data.flatMap((group) => readGroupRows(group, grouping)) : data;

  const search = usePagedSearch<LookupTableSearchReply, Record<string, unknown>>(
    async (request) => {
      const reply = await onSearch(request);
      // For an empty page, the service may send null.
      const data = reply.data ?? [];
      learn(listRows(data));
      return { ...reply, data };
    },
    { q: defaultSearch, sorting, pagination: { pageNumber: 1, rowsOnPage } },
  );
  useImperativeHandle(ref, () => ({
    handleSearch: (q) => search.search({ q }),
    getSelectedRows: () => [...getSelection().keys],
  }));

  const report = (tell: ReportSelection | undefined) => {
    const newest = getSelection();
    tell?.([...newest.keys], [...listSelectedRows(newest, rowKey)]);
  };
  const finish = (tell: () => void) => {
    onBeforeSelect?.();
    close?.();
    tell();
  };
  const changeSelection = (keys: readonly unknown[]) => {
    const isTakenBack = !isMultiSelection && keys.length === 0;
    // A click on the row that is selected already confirms the selection instead of clearing it.
    if (!isTakenBack) select(keys, listRows(search.reply?.data ?? []));
    report(onSelectionChange);
    if (!isMultiSelection) finish(() => report(onSelect));
  };

  return (
    <PopupWrapper width={popupWidth} onClose={() => close?.()}>
      <PopupWrapper.Header title={title} description={headerDescription} />
      <PopupWrapper.Body>
        <SelectionMessages
          limitSelectionConfig={limitSelectionConfig}
          selectedCount={selection.keys.length}
        >
          {popupMessages}
        </SelectionMessages>
        <CompactOn>
          <SelectionTable
            search={search}
            tableSettings={tableSettings}
            selector={selector}
            searchTitle={searchTitle}
            description={description}
            grouping={grouping}
            isMultiSelection={isMultiSelection}
            isShowCheckboxForMultiSelect={isShowCheckboxForMultiSelect}
            isSingleRowRadioSelectable={isSingleRowRadioSelectable}
            selectedRows={selection.keys}
            onRowSelectionChange={isSelectable ? changeSelection : undefined}
          />
        </CompactOn>
      </PopupWrapper.Body>
      <SelectionFooter
        {...footer}
        selectedCount={selection.keys.length}
        maxSelected={limitSelectionConfig?.max}
        onCustomClick={report}
        onApply={() => finish(() => report(onSelect))}
        onClear={() => finish(() => onSelect?.([], []))}
        onClose={() => close?.()}
      />
    </PopupWrapper>
  );
}
SelectionPopup.displayName = 'SelectionPopup';
