/*
 * Builds a table of filter operators by data type from small groups of related operators. The
 * groups are spread in a fixed order, so the order within a type's list follows from the order of
 * the groups. The table is partial: a data type without an entry gives `undefined`, which callers
 * have to handle.
 */
import { FILTER_OPERATORS } from '../../../core/filters/filterOperators';
import type { ReportColumnDataType } from '../../../services/reports/reportTypes';

const O = FILTER_OPERATORS;

const EQUALITY = [O.EQUALS, O.NOT_EQUALS];
const TEXTS = [O.STARTS_WITH, O.NOT_STARTS_WITH, O.CONTAINS, O.NOT_CONTAINS];
const LISTS = [O.IN, O.NOT_IN];
const NULLS = [O.IS_NULL, O.IS_NOT_NULL];
const RANGES = [O.RANGE, O.NOT_RANGE];
const COMPARISONS = [
  O.LESS_THAN,
  O.GREATER_THAN,
  O.GREATER_THAN_OR_EQUAL_TO,
  O.LESS_THAN_OR_EQUAL_TO,
];

/**
 * `DATE` and `NUMERIC` share this list, so a change here affects both.
 */
const DAYS = [...EQUALITY, ...LISTS, ...NULLS, ...RANGES, ...COMPARISONS];
/**
 * Has no list or null operators. `AMOUNTS` builds on it and adds only the list operators, so an
 * operator added here also reaches `INT` and `MONEY`.
 */
const TIMES = [...EQUALITY, ...COMPARISONS, ...RANGES];
const AMOUNTS = [...TIMES, ...LISTS];

/** Filter operators by data type. The service says for each column which of them are offered. */
export const OPERATORS_BY_DATA_TYPE: Partial<Record<ReportColumnDataType, readonly string[]>> = {
  SSN: [...EQUALITY, ...TEXTS, ...LISTS, ...NULLS, ...RANGES],
  STRING: [
    ...EQUALITY,
    ...TEXTS,
    ...LISTS,
    ...NULLS,
    O.CENSUS_NOT_NULL,
    ...RANGES,
    ...COMPARISONS,
    O.ALL,
    O.YES,
    O.NO,
    O.ATTENDANCE_STATUS_IN,
    O.ATTENDANCE_STATUS_OPEN_ABSENCE,
    O.ATTENDANCE_STATUS_OUT,
    O.OPEN,
    O.REJECTED,
    O.APPROVED,
    O.PROCESSED,
    O.CANCELLED,
    O.EMPLOYEE,
    O.VISITOR,
  ],
  DATE: DAYS,
  NUMERIC: DAYS,
  BOOLEAN: [O.ALL, O.YES, O.NO],
  TIME: TIMES,
  TIME_AMOUNT: TIMES,
  INT: AMOUNTS,
  MONEY: AMOUNTS,
};
