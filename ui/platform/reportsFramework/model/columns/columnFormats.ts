import { isEmpty } from '../../../runtime/objects/objectUtils';
import type { ReportColumnFormat } from '../../../services/reports/reportViewRecords';
import { ColumnAlignment } from './columnAlignment';

/** What people can say of a column's look here, and so take back. */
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

interface FormatChange {
  existingFormat?: ReportColumnFormat | null;
  newFormat: ReportColumnFormat;
  /** Only these change. */
  formatAttrs?: readonly FormatAttribute[];
}

/** The format after a change. What the new one doesn't mention stays, except the padding. */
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
  // Blanks are a padding, too.
  if (name === 'padding') return value;
  if (value === null || (typeof value === 'string' && !value.trim())) return undefined;
  if (name === 'width' && typeof value === 'number') return Math.ceil(value);
  return name === 'alignment' && value === ColumnAlignment.NONE.value ? undefined : value;
}

/** Changes of these don't make a view another one. */
const SIZES: readonly FormatAttribute[] = ['width', 'padding'];

export function areEqualFormats(a?: ReportColumnFormat | null, b?: ReportColumnFormat | null) {
  if (a === b) return true;
  if (!a || !b || isEmpty(a) || isEmpty(b)) return isEmpty(a) && isEmpty(b);
  return FORMAT_ATTRIBUTES.every((name) => {
    if (SIZES.includes(name)) return true;
    if (name === 'custom_column' || name === 'freeze') return toText(a[name]) === toText(b[name]);
    return a[name] === b[name];
  });
}

const toText = (value: ReportColumnFormat['custom_column' | 'freeze']) =>
  JSON.stringify({ ...value, do_sum: Boolean(value && 'do_sum' in value && value.do_sum) });
