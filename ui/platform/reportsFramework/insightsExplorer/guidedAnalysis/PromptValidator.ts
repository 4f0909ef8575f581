/*
 * Checks the input of one field against its rules and turns each violation into a labelled
 * message. `validate` looks up every rule name in `RULES`, which pairs an error type with a check
 * that returns no, one or several messages. Some checks treat the value as plain text, while
 * others parse it as a JSON object through `readRecord`. A check that throws is reported to
 * `onError` and adds no message.
 */
import { localize } from '@tovu/i18n';
import { formatNumber } from '../../../core/numbers/numberFormatUtils';
import { joinLabel } from '../../../core/text/punctuation';
import {
  COST_CENTER_SELECTOR_KINDS,
  type PromptRules,
} from '../../../orvantis/contract/promptRecords';
import { fixToMaxDecimals } from '../../../orvantis/formats/formatNumbers';
import { isObject } from '../../../runtime/objects/objectUtils';
import { RANGE_TYPE } from '../../model/selectors/dateSelectorConstants';
import { computeCalendarRange, readCounted } from '../../selectors/kinds/dates/calendarRanges';
import { calendarTypeKind } from '../../selectors/kinds/dates/calendarRangeUtils';
import { readNumber, readText } from '../../selectors/parameterValues';
import './texts';

export const VALIDATION_ERROR_TYPES = {
  MIN_MAX: 'min_max',
  REQUIRED: 'required',
  MAX_ITEMS_COUNT: 'max_items_count',
  ERRORS: 'errors',
  MAX_DAYS: 'maxDays',
} as const;

export interface PromptError {
  type: (typeof VALIDATION_ERROR_TYPES)[keyof typeof VALIDATION_ERROR_TYPES];
  /** The error message, which begins with the label of the input field. */
  text: string;
  /**
   * `validate` leaves this unset. Where it is present, it is matched against the path key of a
   * `PromptComponent` to mark that field.
   */
  key?: string;
}

interface Validated {
  rules: PromptRules;
  settings?: unknown;
  /** The user's input in a field of guided analysis, as the service gets it: a text, or JSON. */
  value: string | null | undefined;
  promptLabel?: string;
}

/** Checks the user's input in a field, and returns the messages of its errors. */
type Rule = (asked: Validated) => readonly string[];

const { MIN_MAX, REQUIRED, MAX_ITEMS_COUNT, ERRORS, MAX_DAYS } = VALIDATION_ERROR_TYPES;
const FINE: readonly string[] = [];

/**
 * The keys must cover every name in `PromptRules`, so adding a rule there without a check here
 * fails to compile.
 */
const RULES: Record<keyof PromptRules, { type: PromptError['type']; check: Rule }> = {
  min: {
    type: MIN_MAX,
    check: (asked) => (isBeyond(asked, 'min') ? [describeBounds(asked)] : FINE),
  },
  max: {
    type: MIN_MAX,
    check: (asked) => (isBeyond(asked, 'max') ? [describeBounds(asked)] : FINE),
  },
  required: {
    type: REQUIRED,
    // Only a missing or empty text counts as unanswered; '0' is a non-empty string and passes.
    check: ({ rules, value }) => (rules.required && !value ? [getRequiredText()] : FINE),
  },
  maxItemsCount: {
    type: MAX_ITEMS_COUNT,
    check({ rules: { maxItemsCount }, value }) {
      // Without the rule this is NaN, which fails `most > 0` and so switches the check off. With a
      // limit of 2, '4,7,9' splits into three items and is too long.
      const most = Number(maxItemsCount?.value);
      const isTooLong = most > 0 && Boolean(value) && (value ?? '').split(',').length > most;
      return isTooLong ? [maxItemsCount?.errorLabel ?? ''] : FINE;
    },
  },
  errors: {
    type: ERRORS,
    // Doesn't look at the rule's own value: having the key among the rules is enough. The input
    // carries its own verdict, and its messages are used if there are any.
    check({ value }) {
      const { hasErrors, errors } = readRecord(value);
      if (hasErrors !== true) return FINE;
      return Array.isArray(errors) && errors.length ? errors.map(String) : [getRequiredText()];
    },
  },
  maxDays: {
    type: MAX_DAYS,
    check({ rules: { maxDays = 0 }, value }) {
      // The difference leaves out one end of the period, hence `>=`. From 1 to 31 January is 30,
      // which passes a limit of 31; up to 1 February is 31, which fails.
      const isTooLong = maxDays > 0 && countDays(readRecord(value)) >= maxDays;
      return isTooLong ? [localize('reports.guidedAnalysis.maxDaysError', { maxDays })] : FINE;
    },
  },
  requiredCostCenter: {
    type: REQUIRED,
    check({ rules, value }) {
      const isIncomplete = rules.requiredCostCenter && !hasCostCenters(readRecord(value));
      return isIncomplete ? [getRequiredText()] : FINE;
    },
  },
};

