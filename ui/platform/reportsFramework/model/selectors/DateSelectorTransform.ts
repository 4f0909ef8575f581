import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { companyToday } from '../companyClock';
import { keepWithin } from '../reportDates';
import { PAY_PERIOD_TYPE, RANGE_TYPE } from './dateSelectorConstants';
import { readOptions, type SelectorParameters, type SelectorTransform } from './selectorTypes';

const DATE_SELECTOR_DEFAULTS = {
  RangeType: RANGE_TYPE.CALENDAR_RANGE,
  CalendarNDays: '1',
  CalendarNWeeks: '1',
  CalendarNMonths: '1',
  CalendarType: '1',
  PayPeriodType: PAY_PERIOD_TYPE.CURRENT,
  hasErrors: false,
  ExpFrom: '',
  ExpTo: '',
  FromDate: '',
  ToDate: '',
};

/** The fields of a date parameter for which the service may send default values. */
const DEFAULTS_IN_OPTIONS = [
  'RangeType',
  'CalendarNDays',
  'CalendarNDaysIncludeToday',
  'CalendarNWeeks',
  'CalendarNWeeksIncludeCurrent',
  'CalendarNMonths',
  'CalendarType',
  'PayPeriodType',
  'show_pay_period_people_cb',
  'FromDate',
  'ToDate',
] as const;

const RANGE_TYPES = new Set<unknown>(Object.values(RANGE_TYPE));
/** Range types with fixed dates, which are stored. The dates of other types depend on the current day. */
const TYPES_WITH_DAYS = new Set<unknown>([
  RANGE_TYPE.DATE_RANGE,
  RANGE_TYPE.PAY_EXPRESSION,
  RANGE_TYPE.DATE,
]);

interface DateRangeTypeOption {
  id: string;
  label?: string;
  ranges?: { CalendarType: string; label: string; group?: string }[];
  payrolls?: { PayrollId: string; label: string; group?: string }[];
}

type DateSelectorOptions = Record<(typeof DEFAULTS_IN_OPTIONS)[number], unknown> & {
  types: DateRangeTypeOption[];
  min_date: string;
  max_date: string;
};

export const DateSelectorTransform = {
  loadedSelector(selector: ReportSelector): ReportSelector {
    const options = readOptions<DateSelectorOptions>(selector);
    const types = options.types?.filter(isKnownType);
    const completed = { ...getDefaults(options), ...dropPassingDays(selector.parameters) };
    // A stored range type stays even if it is no longer offered: another type would change the rows.
    const isStored = RANGE_TYPES.has(selector.parameters.RangeType);
    return {
      ...selector,
      parameters: {
        ...completed,
        ...(!isStored && chooseOfferedType(completed.RangeType, types)),
      },
      options: { ...selector.options, ...(types && { types: types.map(groupChoices) }) },
    };
  },
} satisfies SelectorTransform;

function getDefaults(options: Partial<DateSelectorOptions>): SelectorParameters {
  const chosen = DEFAULTS_IN_OPTIONS.filter((name) => options[name] !== undefined);
  return {
    ...DATE_SELECTOR_DEFAULTS,
    ...Object.fromEntries(chosen.map((name) => [name, options[name]])),
    ...getDefaultDays(options),
  };
}

/** The last 30 days, within the allowed dates. A side of the range without a bound isn't set. */
function getDefaultDays(bounds: Partial<DateSelectorOptions>) {
  const end = keepWithin(companyToday(), bounds);
  const start = keepWithin(end.subtract({ days: 30 }), bounds);
  return {
    ...(bounds.min_date && { FromDate: start.toString() }),
    ...(bounds.max_date && { ToDate: end.toString() }),
  };
}

function dropPassingDays(parameters: SelectorParameters): SelectorParameters {
  if (TYPES_WITH_DAYS.has(parameters.RangeType)) return parameters;
  const { FromDate, ToDate, ...rest } = parameters;
  return rest;
}

/** Replaces a range type that isn't offered by the first type that is. */
function chooseOfferedType(type: unknown, types: readonly DateRangeTypeOption[] = []) {
  if (types.some(({ id }) => id === type)) return undefined;
  const [first] = types;
  if (!first) {
    if (!RANGE_TYPES.has(type)) {
      console.warn("[DateSelectorTransform] Selector doesn't support any types");
    }
    return undefined;
  }
  if (!RANGE_TYPES.has(type)) {
    console.warn(
      `[DateSelectorTransform] Selector's RangeType is set to first supported type "${first.id}"`,
    );
  }
  const range = first.id === RANGE_TYPE.CALENDAR_RANGE ? first.ranges?.[0] : undefined;
  return { RangeType: first.id, ...(range && { CalendarType: range.CalendarType }) };
}

function isKnownType(type: DateRangeTypeOption) {
  const isKnown = RANGE_TYPES.has(type.id);
  if (!isKnown) console.warn(`Unknown date selector type: ${JSON.stringify(type)}`);
  return isKnown;
}

function groupChoices(type: DateRangeTypeOption) {
  const { id, ranges, payrolls } = type;
  if (id === RANGE_TYPE.CALENDAR_RANGE) {
    return { ...type, groupedRanges: groupOptions(ranges, ({ CalendarType }) => CalendarType) };
  }
  if (id === RANGE_TYPE.SPECIFIC_PAYROLL) {
    return { ...type, groupedPayrolls: groupOptions(payrolls, ({ PayrollId }) => PayrollId) };
  }
  return type;
}

interface OptionSource {
  group?: string;
  label: string;
}

/** The entries of a select: those without a group, then each group in the order of its first entry. */
function groupOptions<Source extends OptionSource>(
  sources: readonly Source[] | undefined,
  getValue: (source: Source) => unknown,
) {
  const options = (sources ?? []).map((source) => ({
    group: source.group,
    label: source.label,
    value: getValue(source),
  }));
  const groups = Map.groupBy(options, ({ group }) => group || '');
  const single = groups.get('') ?? [];
  groups.delete('');
  const grouped = [...groups].map(([groupLabel, members]) => ({ groupLabel, options: members }));
  return [...single, ...grouped];
}
