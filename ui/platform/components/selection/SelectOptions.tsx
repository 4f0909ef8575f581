/*
 * Turns the entries of a select into `option` and `optgroup` elements. `renderEntries` sorts the
 * top level if asked, then renders an entry as a group or as a single option. A group gets the
 * same settings and sorts its own options by them. Labels and values are read through field names,
 * so entries may have other shapes than `label` and `value`.
 */
import { isGroup, readField, type SelectEntry, sortSelectOptions, toText } from './selectEntries';

interface SelectOptionProps {
  label?: string;
  value?: unknown;
  disabled?: boolean;
  ariaLabel?: string;
}

/**
 * The DOM holds an option's value as text, so a chosen 3 comes back as '3'.
 */
export const SelectOption = ({
  label = '',
  value = '',
  disabled = false,
  ariaLabel,
}: SelectOptionProps) => (
  <option value={toText(value)} disabled={disabled} aria-label={ariaLabel}>
    {label}
  </option>
);

/** The option for an empty value. With `hideEmpty`, the option is missing in the open list. */
export const EmptyOption = ({
  value,
  label,
  hideEmpty,
}: {
  value?: unknown;
  label?: string;
  /**
   * A hidden option can still be the selected one, so the closed select shows its label like a
   * placeholder.
   */
  hideEmpty?: boolean;
}) => (
  <option
    value={toText(value)}
    hidden={hideEmpty}
    disabled={hideEmpty}
    style={hideEmpty ? { display: 'none' } : undefined}
  >
    {label}
  </option>
);

interface EntryProps {
  labelFieldName?: string;
  valueFieldName?: string;
  /** Whether the select leaves out groups without options. */
  isEmptyGroupHidden?: boolean;
  /** Whether the select's options are sorted by label. */
  isAscending?: boolean;
}

export function SelectGroupOption({
  groupLabel = '',
  options = [],
  labelFieldName = 'label',
  valueFieldName = 'value',
  isEmptyGroupHidden,
  isAscending,
}: EntryProps & { groupLabel?: string; options?: readonly SelectEntry[] }) {
  // This looks at the group's own options, so an empty group disappears together with its label.
  if (isEmptyGroupHidden && options.length === 0) return null;
  const sorted = isAscending ? sortSelectOptions(options, labelFieldName) : options;
  return (
    <optgroup label={groupLabel}>
      {sorted.map((option, index) => (
        <SelectOption
          key={getKey(option, index)}
          label={toText(readField(option, labelFieldName))}
          value={readField(option, valueFieldName)}
        />
      ))}
    </optgroup>
  );
}

/** Renders the options and groups of a select. */
export function renderEntries(
  entries: readonly SelectEntry[],
  props: Required<Pick<EntryProps, 'labelFieldName' | 'valueFieldName'>> & EntryProps,
) {
  const { labelFieldName, valueFieldName, isAscending } = props;
  // Sorting reorders just this level; options stay within their group.
  const sorted = isAscending ? sortSelectOptions(entries, labelFieldName) : entries;
  return sorted.map((entry, index) => {
    const key = getKey(entry, index);
    if (isGroup(entry)) {
      const { groupLabel, options } = entry;
      return <SelectGroupOption key={key} {...props} groupLabel={groupLabel} options={options} />;
    }
    return (
      <SelectOption
        key={key}
        label={toText(readField(entry, labelFieldName))}
        value={readField(entry, valueFieldName)}
        disabled={Boolean(readField(entry, 'disabled'))}
        ariaLabel={toText(readField(entry, 'ariaLabel')) || undefined}
      />
    );
  });
}

/**
 * Without a `key` of its own an entry is keyed by its position after sorting, so that key can pass
 * to another entry when the order changes.
 */
const getKey = (entry: SelectEntry, index: number) => toText(readField(entry, 'key')) || index;
