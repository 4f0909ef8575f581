import type { CompanyCurrency } from '../../../services/reports/CompanyCurrencyService';
import type { CustomColumnEditorItem } from './customColumnsState';
import { isMoneyDataType } from './customColumnTypeUtils';

type Currencies = readonly CompanyCurrency[] | undefined;

export const getCustomColumnCurrencyOptions = (currencies: Currencies) =>
  currencies?.map(({ label, code }) => ({ label, value: code }));

/** The code, if the company has such a currency. */
export const findKnownCurrencyCode = (currencies: Currencies, code?: string) =>
  currencies?.find((currency) => currency.code === code)?.code;

/** Takes away the currencies that the company no longer has. */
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
