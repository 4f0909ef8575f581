import { DataService } from '../DataService';
import { LimitedCache } from './LimitedCache';

export interface CompanyCurrency {
  code: string;
  label: string;
}

class CompanyCurrencyServiceClass extends DataService {
  private readonly cache = new LimitedCache<CompanyCurrency[]>();

  loadWithCache() {
    return this.cache.loadWithCache('company_currency', () =>
      this.read<CompanyCurrency[]>('/ui/company-currency'),
    );
  }
}

export const CompanyCurrencyService = new CompanyCurrencyServiceClass();
