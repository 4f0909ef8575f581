import { localize } from '@tovu/i18n';
import type { FieldNode } from '../../forms/pageModel';
import { isObject } from '../../runtime/objects/objectUtils';
import { EMPTY_VALUE } from './ReadOnlyField';
import '../texts';

interface Row {
  id?: unknown;
  name?: unknown;
  display_name?: unknown;
}

/** Formatters for selected values in read-only fields. A missing value is shown as "--". */
export const READ_ONLY_FORMATTERS = {
  SIMPLE: (value: unknown) => toText((value as Row | null | undefined)?.name),
  DEFAULT: (value: unknown) => toText((value as Row | null | undefined)?.display_name),
  /** Shows the name of a single selected option, or the number of selected options. */
  MULTI: (value: unknown, { _display }: FieldNode) =>
    formatOptions(value, _display?.uiTypeProps?.listOptions),
  REPORT_BASED: (value: unknown) => formatList(value, readName),
};

/** The name of the selected option, or the number of selected options. */
export const formatOptions = (value: unknown, options: unknown) =>
  formatList(value, (chosen) => {
    const key = isObject(chosen) ? chosen.id : chosen;
    // Compares ids as texts, since they come as numbers or as texts.
    const option = ((options ?? []) as Record<string, unknown>[]).find(
      (candidate) => String(candidate.value) === String(key),
    );
    return option?.label ?? readName(chosen);
  });

const readName = (row: unknown) => {
  const { display_name, name } = Object(row) as Row;
  return display_name ?? name;
};

const toText = (value: unknown) =>
  value === null || value === undefined ? undefined : String(value);

function formatList(value: unknown, getName: (item: unknown) => unknown) {
  if (!Array.isArray(value) || !value.length) return EMPTY_VALUE;
  const name = value.length === 1 ? toText(getName(value[0])) : undefined;
  return name ?? localize('core.itemsPlaceholder', [value.length]);
}

interface LookupAnswer {
  items?: readonly unknown[] | null;
  _total_count?: number;
}

/** Functions that convert responses of the service to the data of lookups. */
export const LOOKUP_RESPONSE_CONVERTERS = {
  DEFAULT: ({ items, _total_count }: LookupAnswer) => ({
    data: items ?? [],
    pagination: { totalRows: _total_count ?? 0 },
  }),
};
