import { isPlainObject } from '../../../../../../runtime/objects/objectUtils';
import type { PayloadEnricher } from '../../messageTypes';
import type { AgentTableRow } from './agentTable';

/**
 * Returns the rows for the AI agent: the selected ones, or all if the table has no selection. Deleted rows
 * are marked. The chat then shows all rows that aren't deleted.
 */
export const enrichAdvanceTablePayload: PayloadEnricher = ({
  agentResponse,
  rows: shown,
  deletedRows,
}) => {
  if (!isPlainObject(agentResponse) || !isPlainObject(agentResponse.response)) {
    // The component that shows the AI agent's table has to store its rows. Without them, the table would
    // disappear from the chat once the user accepts the agent's proposal.
    throw new Error('The table has not handed over its rows.');
  }
  const { response } = agentResponse;
  const rows = toRows(shown);
  const kept = rows.filter(({ isMarkedForDeletion }) => !isMarkedForDeletion);
  const isSelecting = isPlainObject(response.config) && Boolean(response.config.selection);
  const sent = [...rows, ...toRows(deletedRows)]
    .filter(({ isSelected }) => !isSelecting || isSelected)
    .map(({ id, ...row }) => row);
  return {
    payload: { ...agentResponse, response: { ...response, rows: sent }, _allRows: kept },
    newMessageText: { ...agentResponse, response: { ...response, rows: kept } },
  };
};

const toRows = (rows: unknown) => (Array.isArray(rows) ? (rows as AgentTableRow[]) : []);
