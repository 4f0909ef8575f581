import { localize } from '@tovu/i18n';
import { Config, User } from '@tovu/runtime';
import { getDateHint } from '../../../core/dates/dateHint';
import { applyDecSep, pnum } from '../../../core/numbers/userNumbers';
import { BaseTransformer } from '../../../core/transformers/BaseTransformer';
import { type ReportColumnDataType, ServerDataType } from '../../../services/reports/reportTypes';
import { getFilterOperatorKind } from './filterOperatorKinds';
import '../texts';

/** A value of a column's filter, in the service's format. */
export type FilterValue = string | number;

/** The value of a column's filter while the user edits it. */
export interface FilterEditValue {
  values: FilterValue[];
  /** The typed text, as the only item. Empty for a filter that comes from the service. */
  rawValues: string[];
  rawValuesErrors?: string[];
}

/** The data type of a column for the client, where most columns are text, and the service's exact type. */
export interface FilteredData {
  dataType: ReportColumnDataType;
  serverDataType?: ServerDataType;
}

export const LIST_SEPARATOR = ',';
export const RANGE_SEPARATORS = [',', ';', ' and '] as const;
export const RANGE_DISPLAY_SEPARATOR = ';';
const DECIMAL_POINT = '.';

const T = ServerDataType;
const NUMBERS = new Set<string>([
  T.int,
  T.long,
  T.double,
  T.float,
  T.zmoney,
  T.time_ms,
  T.time,
  ...(['NUMERIC', 'MONEY', 'INT', 'TIME_AMOUNT'] satisfies ReportColumnDataType[]),
]);

/** Whether numbers have a decimal comma, as in "1,5". A comma then can't separate several values. */
export const hasDecimalComma = ({ dataType, serverDataType = T.string }: FilteredData) =>
  User.locale?.decimal_separator === ',' && (NUMBERS.has(dataType) || NUMBERS.has(serverDataType));

export function getFilterValueSeparator(operator?: string, data?: FilteredData) {
  const isRange = getFilterOperatorKind(operator) === 'RANGE_VALUE';
  return isRange || (data && hasDecimalComma(data)) ? RANGE_DISPLAY_SEPARATOR : LIST_SEPARATOR;
}

interface ValueType {
  isValid: (text: string) => boolean;
  /** Converts a value of the service to the user's format. */
  show: (text: string) => string | undefined;
  /** Converts a typed text to the service's format. */
  read: (text: string) => FilterValue | undefined;
  error?: () => string;
}

const transformer = new BaseTransformer();
const same = (text: string) => text;
const isNumber = (text: string) => !Number.isNaN(pnum(text));

const TEXT: ValueType = { isValid: () => true, show: same, read: same };
const NUMBER: ValueType = {
  isValid: isNumber,
  show: applyDecSep,
  read: pnum,
  error: () => localize('reports.filterNumberWrongFormat'),
};
const TIME_ERROR = () => localize('reports.filterTimeWrongFormat');
const getTimeSeparator = () => Config.timeSep || ':';

const VALUE_TYPES: Partial<Record<ReportColumnDataType, ValueType>> = {
  STRING: TEXT,
  BOOLEAN: TEXT,
  NUMERIC: NUMBER,
  MONEY: { ...NUMBER, error: () => localize('reports.filterMoneyWrongFormat') },
  INT: {
    ...TEXT,
    isValid: (text) => isNumber(text) && !String(pnum(text)).includes(DECIMAL_POINT),
    // Removes thousands separators, which the service would take for decimal points.
    read: (text) => String(pnum(text)),
    error: () => localize('reports.filterIntegerWrongFormat'),
  },
  SSN: {
    ...TEXT,
    isValid: (text) => transformer.isValidSSN(text),
    error: () => localize('reports.filterSsnWrongFormat'),
  },
  DATE: {
    isValid: (text) => transformer.isValidClientDate(text),
    show: (text) => transformer.date2Custom(text),
    read: (text) => transformer.custom2Date(text),
    error: () => localize('reports.filterDateWrongFormat', [getDateHint().toUpperCase()]),
  },
  TIME: {
    isValid: (text) => transformer.isValidClientTime(text),
    show: (text) => transformer.isoTimeToClient(text),
    read: (text) => transformer.clientToIsoTime(text),
    error: TIME_ERROR,
  },
  TIME_AMOUNT: {
    isValid: isTimeAmount,
    show: (text) => text.replaceAll(':', getTimeSeparator()),
    read: (text) => text.replace(getTimeSeparator(), ':'),
    error: TIME_ERROR,
  },
};

/** Whether the text has whole hours and, after a separator, up to 60 minutes. */
function isTimeAmount(text: string) {
  const [hours = '', minutes = '', ...others] = text.split(getTimeSeparator());
  const isWhole = (part: string) => /^\s*[+-]?\d+\s*$/.test(part);
  const hasMinutes = minutes === '' || (isWhole(minutes) && Number(minutes) <= 60);
  return others.length === 0 && isWhole(hours) && hasMinutes;
}

function getValueType(dataType: ReportColumnDataType) {
  const type = VALUE_TYPES[dataType];
  if (!type) console.error('Unsupported data type', dataType);
  return type;
}

type MaybeValue = FilterValue | null | undefined;
const trim = (value: MaybeValue) => String(value ?? '').trim();

/** Spaces count as a value, since the user may search for them. */
export const isFilterValueFilled = (text: MaybeValue) => String(text ?? '') !== '';

export function isValidFilterValue(text: MaybeValue, dataType: ReportColumnDataType) {
  const type = getValueType(dataType);
  const typed = trim(text);
  return Boolean(type) && (!typed || Boolean(type?.isValid(typed)));
}

export const getFilterValueError = (dataType: ReportColumnDataType) =>
  getValueType(dataType)?.error?.() ?? '';

/** Converts a value of the service to the user's format. `undefined` for an empty value. */
export function toFilterUiValue(value: MaybeValue, dataType: ReportColumnDataType) {
  const text = trim(value);
  return text ? getValueType(dataType)?.show(text) : undefined;
}

export const toFilterUiValues = (values: readonly MaybeValue[], dataType: ReportColumnDataType) =>
  values.map((value) => toFilterUiValue(value, dataType));

/** Converts a typed text to the service's format. `undefined` for an empty text. */
export function toFilterServerValue(value: MaybeValue, dataType: ReportColumnDataType) {
  const text = trim(value);
  return text ? getValueType(dataType)?.read(text) : undefined;
}

/** Converts typed texts to the service's format. Empty texts stay, so that positions don't change. */
export const toFilterServerValues = (
  values: readonly MaybeValue[],
  dataType: ReportColumnDataType,
): FilterValue[] => values.map((value) => toFilterServerValue(value, dataType) ?? '');
