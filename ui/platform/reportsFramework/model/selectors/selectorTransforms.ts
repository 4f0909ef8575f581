/*
 * Holds the conversions for report selectors and the map that finds them by type. After loading,
 * `loadedSelector` fills gaps in the stored values from the service's options, the current day or
 * the page's address, and returns a new selector where it changes something. Before sending,
 * `toBeSentParameters` restores the service's form for the types whose client form differs. Stored
 * values generally win over defaults, except for a hidden parameter.
 */
import { Router } from '../../../core/router/Router';
import { keepWithin, resolveDefaultDate } from '../reportDates';
import { DateSelectorTransform } from './DateSelectorTransform';
import { DATE_SELECTOR, MONTH_SELECTOR, PAYROLL_DATE_SELECTOR } from './dateSelectorConstants';
import { addMonths, getMonthBoundary } from './monthRangeUtils';
import {
  GeographicalSelectorTransform,
  VerticalSubVerticalSelectorTransform,
} from './placeSelectorTransforms';
import {
  readOptions,
  type SelectorChoice,
  type SelectorTransform,
  withParameters,
} from './selectorTypes';

/**
 * The selection in use may hold more than this, but only these two values are sent.
 */
interface Selection {
  id?: unknown;
  display_name?: unknown;
}

const AccountListSelectorTransform: SelectorTransform = {
  loadedSelector(selector) {
    // The service keeps the id and name of an employee list as separate parameters. They are taken
    // out here and come back together as `selection`.
    const { accounts, EmployeeListId: id, display_name, ...others } = selector.parameters;
    const parameters = { ...others, accounts: typeof accounts === 'string' ? accounts : '' };
    // Compares with the empty values one by one, so that an id of 0 would still count as chosen.
    const isChosen = id !== undefined && id !== null && id !== '';
    return {
      ...selector,
      parameters: isChosen ? { ...parameters, selection: { id, display_name } } : parameters,
      options: { name: selector.name },
    };
  },
  toBeSentParameters(parameters) {
    const selection = parameters.selection as Selection | null | undefined;
    if (!selection) return parameters;
    // A chosen list replaces the other parameters, so `accounts` isn't sent along with it.
    return { EmployeeListId: selection.id, display_name: selection.display_name };
  },
};

const PayrollRegisterSelectorTransform: SelectorTransform = {
  loadedSelector: (selector) =>
    withParameters(selector, { GroupBy: selector.parameters.GroupBy || '0' }),
};

/** A report's hidden parameter has no field, and takes its value from the page's address. */
const HiddenSelectorTransform: SelectorTransform = {
  // The stored value is dropped, and a parameter missing from the address becomes empty text.
  loadedSelector: (selector) => ({
    ...selector,
    parameters: { value: Router.getParam(selector.name) ?? '' },
  }),
};

interface DayOptions {
  min_date: string;
  max_date: string;
}

const OneDaySelectorTransform: SelectorTransform = {
  loadedSelector(selector) {
    const options = readOptions<DayOptions & { default_date: string }>(selector);
    const date = resolveDefaultDate({
      date: selector.parameters.date as string | undefined,
      defaultDate: options.default_date,
      bounds: options,
    });
    // Without a date the selector stays as it is, so no undefined `date` is added.
    return date ? withParameters(selector, { date }) : selector;
  },
};

const MonthSelectorTransform: SelectorTransform = {
  loadedSelector(selector) {
    const options = readOptions<DayOptions & { displayLastDay: boolean }>(selector);
    // For a month, RangeType is an offset in months and not one of the RANGE_TYPE values: in March
    // 2026, "-1" gives February.
    const { Month, RangeType } = selector.parameters as Record<string, string | undefined>;
    // Only a computed day is kept within the allowed dates. A stored month stays even if it is
    // outside them.
    const day = Month || keepWithin(addMonths(RangeType), options);
    // Stored months are moved to a boundary as well: with `displayLastDay`, "2024-02-10" becomes
    // "2024-02-29".
    return withParameters(selector, { Month: getMonthBoundary(day, options.displayLastDay) });
  },
};

const ListSelectorTransform: SelectorTransform = {
  loadedSelector(selector) {
    const { listOptions } = readOptions<{ listOptions: SelectorChoice[] | null }>(selector);
    // Without a marked default the first option is used. A stored value wins even if the list no
    // longer offers it.
    const choice = listOptions?.find(({ isDefault }) => isDefault) ?? listOptions?.[0];
    return withParameters(selector, {
      selectedValue: selector.parameters.selectedValue || choice?.value,
    });
  },
};

/** By type: how a report's parameters are converted between the service's format and the client's. */
export const SELECTOR_TRANSFORMS = new Map<string, SelectorTransform>([
  ['AccountList', AccountListSelectorTransform],
  [DATE_SELECTOR, DateSelectorTransform],
  [PAYROLL_DATE_SELECTOR, DateSelectorTransform],
  ['PayrollRegister', PayrollRegisterSelectorTransform],
  ['Hidden', HiddenSelectorTransform],
  ['OneDay', OneDaySelectorTransform],
  [MONTH_SELECTOR, MonthSelectorTransform],
  ['List', ListSelectorTransform],
  ['ListVerticalSubVertical', VerticalSubVerticalSelectorTransform],
  ['Geographical', GeographicalSelectorTransform],
]);
