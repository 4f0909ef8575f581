/*
 * Shows one kind of selected entry page by page, with search, sorting, removal and, where the kind
 * allows it, replacement by employees. The settings in `selectedEntities` decide the titles,
 * columns and first sorting, while `usePagedSearch` holds the current request and its reply.
 * Another selection, version or search text starts the table again at page 1. The current request
 * is also kept in `seenPages`, from which a table mounted later can resume. Changes go through the
 * draft, and their effect comes back as a selection with another version.
 */
import { localize } from '@tovu/i18n';
import { useEffect, useMemo, useRef } from 'react';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import { useFocusAfterWork } from '../../../../core/react/hooks/useFocusAfterWork';
import { joinLabel } from '../../../../core/text/punctuation';
import { quietSelectorLists } from '../../../../services/selectorLists/GeneralSelectorListService';
import type { SelectorRowType } from '../../../../services/selectorLists/selectorTypes';
import { SearchedTableFrame } from '../../../advanceTable/SearchedTableFrame';
import type { SearchedColumn } from '../../../advanceTable/searchedColumn';
import { IconButton } from '../../../buttons/IconButton';
import { InlineButton } from '../../../buttons/InlineButton';
import { INLINE_MESSAGES_TYPES } from '../../../messages/inlineMessageConstants';
import type { TableColumn } from '../../../table/TableColumn';
import {
  type PagedSearchReply,
  type PagedSearchRequest,
  usePagedSearch,
} from '../../../table/usePagedSearch';
import { TableWithSearchHighlighting } from '../../../table/withSearchHighlighting';
import type { SelectionDraft, WorkingSelection } from '../selection/SelectionDraft';
import { ListAsEmployeesButton } from './ListAsEmployeesButton';
import {
  listShownColumns,
  readCell,
  type SelectedEntity,
  selectedEntities,
} from './selectedEntities';
import '../texts';

const ROWS_ON_PAGE_OPTIONS = [10, 15, 20, 50, 100, 200];
/**
 * Its `rowsOnPage` must stay the smallest of the options above, since it also decides whether a
 * reply has pages at all.
 */
const FIRST_PAGE = { pageNumber: 1, rowsOnPage: 10 };

/** The page that the user last saw in each table, shown again when the tab with the tables is reopened. */
export type SeenPages = Map<SelectorRowType, { of: string; request: PagedSearchRequest }>;

interface SelectedTableProps {
  type: SelectorRowType;
  draft: SelectionDraft;
  selection: WorkingSelection;
  search: string;
  seenPages: SeenPages;
  /** Opens a saved list of employees that the user may change. */
  onEditList: (list: SelectedEntity) => void;
}

type Reply = PagedSearchReply & { rows: SelectedEntity[] };

