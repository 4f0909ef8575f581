import { BaseService } from '../../http/BaseService';
import type { RequestOptions } from '../../http/requestTypes';
import { KEYS_SEPARATOR, type Key, type KeySetSource, parseKeys } from './KeySetSource';

const NAME = 'QueryKeySet';
const TOKENS_SEPARATOR = '|';

interface Pagination {
  /** The number of all selected objects. Only one page of their ids is loaded. */
  totalRows: number;
  /** Which page of the selected objects' ids is loaded, from 1. */
  pageNumber?: number;
  rowsOnPage?: number;
}

/** Selected objects that the service keeps, such as report rows. Only a page of their ids is loaded. */
export class QueryKeySet implements KeySetSource {
  private readonly ref: number;
  private readonly totalRows: number;
  private readonly rowsOnPage: number;
  private pageNumber: number;
  private keys: readonly Key[];
  private readonly service = new BaseService();

  constructor({
    ref,
    pagination: { totalRows, pageNumber = 1, rowsOnPage = 100 },
    keys = [],
  }: {
    ref: number;
    pagination: Pagination;
    keys?: readonly Key[];
  }) {
    this.ref = ref;
    this.totalRows = totalRows;
    this.pageNumber = pageNumber;
    this.rowsOnPage = rowsOnPage;
    this.keys = keys;
  }

  static isQueryKeySet(text?: string | null) {
    return text?.split(TOKENS_SEPARATOR, 1)[0] === NAME;
  }

  static fromString(text: string) {
    const [, ref, totalRows, rowsOnPage, pageNumber, keys] = text.split(TOKENS_SEPARATOR);
    const pagination = {
      totalRows: Number(totalRows),
      rowsOnPage: Number(rowsOnPage),
      pageNumber: Number(pageNumber),
    };
    return new QueryKeySet({ ref: Number(ref), pagination, keys: parseKeys(keys) });
  }

  /** Loads the current page of selected ids. Callers that show a failure themselves pass `options`. */
  async init(options?: RequestOptions) {
    await this.loadPage(0, options);
    return this;
  }

  isPersistedKeySet() {
    return true;
  }

  getPersistedKeySetId() {
    return this.ref;
  }

  hasNextKey(key: Key) {
    const index = this.findKey(key, 'hasNextKey');
    if (index < 0) return false;
    const pages = Math.ceil(this.totalRows / this.rowsOnPage);
    return index < this.keys.length - 1 || this.pageNumber < pages;
  }

  hasPrevKey(key: Key) {
    const index = this.findKey(key, 'hasPrevKey');
    return index > 0 || (index === 0 && this.pageNumber > 1);
  }

  async getNextKey(key: Key) {
    if (!this.hasNextKey(key)) {
      return rejectMissing('[getNextKey] An attempt to retrieve next key which doesnt exist');
    }
    const next = this.keys[this.keys.indexOf(key) + 1];
    return next ?? (await this.loadPage(1)).at(0) ?? Promise.reject<never>();
  }

  async getPrevKey(key: Key) {
    if (!this.hasPrevKey(key)) {
      return rejectMissing('[getPrevKey] An attempt to retrieve prev key which doesnt exist');
    }
    const previous = this.keys[this.keys.indexOf(key) - 1];
    return previous ?? (await this.loadPage(-1)).at(-1) ?? Promise.reject<never>();
  }

  getFirstKey() {
    return this.keys[0];
  }

  getAllKeys(): never {
    throw new Error(
      'Method in not allowed due to potential performance issue (if the keySet contains a lot of rows). Use "persistedKeySetId" instead of array of all selected keys.',
    );
  }

  /** The index of an object's id among all selected ones; `undefined` if the id isn't on the loaded page. */
  getKeyIndex(key: Key) {
    const index = this.keys.indexOf(key);
    return index < 0 ? undefined : index + (this.pageNumber - 1) * this.rowsOnPage;
  }

  getSize() {
    return this.totalRows;
  }

  isEmpty() {
    return this.totalRows <= 0;
  }

  toString() {
    const { ref, totalRows, rowsOnPage, pageNumber } = this;
    const keys = this.keys.join(KEYS_SEPARATOR);
    return [NAME, ref, totalRows, rowsOnPage, pageNumber, keys].join(TOKENS_SEPARATOR);
  }

  private findKey(key: Key, caller: string) {
    const index = this.keys.indexOf(key);
    if (index < 0) {
      const message = `[${caller}] Current key is not part of currently loaded list of keys`;
      console.error(message, key, this.keys);
    }
    return index;
  }

  /** Loads another page of the selected objects' ids. After a failure the current page stays. */
  private async loadPage(step: -1 | 0 | 1, options?: RequestOptions) {
    const pageNumber = this.pageNumber + step;
    const limit = this.rowsOnPage;
    const query = { from: (pageNumber - 1) * limit, limit };
    const answer = await this.service.get<{ keys: Key[] }>(
      `/ui/reports/keysets/${this.ref}`,
      query,
      undefined,
      options,
    );
    if (!answer) throw new Error('The selected objects could not be loaded.');
    this.keys = answer.keys;
    this.pageNumber = pageNumber;
    return this.keys;
  }
}

function rejectMissing(message: string) {
  console.error(message);
  return Promise.reject<never>();
}
