import { User } from '@tovu/runtime';
import { getCurrencyByCode } from '../../../core/numbers/currencyUtils';
import { TypeFormatsService } from '../TypeFormatsService';

/**
 * Formats for the columns that a report has once for each currency ("pivot columns"), such as "Pay (EUR)".
 * Prefixes are null if the currency is unknown.
 */
class PivotType {
  constructor(
    private readonly readCurrencyCode = (objectId: string) => objectId,
    /** Separates the currency's code from an amount in a chart. */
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

/** For columns whose object id ends with the currency's code, as in "12_EUR". */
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
  /** Finds the currency formats for a column's `pivot_type`. Null without one, `undefined` if unknown. */
  findByType: (name?: string | null) => (name ? PIVOT_TYPES.get(name) : null),
};

/** Finds the formats of the columns that a report has once for each currency, such as "Pay (EUR)". */
export const PivotTypeRegistry = { getInstance: () => registry };
