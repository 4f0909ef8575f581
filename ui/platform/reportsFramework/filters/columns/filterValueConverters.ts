import { localize } from '@tovu/i18n';
import type { ReportColumnDataType } from '../../../services/reports/reportTypes';
import { type FilterOperatorKind, getFilterOperatorKind } from './filterOperatorKinds';
import {
  type FilterEditValue,
  type FilteredData,
  type FilterValue,
  getFilterValueError,
  getFilterValueSeparator,
  hasDecimalComma,
  isFilterValueFilled,
  isValidFilterValue,
  RANGE_SEPARATORS,
  toFilterServerValue,
  toFilterServerValues,
  toFilterUiValue,
  toFilterUiValues,
} from './filterValueTypes';
import '../texts';

interface StoredValue extends FilteredData {
  filterValue: FilterEditValue;
}

interface TypedValue extends FilteredData {
  valueObtainedFromUiControl?: FilterValue | null;
  allowEmpty?: boolean;
}

interface FilterValueConverter {
  /** The initial text in the filter's editor. */
  getUiValue: () => string | undefined;
}

interface FilterInputConverter {
  /** The errors of the typed text, or `undefined` if the text is valid. */
  validate: () => string[] | undefined;
  isValid: () => boolean;
  getValueConvertedToServerFormat: () => FilterValue[] | undefined;
}

type Type = ReportColumnDataType;
/** For a single value of these types, the filter's editor shows the text in the user's format. */
const WRITTEN_ALONE = new Set<Type>(['NUMERIC', 'TIME_AMOUNT']);
const WRITTEN_AMONG_OTHERS = new Set<Type>(['DATE', 'NUMERIC', 'TIME', 'MONEY', 'INT']);
/** For a single value of these types, the filter's editor accepts no invalid text. */
const NEVER_WRONG_ALONE = new Set<Type>(['STRING', 'DATE', 'BOOLEAN', 'TIME']);

/** Converts a filter's value to the text in its editor. */
export const FilterValueConverterFactory = {
  getFormatter(operator: string | undefined, stored: StoredValue): FilterValueConverter {
    const kind = getFilterOperatorKind(operator);
    return { getUiValue: () => showValue(kind, operator, stored) };
  },
};

function showValue(kind: FilterOperatorKind, operator: string | undefined, stored: StoredValue) {
  if (kind === 'NO_VALUE') return undefined;
  const { filterValue, dataType } = stored;
  const { values, rawValues } = filterValue;
  if (rawValues.length > 0) return rawValues[0];
  if (kind === 'SINGLE_VALUE') {
    const [value] = values;
    if (WRITTEN_ALONE.has(dataType)) return toFilterUiValue(value, dataType);
    return value === undefined || value === null ? undefined : String(value);
  }
  if (values.length === 0) return kind === 'LIST_VALUE' ? '' : undefined;
  const texts = WRITTEN_AMONG_OTHERS.has(dataType) ? toFilterUiValues(values, dataType) : values;
  return texts.join(getFilterValueSeparator(operator, stored));
}

/** For a single value of these types, the filter's editor takes and reports the service's format. */
const HAS_OWN_EDITOR = new Set<Type>(['DATE', 'TIME', 'INT', 'MONEY']);

interface ChangedOperator extends StoredValue {
  before?: string;
  chosen: string;
}

/** A filter's text after a change of its operator: the typed text, or else the stored values. */
export function carryFilterText({ before, chosen, ...stored }: ChangedOperator) {
  const { filterValue, dataType } = stored;
  const { values, rawValues } = filterValue;
  const kinds = [before, chosen].map((operator) => getFilterOperatorKind(operator));
  const isOtherNotation = HAS_OWN_EDITOR.has(dataType) && kinds[0] !== kinds[1];
  if (rawValues[0] && !isOtherNotation) return rawValues[0];
  if (dataType === 'STRING') return values.join(getFilterValueSeparator(chosen, stored));
  const written = { ...stored, filterValue: { values, rawValues: [] } };
  // With an operator that takes no value, the text is preserved for the next operator.
  const writer = kinds[1] === 'NO_VALUE' ? before : chosen;
  return FilterValueConverterFactory.getFormatter(writer, written).getUiValue() ?? '';
}

/** Validates and converts what the user has typed for an operator. */
export const FilterInputConverterFactory = {
  getFormatter(operator: string | undefined, typed: TypedValue): FilterInputConverter {
    const { valueObtainedFromUiControl: value, allowEmpty = true } = typed;
    const kind = getFilterOperatorKind(operator);
    const { check, read } = READERS[kind];
    const text = String(value ?? '');
    const validate = () => {
      const errors = check(text, typed);
      const isRequired = !allowEmpty && kind !== 'NO_VALUE';
      if (isRequired && !isFilterValueFilled(text)) errors.push(localize('core.noEmptyFields'));
      return errors.length ? errors : undefined;
    };
    return {
      validate,
      isValid: () => !validate(),
      getValueConvertedToServerFormat: () => read(text, typed),
    };
  },
};

interface Reader {
  check: (text: string, data: FilteredData) => string[];
  read: (text: string, typed: TypedValue) => FilterValue[] | undefined;
}

const checkType = (texts: readonly string[], { dataType }: FilteredData) =>
  texts.every((text) => isValidFilterValue(text, dataType)) ? [] : [getFilterValueError(dataType)];

const splitList = (text: string, data: FilteredData) =>
  text.split(getFilterValueSeparator('in', data));

/** The two limits of a range, if exactly one separator stands between them. */
function splitRange(text: string, data: FilteredData) {
  const separators = RANGE_SEPARATORS.filter(
    (separator) => separator !== ',' || !hasDecimalComma(data),
  );
  const found = separators
    .map((separator) => text.split(new RegExp(separator, 'i')))
    .filter((parts) => parts.length > 1);
  const [parts, ...others] = found;
  const isRange = parts?.length === 2 && others.length === 0 && parts.every((part) => part.trim());
  return isRange ? parts : undefined;
}

const READERS: Record<FilterOperatorKind, Reader> = {
  NO_VALUE: { check: () => [], read: () => undefined },
  SINGLE_VALUE: {
    check: (text, data) => (NEVER_WRONG_ALONE.has(data.dataType) ? [] : checkType([text], data)),
    read: (text, { dataType, valueObtainedFromUiControl }) => [
      WRITTEN_ALONE.has(dataType)
        ? (toFilterServerValue(text, dataType) ?? '')
        : (valueObtainedFromUiControl ?? ''),
    ],
  },
  LIST_VALUE: {
    check: (text, data) => checkType(splitList(text, data), data),
    read: (text, data) => {
      if (!text || READERS.LIST_VALUE.check(text, data).length) return undefined;
      return toFilterServerValues(splitList(text, data), data.dataType);
    },
  },
  RANGE_VALUE: {
    check: (text, data) => {
      if (!text) return [];
      const parts = splitRange(text, data);
      return parts ? checkType(parts, data) : [localize('reports.filterRangeWrongFormat')];
    },
    read: (text, data) => {
      const parts = splitRange(text, data);
      if (!parts || checkType(parts, data).length) return undefined;
      return toFilterServerValues(parts, data.dataType);
    },
  },
};
