import type { CompanyCurrency } from '../../../services/reports/CompanyCurrencyService';
import type { CustomColumnEditorItem } from './customColumnsState';
import { isMoneyDataType } from './customColumnTypeUtils';

type Currencies = readonly CompanyCurrency[] | undefined;

export const getCustomColumnCurrencyOptions = (currencies: Currencies) =>
  currencies?.map(({ label, code }) => ({ label, value: code }));

/** The currency code, or `undefined` if the company doesn't have this currency. */
export const findKnownCurrencyCode = (currencies: Currencies, code?: string) =>
  currencies?.find((currency) => currency.code === code)?.code;

/** Removes currencies that the company no longer has from the columns. */
export const normalizeCurrencyCodes = (
  items: readonly CustomColumnEditorItem[],
  currencies: Currencies,
  isMultiCurrencyEnabled: boolean,
) =>
  isMultiCurrencyEnabled
    ? items.map((item) => {
        const { data_type, currency_code } = item.attributes;
        const known = findKnownCurrencyCode(currencies, currency_code);
        if (!isMoneyDataType(data_type) || known === currency_code) return item;
        return { ...item, attributes: { ...item.attributes, currency_code: known } };
      })
    : items;
