import { findRestPath } from '../../../../../../services/aiAgents/findRestPath';
import { DataService, EXPLAINED_IN_PLACE } from '../../../../../../services/DataService';

const service = new DataService();

/** Asks for what an agent names. Its failures are written down; callers tell the user. */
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

/** The rows of tables that agents describe. */
export const PaginatorTableService = {
  /** Gives {`rows`, `total`}. Pages count from 1, and a minus before the field of `sort` turns the order. */
  getTableRows: (address: unknown, page: { page: number; size: number; sort?: string }) =>
    request(address, (path) => {
      const query = new URLSearchParams(
        Object.entries(page).flatMap(([name, value]) => (value ? [[name, String(value)]] : [])),
      );
      const target = `${path}${path.includes('?') ? '&' : '?'}${query}`;
      return service.read<unknown>(target, undefined, undefined, EXPLAINED_IN_PLACE);
    }),
  /**
   * Takes {`rows`}: the changed ones, new ones without an id, and deleted ones with `is_marked_for_deletion`.
   * A refusal saves none of them. It has the reasons under the ids of the rows, or of new ones under their
   * place: "rows[2]".
   */
  saveOrApprove: (address: unknown, body: object) =>
    request(address, (path) => service.put(path, body, undefined, EXPLAINED_IN_PLACE)),
};
