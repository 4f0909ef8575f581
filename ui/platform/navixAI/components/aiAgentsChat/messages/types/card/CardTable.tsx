/*
 * Turns an agent's table record into the props of a grid that can't be edited.
 */
import { useMemo } from 'react';
import { GridTable } from '../../../../../../components/table2/GridTable';
import type { ReplyRecord } from '../../replyContent';
import { readAgentTable } from '../table/agentTable';
import { buildAgentTableColumns, buildAgentTableConfig } from '../table/buildAgentTableColumns';

interface CardTableProps {
  table: ReplyRecord;
  buttonsTrackingId: string;
}

/** A read-only table within a card. */
export function CardTable({ table, buttonsTrackingId }: CardTableProps) {
  // Depends on the record's identity, so an equal copy is read again. Rows without an id get their
  // index, so the second gets 1, while an id of 0 is kept.
  const parts = useMemo(() => {
    const { columns, rows, config } = readAgentTable(table);
    return {
      columns: buildAgentTableColumns({ columns, config, isReadOnly: true }),
      config: buildAgentTableConfig(config, true),
      data: rows.map((row, index) => ({ ...row, id: row.id ?? index })),
    };
  }, [table]);
  return <GridTable {...parts} buttonsTrackingId={buttonsTrackingId} />;
}