/** Validates the user's input in one field of a guided analysis question. */
export const PromptValidator = {
  validate(asked: Validated): PromptError[] {
    // Runs for every key that is present, even with the value false, so checks such as `required`
    // have to test the value themselves.
    return Object.keys(asked.rules).flatMap((name) => {
      try {
        // For an unknown name this destructures undefined and throws, so it must stay inside the
        // `try`.
        const { type, check } = RULES[name as keyof PromptRules];
        return check(asked).map((message) => ({
          type,
          text: joinLabel(asked.promptLabel, message),
        }));
      } catch (error) {
        PromptValidator.onError(name, asked, error);
        return [];
      }
    });
  },
  /** Called if a rule is unknown or can't read the user's input. The other rules are still checked. */
  onError(rule: string, { value, promptLabel }: Validated, error: unknown) {
    console.error(
      'Validation rule is not defined.',
      '\nRule:',
      rule,
      '\nValue:',
      value,
      '\nPromptLabel:',
      promptLabel,
      '\nError:',
      error,
    );
  },
};

const getRequiredText = () => localize('reports.guidedAnalysis.requiredFieldError');

function isBeyond({ rules, value }: Validated, bound: 'min' | 'max') {
  const limit = readNumber(rules[bound]);
  // Empty input is never out of bounds; reporting it is left to `required`. Text that isn't a
  // number becomes NaN, for which both comparisons are false.
  if (!value || limit === undefined) return false;
  return bound === 'min' ? Number(value) < limit : Number(value) > limit;
}

/**
 * Names every bound that exists, whichever was crossed. With a minimum of 1 and no maximum, the
 * text is `minNumberInputError`; with both, it is `numberInputError`.
 */
function describeBounds({ rules, settings }: Validated) {
  const fraction = readNumber(isObject(settings) ? settings.fraction : undefined);
  const write = (bound: unknown) => {
    const number = readNumber(bound);
    if (number === undefined) return undefined;
    return formatNumber(fraction === undefined ? number : fixToMaxDecimals(number, fraction));
  };
  const [minValue, maxValue] = [write(rules.min), write(rules.max)];
  const key =
    (maxValue === undefined && 'minNumberInputError') ||
    (minValue === undefined && 'maxNumberInputError') ||
    'numberInputError';
  return localize(`reports.guidedAnalysis.${key}`, { minValue, maxValue });
}

function readRecord(value: string | null | undefined): Record<string, unknown> {
  // A missing or empty value throws here as well, since an empty text isn't valid JSON.
  const record: unknown = JSON.parse(value ?? '');
  if (isObject(record)) return record;
  throw new Error('Unparsable value inside the `value` parameter. Expected a stringified object.');
}

/** The number of days from the first to the last day of a period that is relative to today. */
function countDays(parameters: Record<string, unknown>) {
  // Other kinds of period count as 0 days, which never reaches a positive limit.
  if (readText(parameters.RangeType) !== RANGE_TYPE.CALENDAR_RANGE) return 0;
  const kind = calendarTypeKind(parameters.CalendarType);
  const { from, to } = computeCalendarRange(kind, readCounted(parameters));
  return from.until(to, { largestUnit: 'days' }).days;
}

/**
 * Choosing all cost centers needs nothing further, but the other two kinds are complete only with
 * a level or with chosen centers.
 */
function hasCostCenters(choice: Record<string, unknown>) {
  const { ALL, WITHIN_LEVEL, BROWSE } = COST_CENTER_SELECTOR_KINDS;
  const { costCenterSelector, costCenterLevel, costCenters } = choice;
  return (
    costCenterSelector === ALL ||
    (costCenterSelector === WITHIN_LEVEL && Boolean(costCenterLevel)) ||
    (costCenterSelector === BROWSE && Boolean(costCenters))
  );
}
