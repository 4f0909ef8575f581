import type { FindGap } from '../../messageTypes';
import { readResponse } from '../../replyContent';
import { readAgentTable } from './agentTable';

/** A table can't be shown without columns, or if it has rows but none can be read. */
export const findTableGap: FindGap = (text) => {
  const response = readResponse(text);
  const { columns, rows, config } = readAgentTable(response);
  const isUnreadable = !rows.length && !config.api?.getRowsEndpoint && !isEmpty(response.rows);
  return !columns.length || isUnreadable ? 'all' : undefined;
};

const isEmpty = (rows: unknown) => (Array.isArray(rows) ? !rows.length : !rows);
