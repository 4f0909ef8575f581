import { findRestPath } from '../../../../../../services/aiAgents/findRestPath';
import { DataService, EXPLAINED_IN_PLACE } from '../../../../../../services/DataService';

const service = new DataService();

/** Requests an address that a chat agent has sent. Errors are logged, and callers have to show them. */
async function request<Answer>(address: unknown, ask: (path: string) => Promise<Answer>) {
  try {
    const path = findRestPath(address);
    if (!path) throw new Error(`"${address}" is no address of the service.`);
    return await ask(path);
  } catch (failure) {
    console.error(failure);
    throw failure;
  }
}

/** Loads and saves the rows of tables that AI agents show in the chat. */
export const PaginatorTableService = {
  /** Returns {`rows`, `total`}. Pages count from 1. A minus before the field in `sort` reverses the rows. */
  getTableRows: (address: unknown, page: { page: number; size: number; sort?: string }) =>
    request(address, (path) => {
      const query = new URLSearchParams(
        Object.entries(page).flatMap(([name, value]) => (value ? [[name, String(value)]] : [])),
      );
      const target = `${path}${path.includes('?') ? '&' : '?'}${query}`;
      return service.read<unknown>(target, undefined, undefined, EXPLAINED_IN_PLACE);
    }),
  /**
   * Takes {`rows`}: changed rows, new rows without an id, and deleted rows with `is_marked_for_deletion`. If
   * the service refuses one row, it saves none. The error has the reasons by the ids of the rows, or by
   * position for new rows: "rows[2]".
   */
  saveOrApprove: (address: unknown, body: object) =>
    request(address, (path) => service.put(path, body, undefined, EXPLAINED_IN_PLACE)),
};
