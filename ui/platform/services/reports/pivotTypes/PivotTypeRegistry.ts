import { User } from '@tovu/runtime';
import { getCurrencyByCode } from '../../../core/numbers/currencyUtils';
import { TypeFormatsService } from '../TypeFormatsService';

/** What is known of columns that have a currency of their own. Without a known one, each prefix is null. */
class PivotType {
  constructor(
    private readonly readCurrencyCode = (objectId: string) => objectId,
    /** What sets the currency's code off from an amount in a chart. */
    private readonly codeEnd = ' ',
  ) {}

  getAvailableColumnFormats(objectId: string, _metadata?: unknown) {
    const currency_code = this.readCurrencyCode(objectId);
    return TypeFormatsService.loadWithoutCache({ type: 'MONEY', currency_code });
  }

  getChartMetricPrefix(objectId: string, aggregate?: string, _metadata?: unknown) {
    return aggregate === 'COUNT' ? null : this.getPrefix(objectId, this.codeEnd);
  }

  getInsightsExplorerPrefix(objectId: string, _metadata?: unknown) {
    return this.getPrefix(objectId, '');
  }

  private getPrefix(objectId: string, codeEnd: string) {
    const currency = getCurrencyByCode(this.readCurrencyCode(objectId));
    if (!currency) return null;
    return User.locale?.use_currency_code ? currency.code + codeEnd : currency.symbol;
  }
}

/** For objects that exist once for each currency, which their id ends with. */
class ByCurrencyPivotType extends PivotType {
  constructor() {
    super((objectId) => objectId.slice(objectId.lastIndexOf('_') + 1), '');
  }
}

const PIVOT_TYPES = new Map([
  ['Currency', new PivotType()],
  ['PayGradeCurrency', new PivotType()],
  ['CourseCurrency', new PivotType()],
  ['AssetTypeCurrency', new PivotType()],
  ['TACounterByCurrency', new ByCurrencyPivotType()],
  ['PayCategoryByCurrency', new ByCurrencyPivotType()],
]);

const registry = {
  /** Null without a name, and nothing for one that isn't known. */
  findByType: (name?: string | null) => (name ? PIVOT_TYPES.get(name) : null),
};

/** Finds what is known of columns that have a currency of their own, by their pivot type. */
export const PivotTypeRegistry = { getInstance: () => registry };
