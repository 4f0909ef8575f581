import { localize } from '@tovu/i18n';
import {
  CUSTOM_COLUMN_DATA_TYPES,
  customColumnTypeToFormatTypes,
  type FormatsMap,
  groupFormatsByType,
} from '../../model/formatTypeUtils';
import './texts';

const { CHAR, DOUBLE, ZMONEY, DATE, TIME_MS } = CUSTOM_COLUMN_DATA_TYPES;

export const getCustomColumnTypeOptions = () => [
  { label: localize('reports.customColumnTypeText'), value: CHAR },
  { label: localize('reports.customColumnTypeNumeric'), value: DOUBLE },
  { label: localize('reports.customColumnTypeMoney'), value: ZMONEY },
  { label: localize('reports.customColumnTypeDate'), value: DATE },
  { label: localize('reports.customColumnTypeTime'), value: TIME_MS },
];

/** The types whose formats are loaded first. With several currencies, formats of amounts load later. */
export const getFormatTypesToLoad = (isMultiCurrencyEnabled: boolean) => [
  'NUMERIC',
  'DATE',
  'DATE_TIME',
  'ELAPSED_TIME',
  ...(isMultiCurrencyEnabled ? [] : ['MONEY']),
];

export const hasFormatTypes = (dataType?: string) =>
  customColumnTypeToFormatTypes(dataType).length > 0;

export const isSumAllowed = (dataType?: string) =>
  [DOUBLE, ZMONEY, TIME_MS].some((type) => type === dataType);

export const isMoneyDataType = (dataType?: string) => dataType === ZMONEY;

/** The key of a currency's formats in the map of formats. */
const getMoneyListName = (currencyCode = '') => `MONEY ${currencyCode}`;

/** The keys of the lists of formats from which a custom column's format can be chosen. */
export const getFormatListNames = (
  { data_type, currency_code }: { data_type?: string; currency_code?: string },
  isMultiCurrencyEnabled: boolean,
) =>
  isMultiCurrencyEnabled && isMoneyDataType(data_type)
    ? [getMoneyListName(currency_code)]
    : customColumnTypeToFormatTypes(data_type);

type FormatsReply = Parameters<typeof groupFormatsByType>[0];

/** Adds loaded lists of formats to the map of all formats. A type without formats gets an empty list. */
export const addFormatLists = (
  formatsMap: FormatsMap | undefined,
  types: readonly string[],
  reply: FormatsReply,
): FormatsMap => ({
  ...formatsMap,
  ...Object.fromEntries(types.map((type) => [type, {}])),
  ...groupFormatsByType(reply),
});

export const addMoneyFormats = (
  formatsMap: FormatsMap | undefined,
  currencyCode: string,
  reply: FormatsReply,
): FormatsMap => ({
  ...formatsMap,
  [getMoneyListName(currencyCode)]: groupFormatsByType(reply).MONEY ?? {},
});
