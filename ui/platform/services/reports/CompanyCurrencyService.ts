/*
 * Loads the list of company currencies and shares it among callers: the cache uses one fixed key,
 * so later calls get the same promise, unless the request failed and has to be sent again.
 */
import { DataService, EXPLAINED_IN_PLACE } from '../DataService';
import { LimitedCache } from './LimitedCache';

export interface CompanyCurrency {
  code: string;
  label: string;
}

class CompanyCurrencyServiceClass extends DataService {
  private readonly cache = new LimitedCache<CompanyCurrency[]>();

  loadWithCache() {
    return this.cache.loadWithCache('company_currency', () =>
      this.read<CompanyCurrency[]>(
        '/ui/company-currency',
        undefined,
        undefined,
        EXPLAINED_IN_PLACE,
      ),
    );
  }
}

export const CompanyCurrencyService = new CompanyCurrencyServiceClass();
