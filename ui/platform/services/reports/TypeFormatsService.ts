import { readRecords } from '../../core/collections/readRecords';
import type { Query } from '../../core/http/requestTypes';
import { DataService, EXPLAINED_IN_PLACE } from '../DataService';
import { encodeQuery } from '../encodeQuery';
import { LimitedCache } from './LimitedCache';

/** A format that the user can choose for a type of values in a report. */
export interface TypeFormat {
  type: string;
  value: string;
  display_name?: string;
  description?: string;
  /** The format's index in the list of formats from the service. */
  rowKey: number;
}

class TypeFormatsServiceClass extends DataService {
  private readonly cache = new LimitedCache<{ items: TypeFormat[] }>();

  load(formatTypes: readonly string[], currencyCode?: string | null) {
    const type = formatTypes.join(',');
    return this.cache.loadWithCache(`${type};${currencyCode ?? ''}`, () =>
      this.loadWithoutCache({ type, ...(currencyCode && { currency_code: currencyCode }) }),
    );
  }

  async loadWithoutCache(query: Query) {
    const path = '/ui/lookup/type-formats';
    const answer = await this.read<{ items?: Omit<TypeFormat, 'rowKey'>[] }>(
      path,
      encodeQuery(query),
      undefined,
      EXPLAINED_IN_PLACE,
    );
    return {
      ...answer,
      items: readRecords(answer.items).map((item, rowKey) => ({ ...item, rowKey })),
    };
  }
}

export const TypeFormatsService = new TypeFormatsServiceClass();
