import { isEmpty } from '../../../runtime/objects/objectUtils';
import type { ReportColumnFormat } from '../../../services/reports/reportViewRecords';
import { ColumnAlignment } from './columnAlignment';

/** The attributes of a column's format that a user can set and reset. */
export const FORMAT_ATTRIBUTES = [
  'alignment',
  'label',
  'export',
  'custom_column',
  'format_string',
  'width',
  'padding',
  'char_limit',
  'currency_code',
  'freeze',
] as const;
export type FormatAttribute = (typeof FORMAT_ATTRIBUTES)[number];

/** A change of a column's format. Stored formats may have more attributes than a user can change. */
export type ColumnFormatChange = Partial<Pick<ReportColumnFormat, FormatAttribute>>;

interface FormatChange {
  existingFormat?: ReportColumnFormat | null;
  newFormat: ColumnFormatChange;
  /** The attributes of the column's format that may change. Without a list, all attributes may. */
  formatAttrs?: readonly FormatAttribute[];
}

/**
 * A column's format after a change. `formatAttrs` can limit which attributes change. Those that are missing
 * in `newFormat` stay, except the padding of exported values, which is removed.
 */
export function updateColumnFormat({ existingFormat, newFormat, formatAttrs }: FormatChange) {
  const format: ReportColumnFormat = {};
  for (const name of FORMAT_ATTRIBUTES) {
    const isOpen = !formatAttrs || formatAttrs.includes(name);
    const isNew = isOpen && (name === 'padding' || name in newFormat);
    const value = isNew ? normalizeAttribute(name, newFormat[name]) : existingFormat?.[name];
    if (value !== undefined) Object.assign(format, { [name]: value });
  }
  return format;
}

function normalizeAttribute(name: FormatAttribute, value: unknown) {
  // The padding character of exported values. A space counts as a padding, not as an empty text.
  if (name === 'padding') return value;
  if (value === null || (typeof value === 'string' && !value.trim())) return undefined;
  if (name === 'width' && typeof value === 'number') return Math.ceil(value);
  return name === 'alignment' && value === ColumnAlignment.NONE.value ? undefined : value;
}

/** Attributes of a column's format whose changes don't count as changes of the view. */
const SIZES: readonly FormatAttribute[] = ['width', 'padding'];

export function areEqualFormats(a?: ReportColumnFormat | null, b?: ReportColumnFormat | null) {
  if (a === b) return true;
  if (!a || !b || isEmpty(a) || isEmpty(b)) return isEmpty(a) && isEmpty(b);
  return FORMAT_ATTRIBUTES.every((name) => {
    if (SIZES.includes(name)) return true;
    // `order` isn't compared: the service numbers pinned columns differently, and `fields` has the order.
    if (name === 'freeze') return a.freeze?.side === b.freeze?.side;
    if (name === 'custom_column') return toText(a[name]) === toText(b[name]);
    return a[name] === b[name];
  });
}

const toText = (value: ReportColumnFormat['custom_column']) =>
  JSON.stringify({ ...value, do_sum: Boolean(value?.do_sum) });
