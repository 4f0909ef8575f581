/*
 * Validates a range of dates or a single date and returns localized messages for whatever is
 * wrong. Both validators prepare their messages on construction, where `ERRORS` can replace single
 * texts, and `validate` then only picks from them. Dates are first reduced to calendar days, so
 * the time of day plays no part in the comparisons. A missing date or limit makes a comparison
 * pass; whether a date is required is checked separately.
 */
import { localize } from '@tovu/i18n';
import type { DateInput } from '../../core/dates/dateValues';
import { toDay } from '../../core/dates/days';
import { BaseTransformer } from '../../core/transformers/BaseTransformer';
import './texts';

type MaybeDate = DateInput | null;

/**
 * Both limits are inclusive, and either can be left out.
 */
interface Bounds {
  minDate?: MaybeDate;
  maxDate?: MaybeDate;
}

/** The side of a range that an error belongs to; DEFAULT is the range as a whole. */
export const DateRangeErrorType = { TO: 'TO', FROM: 'FROM', DEFAULT: 'DEFAULT' } as const;
export type DateRangeErrorType = keyof typeof DateRangeErrorType;

interface RangeMessages {
  rangeToDateRequired: string;
  rangeFromDateRequired: string;
  rangeExceedsMaxDays: string;
  rangeToDateIsLessThanFromDate: string;
  rangeToDateAllowedValues: string;
  rangeFromDateAllowedValues: string;
}

interface RangeSettings extends Bounds {
  /** The longest range in days. Without a value, or with 0 or -1, there is no limit. */
  maxDays?: number | null;
  /** Error messages about a range of dates, which replace the usual ones. */
  ERRORS?: Partial<RangeMessages>;
}

/**
 * `type` tells the caller which side of the range the message belongs to.
 */
interface RangeError {
  msg: string;
  type: DateRangeErrorType;
}

export class DateRangeValidator {
  private readonly messages: RangeMessages;

  constructor(private readonly settings: RangeSettings = {}) {
    const bounds = showBounds(settings);
    // `ERRORS` comes last so that its texts win over the localized ones.
    this.messages = {
      rangeToDateRequired: localize('reports.toDateIsRequired'),
      rangeFromDateRequired: localize('reports.fromDateIsRequired'),
      rangeExceedsMaxDays: localize('reports.dateRangeExceedsMaxDays', [settings.maxDays]),
      rangeToDateIsLessThanFromDate: localize('reports.toDateShouldBeLaterEqualFromDate'),
      rangeToDateAllowedValues: localize('reports.toDateValidRange', bounds),
      rangeFromDateAllowedValues: localize('reports.fromDateValidRange', bounds),
      ...settings.ERRORS,
    };
  }

  /**
   * Collects errors instead of stopping at the first, so one call can report both a missing start
   * and an end that is too late.
   */
  validate({ fromDate, toDate }: { fromDate?: MaybeDate; toDate?: MaybeDate }) {
    const { minDate, maxDate, maxDays } = this.settings;
    const errors: RangeError[] = [];
    const add = (type: DateRangeErrorType, message: keyof RangeMessages) =>
      errors.push({ msg: this.messages[message], type });

    const [from, to] = [readDay(fromDate), readDay(toDate)];
    if (!from) add('FROM', 'rangeFromDateRequired');
    if (!to) add('TO', 'rangeToDateRequired');
    if (from && to) {
      // Counts the days between the dates, not the days covered: January 1 to January 31 gives 30
      // and passes with `maxDays` 30. The result is negative if the end comes first, and 0 for a
      // single day.
      const length = from.until(to).days;
      if (length < 0) add('DEFAULT', 'rangeToDateIsLessThanFromDate');
      else if (maxDays && maxDays !== -1 && length > maxDays) add('DEFAULT', 'rangeExceedsMaxDays');
    }
    // The start is compared only with `minDate` and the end only with `maxDate`. That is enough
    // for a complete range: a start after `maxDate` means that the end is also after it, or that
    // the order is wrong.
    if (isBefore(from, minDate)) add('FROM', 'rangeFromDateAllowedValues');
    if (isAfter(to, maxDate)) add('TO', 'rangeToDateAllowedValues');
    // `errors` and `errorsAsObjects` hold the same errors in the same order.
    return {
      hasErrors: errors.length > 0,
      errors: errors.map(({ msg }) => msg),
      errorsAsObjects: errors,
    };
  }
}

interface SingleDateSettings extends Bounds {
  isRequired?: boolean;
  ERRORS?: { dateIsRequired?: string; allowedDateValues?: string };
}

export class SingleDateValidator {
  private readonly messages: { dateIsRequired: string; allowedDateValues: string };

  constructor(private readonly settings: SingleDateSettings = {}) {
    this.messages = {
      dateIsRequired: '',
      allowedDateValues: localize('reports.validRangeForTheDate', showBounds(settings)),
      ...settings.ERRORS,
    };
  }

  /**
   * Returns at most one error, because a missing day is never out of range. `hasErrors` depends on
   * the number of entries, not on their text.
   */
  validate({ date }: { date?: MaybeDate }) {
    const { minDate, maxDate, isRequired } = this.settings;
    const day = readDay(date);
    const errors: string[] = [];
    if (isBefore(day, minDate) || isAfter(day, maxDate))
      errors.push(this.messages.allowedDateValues);
    if (!day && isRequired) errors.push(this.messages.dateIsRequired);
    return { hasErrors: errors.length > 0, errors };
  }
}

type MaybeDay = Temporal.PlainDate | undefined;

const readDay = (date?: MaybeDate): MaybeDay => (date ? toDay(date) : undefined);

/**
 * False if the day or the limit is missing, and also if they are equal.
 */
function isBefore(day: MaybeDay, limit?: MaybeDate) {
  const min = readDay(limit);
  return Boolean(day && min && Temporal.PlainDate.compare(day, min) < 0);
}

function isAfter(day: MaybeDay, limit?: MaybeDate) {
  const max = readDay(limit);
  return Boolean(day && max && Temporal.PlainDate.compare(day, max) > 0);
}

/**
 * The order, first `minDate` and then `maxDate`, is the order of the values handed to the
 * localized texts.
 */
function showBounds({ minDate, maxDate }: Bounds) {
  const transformer = new BaseTransformer();
  return [minDate, maxDate].map((date) => transformer.date2Custom(readDay(date)?.toString()));
}
