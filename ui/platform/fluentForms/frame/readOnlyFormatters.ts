import { localize } from '@tovu/i18n';
import type { FieldNode } from '../../forms/pageModel';
import { EMPTY_VALUE } from './ReadOnlyField';
import '../texts';

interface Row {
  name?: unknown;
  display_name?: unknown;
}

/** What read-only fields show for the values of choices; nothing reads as "--". */
export const READ_ONLY_FORMATTERS = {
  SIMPLE: (value: unknown) => toText((value as Row | null | undefined)?.name),
  DEFAULT: (value: unknown) => toText((value as Row | null | undefined)?.display_name),
  /** Values of options that stand in the field's settings. */
  MULTI: (value: unknown, { _display }: FieldNode) =>
    formatList(value, (chosen) => {
      const options = (_display?.uiTypeProps?.listOptions ?? []) as Record<string, unknown>[];
      return options.find((option) => Object.is(option.value, chosen))?.label;
    }),
  REPORT_BASED: (value: unknown) => formatList(value, (row) => (row as Row).display_name),
};

const toText = (value: unknown) =>
  value === null || value === undefined ? undefined : String(value);

function formatList(value: unknown, getName: (item: unknown) => unknown) {
  if (!Array.isArray(value) || !value.length) return EMPTY_VALUE;
  return value.length === 1
    ? toText(getName(value[0]))
    : localize('core.itemsPlaceholder', [value.length]);
}

interface LookupAnswer {
  items?: readonly unknown[] | null;
  _total_count?: number;
}

/** How the service's answers become the lists of lookups. */
export const LOOKUP_RESPONSE_CONVERTERS = {
  DEFAULT: ({ items, _total_count }: LookupAnswer) => ({
    data: items ?? [],
    pagination: { totalRows: _total_count ?? 0 },
  }),
};
