import { ByCurrencyPivotType, PivotType } from './PivotType';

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
