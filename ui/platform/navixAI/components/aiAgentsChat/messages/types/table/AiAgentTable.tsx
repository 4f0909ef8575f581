/*
 * Shows an agent's table, lets the user edit, select, sort, add and delete rows, and shows the
 * outcome once the message is read-only. `findShownReply` first decides between the agent's reply
 * and the accepted data. `ShownTable` then reads that response into columns, rows and config,
 * leaves the changing rows to `useAgentTable` and draws them in a `GridTable` inside the frame.
 * The message views at the top level connect this display with the gap check and the payload for
 * the agent.
 */
import { localize } from '@tovu/i18n';
import { useMemo, useRef } from 'react';
import { flushSync } from 'react-dom';
import { IconButton } from '../../../../../../components/buttons/IconButton';
import { GridTable } from '../../../../../../components/table2/GridTable';
import { isPlainObject } from '../../../../../../runtime/objects/objectUtils';
import type {
  AiAgentMessage,
  TypedReply,
} from '../../../../../../services/aiAgents/aiAgentRecords';
import type { MessageDisplayProps, MessageView } from '../../messageTypes';
import { AgentTableFrame } from './AgentTableFrame';
import { readAgentTable } from './agentTable';
import { buildAgentTableColumns, buildAgentTableConfig } from './buildAgentTableColumns';
import { enrichAdvanceTablePayload } from './enrichAdvanceTablePayload';
import { findTableGap } from './findTableGap';
import { focusLastRow } from './focusLastRow';
import { useAgentTable } from './useAgentTable';
import './texts';

/** An AI agent's table, whose rows the user can change before accepting the table. */
export function AiAgentTable(props: MessageDisplayProps) {
  const { message, isReadOnly } = props;
  // For an accepted table `findShownReply` builds a new object on each call. The memo keeps that
  // object the same between renders, and the memos in `ShownTable` depend on it.
  const agentResponse = useMemo(() => findShownReply(message), [message]);
  if (!isPlainObject(agentResponse?.response)) return null;
  // The key changes when the user accepts or rejects the table, which may then show other rows.
  return <ShownTable key={String(isReadOnly)} {...props} agentResponse={agentResponse} />;
}

export const tableReply: MessageView = {
  Display: AiAgentTable,
  findGap: findTableGap,
};

/**
 * Same display and gap check as `tableReply`, plus the step that turns the table's state into the
 * payload.
 */
export const advanceTableReply: MessageView = {
  ...tableReply,
  enrichPayload: enrichAdvanceTablePayload,
};

function ShownTable({
  agentResponse,
  message,
  isReadOnly,
  isFullPageModeOn,
  displayState,
  onStateChange,
}: MessageDisplayProps & { agentResponse: TypedReply }) {
  const agentTable = useMemo(() => readAgentTable(agentResponse.response), [agentResponse]);
  const { columns, rows, config } = agentTable;
  // A read-only table that wasn't accepted counts as rejected. It also gets neither the kept state
  // nor the callback, so it starts from the rows of the shown reply.
  const table = useAgentTable({
    agentResponse,
    rows,
    isRejected: isReadOnly && message.inputData?.action !== 'ACCEPT',
    ...(!isReadOnly && { displayState, onStateChange }),
  });
  // Taken out of `table` so that the columns' memo depends on this function alone and not on the
  // whole object.
  const { handleRowDelete } = table;
  const shownColumns = useMemo(
    () =>
      buildAgentTableColumns({
        columns,
        isFullPageModeOn,
        isReadOnly,
        config,
        onRowDelete: handleRowDelete,
      }),
    [columns, isFullPageModeOn, isReadOnly, config, handleRowDelete],
  );
  const shownConfig = useMemo(
    () => buildAgentTableConfig(config, isReadOnly),
    [config, isReadOnly],
  );

  const root = useRef<HTMLDivElement>(null);
  const addRow = () => {
    // React would otherwise render the new row only after this handler, and `focusLastRow` would
    // find the previous last row.
    flushSync(table.handleAddRow);
    focusLastRow(root.current);
  };
  // The agent must grant the permission, and neither the message nor the agent's config may be
  // read-only.
  const canAdd = config.permissions?.canAddRow && !isReadOnly && !config.isReadOnly;
  return (
    <AgentTableFrame
      ref={root}
      table={agentTable}
      controls={
        canAdd && (
          <div className="c-ai-agents-chat__table-action-buttons">
            <IconButton
              iconName="icon-plus"
              modifiers="m-small-icon m-left-offset"
              trackingId="162e6df3-003b-4229-bb60-bb986b85ecab"
              onClick={addRow}
            >
              {localize('core.add')}
            </IconButton>
          </div>
        )
      }
    >
      <GridTable
        columns={shownColumns}
        data={table.rows}
        config={shownConfig}
        selected={table.selectedRows}
        sortOrder={table.sortOrder}
        onDataChange={table.handleChange}
        onSelect={table.handleSelectRows}
        onSortOrderChange={table.handleSortOrderChange}
        buttonsTrackingId="36915adc-f175-4712-8128-f2a41ff1fb6e"
        modifiers="m-column-max-width"
      />
    </AgentTableFrame>
  );
}

/** The table in an AI agent's reply, with the user's changes if the user has accepted it. */
function findShownReply({ text, inputData }: AiAgentMessage): TypedReply | undefined {
  // The payload's `_allRows` holds the rows as the user left them, while `response.rows` may hold
  // only the selected ones, or also rows marked for deletion. If `_allRows` has entries, they
  // replace `response.rows`: a table of three rows with one deleted shows the two that remain.
  // Without accepted data the agent's own reply is used, unless it is a plain string.
  const accepted = inputData?.action === 'ACCEPT' ? inputData.data : undefined;
  if (!isPlainObject(accepted)) return typeof text === 'string' ? undefined : text;
  const { _allRows: rows, ...reply } = accepted;
  const isLonger = Array.isArray(rows) && rows.length > 0 && isPlainObject(reply.response);
  return isLonger ? { ...reply, response: { ...Object(reply.response), rows } } : reply;
}
