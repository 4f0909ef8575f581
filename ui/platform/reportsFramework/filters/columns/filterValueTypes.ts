import { localize } from '@tovu/i18n';
import { Config, User } from '@tovu/runtime';
import { getDateHint } from '../../../core/dates/dateHint';
import { applyDecSep, pnum } from '../../../core/numbers/userNumbers';
import { BaseTransformer } from '../../../core/transformers/BaseTransformer';
import { type ReportColumnDataType, ServerDataType } from '../../../services/reports/reportTypes';
import { getFilterOperatorKind } from './filterOperatorKinds';
import '../texts';

/** As the service takes it. */
export type FilterValue = string | number;

/** What a column's filter holds, on its way between an editor and its owner. */
export interface FilterEditValue {
  values: FilterValue[];
  /** The one text that was typed; empty for a filter that came from the service. */
  rawValues: string[];
  /** Why the text can't be read. */
  rawValuesErrors?: string[];
}

/** What a column holds. Most are read as text here, and by their own type in the service. */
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

/** For people who write "1,5", a comma stands in numbers, not between them. */
export const hasDecimalComma = ({ dataType, serverDataType = T.string }: FilteredData) =>
  User.locale?.decimal_separator === ',' && (NUMBERS.has(dataType) || NUMBERS.has(serverDataType));

/** What stands between several values. */
export function getFilterValueSeparator(operator?: string, data?: FilteredData) {
  const isRange = getFilterOperatorKind(operator) === 'RANGE_VALUE';
  return isRange || (data && hasDecimalComma(data)) ? RANGE_DISPLAY_SEPARATOR : LIST_SEPARATOR;
}

interface ValueType {
  isValid: (text: string) => boolean;
  /** The service's value as people read it. */
  show: (text: string) => string | undefined;
  /** What was typed, for the service. */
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
    // The service would take the separator of thousands for a decimal point.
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

/** Hours, and up to 60 minutes behind them. */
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

/** Blanks can be looked for, too. */
export const isFilterValueFilled = (text: MaybeValue) => String(text ?? '') !== '';

export function isValidFilterValue(text: MaybeValue, dataType: ReportColumnDataType) {
  const type = getValueType(dataType);
  const typed = trim(text);
  return Boolean(type) && (!typed || Boolean(type?.isValid(typed)));
}

export const getFilterValueError = (dataType: ReportColumnDataType) =>
  getValueType(dataType)?.error?.() ?? '';

/** The service's value as people read it; nothing for a blank one. */
export function toFilterUiValue(value: MaybeValue, dataType: ReportColumnDataType) {
  const text = trim(value);
  return text ? getValueType(dataType)?.show(text) : undefined;
}

export const toFilterUiValues = (values: readonly MaybeValue[], dataType: ReportColumnDataType) =>
  values.map((value) => toFilterUiValue(value, dataType));

/** What was typed, for the service; nothing for a blank. */
export function toFilterServerValue(value: MaybeValue, dataType: ReportColumnDataType) {
  const text = trim(value);
  return text ? getValueType(dataType)?.read(text) : undefined;
}

/** Each keeps its place. */
export const toFilterServerValues = (
  values: readonly MaybeValue[],
  dataType: ReportColumnDataType,
): FilterValue[] => values.map((value) => toFilterServerValue(value, dataType) ?? '');
