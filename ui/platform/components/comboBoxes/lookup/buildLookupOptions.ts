import { localize } from '@tovu/i18n';
import { ComboBoxConstants } from '../ComboBoxConstants';
import type { ComboFields, ComboOption } from '../comboBoxUtils';
import '../texts';

const { BROWSE_VALUE, VIEW_MORE_VALUE, MAX_LOOKUP_OPTIONS } = ComboBoxConstants;
/** Names of flags that options have. `labelFieldName` and `valueFieldName` can't be among them. */
const RESERVED = ['skipHighlighting', 'type'];

export interface LookupListSettings extends ComboFields {
  browseLabel?: string;
  /** Whether an entry that opens all results is added, if there are more than the list shows. */
  isViewAllButtonVisible?: boolean;
}

/** The list of a lookup: an entry for no value, an entry for browsing, and the first options. */
export function buildLookupOptions(
  options: readonly ComboOption[],
  { browseLabel, isViewAllButtonVisible = true, ...fields }: LookupListSettings,
): readonly ComboOption[] {
  const hasMore = isViewAllButtonVisible && options.length > MAX_LOOKUP_OPTIONS;
  return [
    { ...buildEntry('', '', fields), isEmpty: true },
    buildBrowseEntry(browseLabel, fields),
    ...options.slice(0, MAX_LOOKUP_OPTIONS),
    ...(hasMore ? [buildEntry(undefined, VIEW_MORE_VALUE, fields)] : []),
  ];
}

/** Adds the entry "Browse…" above a combobox's options. */
export const addBrowseOption = (
  options: readonly ComboOption[],
  { browseLabel, ...fields }: LookupListSettings,
): readonly ComboOption[] => [buildBrowseEntry(browseLabel, fields), ...options];

const buildBrowseEntry = (label = localize('core.browse'), fields: ComboFields) =>
  buildEntry(label, BROWSE_VALUE, fields);

function buildEntry(
  label: string | undefined,
  value: string,
  {
    labelFieldName = ComboBoxConstants.LABEL_FIELD_NAME,
    valueFieldName = ComboBoxConstants.VALUE_FIELD_NAME,
  }: ComboFields,
) {
  for (const name of RESERVED) {
    if ([labelFieldName, valueFieldName].includes(name)) {
      throw new Error(`${name} is reserved property name`);
    }
  }
  const key = value || 'EMPTY';
  return { [labelFieldName]: label, [valueFieldName]: value, skipHighlighting: true, key };
}
