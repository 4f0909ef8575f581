import { useEffect, useState } from 'react';
import type { CellPlace } from '../../../../../../components/table2/cellModel';
import type { ItemRef } from '../../../../../../components/table2/features/itemRefs';
import { useNewest } from '../../../../../../components/table2/features/useNewest';
import type { SortOrder } from '../../../../../../components/table2/gridTableTypes';
import { sortTableData } from '../../../../../../core/collections/listUtils';
import { useEvent } from '../../../../../../core/react/hooks/commonHooks';
import type { TypedReply } from '../../../../../../services/aiAgents/aiAgentRecords';
import type { MessageDisplayProps, MessageDisplayState } from '../../messageTypes';
import {
  type AgentTableRow,
  getNextAgentTableRowId,
  getSelectedAgentTableRows,
} from './agentTable';

interface TableState {
  rows: readonly AgentTableRow[];
  selectedRows: readonly ItemRef[];
  deletedRows: readonly AgentTableRow[];
  sortOrder: SortOrder;
}

interface AgentTableOptions extends Partial<Pick<MessageDisplayProps, 'displayState'>> {
  agentResponse: TypedReply;
  rows: readonly AgentTableRow[];
  /** Whether the user has rejected the agent's table. In that case, no rows are selected. */
  isRejected: boolean;
  /** Called with the table's new state. Not set if the table is read-only, such as after it is accepted. */
  onStateChange?: (state: MessageDisplayState) => void;
}

/** Holds the user's changes to an agent's table, and calls `onStateChange` after each change. */
export function useAgentTable(options: AgentTableOptions) {
  const [state, setState] = useState(() => resume(options.displayState) ?? begin(options));
  const changeNewest = useNewest<TableState>(state);
  const handOver = useEvent((next: TableState) =>
    options.onStateChange?.({ agentResponse: options.agentResponse, ...next }),
  );
  const change = (update: (newest: TableState) => Partial<TableState>) =>
    changeNewest(
      (newest) => ({ ...newest, ...update(newest) }),
      (next) => {
        setState(next);
        handOver(next);
      },
    );
  // Reports the initial state, so that a table that the user accepts unchanged also sends its rows.
  // biome-ignore lint/correctness/useExhaustiveDependencies: `change` reports all later states.
  useEffect(() => handOver(state), [handOver]);

  return {
    ...state,
    /** Stores changed rows. Rows that were added or deleted meanwhile aren't affected. */
    handleChange: useEvent((changed: readonly AgentTableRow[]) =>
      change(({ rows }) => {
        const byId = new Map(changed.map((row) => [row.id, row]));
        return { rows: rows.map((row) => byId.get(row.id) ?? row) };
      }),
    ),
    handleAddRow: useEvent(() =>
      change(({ rows, deletedRows }) => ({
        rows: [...rows, { id: getNextAgentTableRowId([...rows, ...deletedRows]) }],
      })),
    ),
    handleRowDelete: useEvent(({ dataItem }: Pick<CellPlace, 'dataItem'>) =>
      change(({ rows, selectedRows, deletedRows }) => {
        const { id } = dataItem as AgentTableRow;
        const deleted = rows.find((row) => row.id === id);
        if (!deleted) return {};
        return {
          rows: rows.filter((row) => row !== deleted),
          selectedRows: selectedRows.filter(({ itemId }) => itemId !== id),
          deletedRows: [...deletedRows, { ...deleted, isMarkedForDeletion: true }],
        };
      }),
    ),
    handleSelectRows: useEvent((selectedRows: readonly ItemRef[]) =>
      change(({ rows }) => {
        const ids = new Set(selectedRows.map(({ itemId }) => itemId));
        return { selectedRows, rows: rows.map((row) => select(row, ids.has(row.id))) };
      }),
    ),
    handleSortOrderChange: useEvent((sortOrder: SortOrder) =>
      change(({ rows }) => {
        const sorting = { name: sortOrder.order ?? '', isDescending: sortOrder.sort === 'desc' };
        return { sortOrder, rows: sortTableData([...rows], [sorting]) };
      }),
    ),
  };
}

/** Selects or deselects a row. An unchanged row stays the same object, so it isn't rendered again. */
const select = (row: AgentTableRow, isSelected: boolean) =>
  Boolean(row.isSelected) === isSelected ? row : { ...row, isSelected };

function begin({ rows: sent, isRejected }: AgentTableOptions): TableState {
  const rows = sent.map((row, index) => ({
    ...row,
    id: index + 1,
    ...(isRejected && { isSelected: false }),
  }));
  return { rows, selectedRows: getSelectedAgentTableRows(rows), deletedRows: [], sortOrder: {} };
}

/** The state that the table had when it was last mounted. */
const resume = (state?: MessageDisplayState) =>
  Array.isArray(state?.rows) ? (state as MessageDisplayState & TableState) : undefined;