/** A table, with pages, of everything of one kind in a selection of employees, such as its groups. */
export function SelectedTable({
  type,
  draft,
  selection,
  search: text,
  seenPages,
  onEditList,
}: SelectedTableProps) {
  const editList = useEvent(onEditList);
  // These settings are module constants, so `columns` and `sorting` keep their identity between
  // renders and don't by themselves set off the effect or the memos below.
  const { title, removal, columns, sorting, expandedAs } = selectedEntities[type];
  const { id: selectionId, version } = selection;
  // Identifies what the table lists, without page or sorting: selection 11 at version 2 searched
  // for "ann" gives "11 2 ann". A removal that raises the version to 3 gives another key, so a
  // page remembered under the old one is no longer used.
  const asked = `${selectionId} ${version} ${text}`;
  const seen = seenPages.get(type);
  const search = usePagedSearch<Reply, SearchedColumn>(
    async ({ pagination, q, ...request }) => {
      const { included } = quietSelectorLists[type];
      const answer = await included.get({
        selectionId,
        searchQuery: q,
        pageSettings: pagination,
        sorting: request.sorting,
      });
      const rows = (answer[type] ?? []) as readonly SelectedEntity[];
      // Without a total, the rows received are taken to be all there are.
      const totalRows = answer.total ?? rows.length;
      // 10 rows give no pagination, 11 do. The limit isn't the current page size: with 12 rows
      // shown 20 to a page, the user must still be able to go back to 10.
      const hasPages = totalRows > FIRST_PAGE.rowsOnPage;
      return { rows: rows.map(addKey), pagination: hasPages ? { totalRows } : undefined };
    },
    seen?.of === asked ? seen.request : { q: text, sorting, pagination: FIRST_PAGE },
  );
  const { request, reply, isLoading, searchedBy } = search;

  // Starts with the current key, because `usePagedSearch` has already been given the first
  // request. The effect therefore searches only once the key differs, and a remembered page isn't
  // replaced by page 1 on mounting.
  const answered = useRef(asked);
  useEffect(() => {
    if (answered.current !== asked) search.search({ q: text, sorting, pagination: FIRST_PAGE });
    answered.current = asked;
  }, [asked, text, sorting, search.search]);
  // Changes the caller's map in place, which causes no render. The entry outlives this table for
  // as long as the caller keeps the map.
  useEffect(
    () => void seenPages.set(type, { of: asked, request }),
    [seenPages, type, asked, request],
  );

  const rows = reply?.rows ?? NONE;
  // Depends on `rows`, since a column marked as hidden if empty appears only when some row of the
  // current page has a value in it.
  const tableColumns = useMemo(
    (): TableColumn<SelectedEntity>[] => [
      ...listShownColumns(columns, rows).map(
        (column): TableColumn<SelectedEntity> => ({
          name: column.name,
          label: localize(column.label),
          isSortable: true,
          isTransformOnMobile: column.isTransformOnMobile,
          // Only a saved list whose record has an edit link gets a button for its name. Other
          // names are plain text.
          cellRender: ({ data }) =>
            type === 'lists' && column.name === 'name' && data._links?.edit ? (
              <InlineButton onClick={() => editList(data)}>{data.name}</InlineButton>
            ) : (
              readCell(data, column)
            ),
        }),
      ),
      {
        name: 'actions',
        label: localize('core.actions'),
        isWidthByContent: true,
        headerCellClasses: 'for-buttons',
        cellClasses: 'for-buttons',
        // The label includes the entry's name, so that the buttons of different rows can be told
        // apart. The empty `catch` prevents an unhandled rejection when the removal fails.
        cellRender: ({ data }) => (
          <IconButton
            iconName="icon-delete"
            modifiers="m-box"
            title={localize(removal)}
            ariaLabel={joinLabel(localize(removal), nameOf(data))}
            onClick={() => draft.remove(type, [data]).catch(() => {})}
          />
        ),
      },
    ],
    [type, removal, columns, rows, draft, editList],
  );
  const highlighted = useMemo(() => columns.map(({ name }) => name), [columns]);
  // Looks only at the rows of the current page, and the warning names just the first deleted one.
  const deleted = rows.find(({ is_deleted }) => is_deleted);
  return (
    <section className="c-section-selected-item" ref={useFocusAfterWork<HTMLElement>(isLoading)}>
      <header className="c-section-selected-accounts-table__header">
        <h3 className="c-section-selected__title">{localize(title)}</h3>
        {expandedAs && <ListAsEmployeesButton type={expandedAs} draft={draft} />}
      </header>
      <SearchedTableFrame
        search={search}
        rowsOnPageOptions={ROWS_ON_PAGE_OPTIONS}
        messages={
          deleted && [
            {
              type: INLINE_MESSAGES_TYPES.WARNING,
              message: localize('core.deletedListWarning', { listName: deleted.name }),
            },
          ]
        }
      >
        <TableWithSearchHighlighting
          columns={tableColumns}
          data={rows}
          rowKey="key"
          highlightQuery={searchedBy}
          highlightColumns={highlighted}
          sorting={request.sorting}
          onSortChange={(next) => search.search({ sorting: next })}
          isHeaderFixed={false}
        />
      </SearchedTableFrame>
    </section>
  );
}

/**
 * One shared array, so that `rows` stays the same object until a reply comes. A new `[]` in each
 * render would rebuild the columns each time.
 */
const NONE: readonly never[] = [];

/** Adds a unique key to a record, since records of two kinds may have the same id. */
const addKey = (row: SelectedEntity) => ({
  ...row,
  key: `${row.type ?? ''}:${row.account_id ?? row.id}`,
});

/**
 * Entries keep their names in different fields depending on their kind, so the first that isn't
 * null or undefined is taken.
 */
const nameOf = ({ display_name, name, username, application_name }: SelectedEntity) =>
  String(display_name ?? name ?? username ?? application_name ?? '');
