import { useEffect, useMemo, useState } from 'react';
import {
  type PagedSearchRequest,
  usePagedSearch,
} from '../../../../../../components/table/usePagedSearch';
import { sortTableData } from '../../../../../../core/collections/listUtils';
import { useEvent, useObservableValue } from '../../../../../../core/react/hooks/commonHooks';
import { isPlainObject } from '../../../../../../runtime/objects/objectUtils';
import type { TypedReply } from '../../../../../../services/aiAgents/aiAgentRecords';
import type { MessageDisplayProps } from '../../messageTypes';
import { type AgentTable, type AgentTableRow, listRecords } from '../table/agentTable';
import { PaginatorTableService } from './PaginatorTableService';
import { RowChanges } from './RowChanges';

interface RowsOptions extends Pick<MessageDisplayProps, 'displayState' | 'onStateChange'> {
  agentResponse: TypedReply;
  table: AgentTable;
  /** Whether the user has rejected the agent's table. */
  isRejected: boolean;
}

/** Loads a page of the table in an AI agent's reply, and applies the user's changes to its rows. */
export function usePaginatorTableRows({
  agentResponse,
  table: { columns, rows, config },
  isRejected,
  displayState,
  onStateChange,
}: RowsOptions) {
  const { getRowsEndpoint, saveEndpoint } = config.api ?? {};
  const [changes] = useState(() =>
    displayState?.changes instanceof RowChanges
      ? displayState.changes
      : new RowChanges(columns, getRowsEndpoint ? undefined : rows),
  );
  const state = useObservableValue(changes.state);
  const pages = usePagedSearch(
    (request) =>
      getRowsEndpoint ? loadPage(getRowsEndpoint, request, changes) : cutPage(request, changes),
    { pagination: { pageNumber: 1, rowsOnPage: 10 } },
  );
  const page = pages.reply?.rows;
  // biome-ignore lint/correctness/useExhaustiveDependencies: `changes` returns other rows when its state changes.
  const shown = useMemo(
    () => ({ rows: changes.show(page ?? []), selectedRows: changes.getSelected() }),
    [changes, state, page],
  );

  const save = useEvent(async () => {
    if (!saveEndpoint || !changes.getOpen().length) return true;
    const isSaved = await changes.save(saveEndpoint);
    if (!changes.state.get().failure) pages.refresh();
    return isSaved;
  });
  /** Whether the user can accept the agent's table: only after its rows have loaded and are saved. */
  const validate = useEvent(async () => (page ? save() : false));
  const handOver = useEvent(() =>
    onStateChange({
      agentResponse,
      ...shown,
      deletedRows: state.deleted,
      // The chat stores the user's changes to the rows, so that they stay when the table mounts again.
      changes,
      validate,
    }),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: reports each change of the state.
  useEffect(handOver, [handOver, state]);
  useEffect(() => {
    if (isRejected) changes.discard();
  }, [isRejected, changes]);

  return { ...shown, state, changes, pages, save: saveEndpoint ? save : undefined };
}

interface RowsAnswer {
  rows?: unknown;
  total?: unknown;
}

/** Loads a page, or the last page if the table no longer has that many. */
async function loadPage(
  address: unknown,
  request: PagedSearchRequest,
  changes: RowChanges,
): Promise<Page> {
  const { pagination, sorting: [order] = [] } = request;
  const { pageNumber, rowsOnPage } = pagination;
  const answer = await PaginatorTableService.getTableRows(address, {
    page: pageNumber,
    size: rowsOnPage,
    sort: order && `${order.isDescending ? '-' : ''}${order.name}`,
  });
  const { rows, total }: RowsAnswer = isPlainObject(answer) ? answer : {};
  const totalRows = Number(total) || 0;
  const lastPage = Math.max(1, Math.ceil(totalRows / rowsOnPage));
  if (totalRows && pageNumber > lastPage) {
    const last = { ...pagination, pageNumber: lastPage };
    return loadPage(address, { ...request, pagination: last }, changes);
  }
  return { rows: changes.take(listRecords(rows)), pagination: { pageNumber, totalRows } };
}

interface Page {
  rows: readonly AgentTableRow[];
  pagination: { pageNumber: number; totalRows: number };
}

function cutPage(
  { pagination: { pageNumber, rowsOnPage }, sorting }: PagedSearchRequest,
  changes: RowChanges,
): Page {
  const rows = sortTableData([...changes.getStored()], sorting);
  const lastPage = Math.max(1, Math.ceil(rows.length / rowsOnPage));
  const shownPage = Math.min(pageNumber, lastPage);
  const end = shownPage * rowsOnPage;
  return {
    rows: rows.slice(end - rowsOnPage, end),
    pagination: { pageNumber: shownPage, totalRows: rows.length },
  };
}
