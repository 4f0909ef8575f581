/*
 * Works out the selected quarter and the years on offer, both relative to the company's current
 * day.
 */
import { companyToday } from '../../../model/companyClock';
import { readNumber } from '../../parameterValues';
import type { PillSource } from '../../SelectorRow';

export const QUARTER_SELECTOR_CONSTANTS = { YEAR: 'Year', QUARTER: 'Quarter' } as const;

/** The selected quarter. A missing year or quarter is taken from the latest quarter that is over. */
export function resolveQuarterValues({ parameters }: Pick<PillSource, 'parameters'>) {
  // Three months back is always in the previous quarter: February 2025 becomes November 2024, and
  // 11 / 3 rounds up to 4.
  const { year, month } = companyToday().subtract({ months: 3 });
  return {
    yearValue: String(readNumber(parameters.Year) ?? year),
    quarterValue: String(readNumber(parameters.Quarter) ?? Math.ceil(month / 3)),
  };
}

const YEARS_AROUND = 15;

/**
 * Lists 31 years with the current one in the middle, so 2025 gives 2010 to 2040.
 */
export function buildQuarterYearOptions() {
  const { year } = companyToday();
  return Array.from({ length: 2 * YEARS_AROUND + 1 }, (_, index) =>
    toNumberOption(year - YEARS_AROUND + index),
  );
}

export const toNumberOption = (number: number) => ({ id: String(number), display_name: number });
