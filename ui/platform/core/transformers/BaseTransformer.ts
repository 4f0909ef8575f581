import { Config } from '@tovu/runtime';
import * as CoreUtils from '../CoreUtils';
import { getDatesArrayInRange, getTodayDate } from '../dates/calendarUtils';
import { getUserDatePattern } from '../dates/dateFormatUtils';
import { formatPattern, INVALID_DATE, readDate, readTime } from '../dates/datePatterns';
import { Device } from '../shell/Device';
import { DATE_FORMAT } from '../UiConstants';
import {
  type CustomFieldChoice,
  type CustomFieldContent,
  type CustomFieldRecord,
  type CustomFieldValue,
  type CustomFieldView,
  SHOWN_FIELD_TYPES,
  type TimeAndMarker,
} from './customFieldRecords';

type Text = string | null | undefined;

const WIRE_TIME = 'HH:mm:ss.SSSSSS';
/** Read leniently, this pattern accepts times of both 12-hour and 24-hour clocks. */
const ANY_TIME = 'hh:mm a';

/**
 * Base of the classes that convert the service's records to those of a screen, and back.
 *
 * On the way to the service, a text that can't be read becomes "Invalid date", which the service refuses. An
 * empty text would delete the stored value.
 */
export class BaseTransformer {
  u = CoreUtils;

  /** Every day from start to end, both included. */
  createRange(start: string, end: string) {
    return getDatesArrayInRange({ start, end });
  }

  customFields(
    values: readonly CustomFieldValue[] | null = [],
    definitions: readonly CustomFieldRecord[] | null = [],
  ): CustomFieldView[] {
    const shown = definitions?.filter(({ type }) => SHOWN_FIELD_TYPES.includes(type)) ?? [];
    return shown.map((definition) => {
      const { index, label = '', max_length, length, required, allow_new } = definition;
      const record = values?.find((value) => String(value.index) === String(index));
      const value = this.getFieldValue(record, definition);
      const items = this.getFieldItems(value, definition);
      return {
        index,
        value,
        items,
        label,
        type: items ? 'LIST' : definition.type,
        name: label.replace(' ', '_').toLowerCase(),
        required: required ? 'required' : '',
        disabled: '',
        length: max_length || length,
        allow_new,
      };
    });
  }

  getFieldValue(
    record: CustomFieldValue | null | undefined,
    { type, default_value }: CustomFieldRecord,
  ): CustomFieldContent {
    const value = record?.value || default_value || '';
    if (type === 'DATE') return this.date2Custom(String(value));
    if (type === 'TIME') return this.custom2Time(String(value));
    return type === 'CHAR' ? this.escapeQuotes(String(value)) : value;
  }

  getFieldItems(
    value: CustomFieldContent,
    { items, allow_new }: CustomFieldRecord,
  ): CustomFieldChoice[] | undefined {
    if (allow_new) return items?.map((item) => ({ [item.index]: item.value }));
    return items?.map((item) => ({
      index: item.index,
      value: item.value,
      selected: String(item.value) === String(value) ? 'selected' : '',
    }));
  }

  /** Converts a date in the user's format to the service's format. */
  custom2Date(text: Text) {
    if (!text) return '';
    return readDate(text, getUserDatePattern())?.toString() ?? INVALID_DATE;
  }

  /** The service's date in the user's format. On phones, or if it is no date, the text stays as it is. */
  date2Custom(text: Text, pattern = DATE_FORMAT) {
    if (!text || Device.mobile) return text || '';
    const patterns = [pattern, getUserDatePattern()];
    const date = readDate(text, patterns, { strict: true }) ?? readDate(text, patterns);
    return date ? formatPattern(date, getUserDatePattern()) : text;
  }

  escapeQuotes(text: string) {
    return text.replaceAll('"', '&quot;');
  }

  /**
   * Converts a stored time to the time and the "am" or "pm" that a form shows. A text that is no time stays
   * as it is. On a 24-hour clock the marker is empty, since the user couldn't change it.
   */
  custom2Time(text: Text): TimeAndMarker {
    const time = readTime(text, ANY_TIME);
    if (!time) return [text || '', 'am'];
    if (!Config.ampm) return [formatPattern(time, 'HH:mm'), ''];
    return [formatPattern(time, Device.mobile ? 'HH:mm' : 'hh:mm'), formatPattern(time, 'a')];
  }

  /**
   * Converts a form's time and marker to the stored form, "01:30p" or "13:30". On phones the marker is
   * ignored: forms there always have 24-hour times, and the marker is still that of the previous time.
   */
  time2Custom(time: Text, marker: Text = '') {
    if (!time) return '';
    const isMarked = Config.ampm && !Device.mobile;
    const value = readTime(isMarked ? `${time} ${marker}` : time, ANY_TIME);
    if (!value) return INVALID_DATE;
    const text = formatPattern(value, this.getClientTimeFormatNoTimeZone());
    return Config.ampm ? text.slice(0, -1) : text;
  }

  getClientTimeFormatNoTimeZone() {
    return Config.ampm ? 'hh:mma' : 'HH:mm';
  }

  /** The service's time of day in the user's format, on a 12-hour or 24-hour clock. */
  isoTimeToClient(text: Text) {
    if (!text) return undefined;
    const time = readTime(text, WIRE_TIME);
    return time ? formatPattern(time, this.getClientTimeFormatNoTimeZone()) : '';
  }

  clientToIsoTime(text: Text) {
    if (!text) return undefined;
    const time = readTime(text, ANY_TIME);
    return time ? formatPattern(time, WIRE_TIME) : INVALID_DATE;
  }

  isValidClientTime(text: Text) {
    return Boolean(readTime(text, this.getClientTimeFormatNoTimeZone(), { strict: true }));
  }

  isValidClientDate(text: Text) {
    return Boolean(readDate(text, getUserDatePattern(), { strict: true }));
  }

  isValidSSN(text: Text) {
    return !text || /^(\d{9}|\d{3}-\d{2}-\d{4})$/.test(text);
  }

  getTodayDateInIsoFormat() {
    return getTodayDate();
  }
}
