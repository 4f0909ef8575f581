import { compareIgnoringCase } from '../../core/text/compareTexts';

/** A labelled group of options in a select. */
interface SelectGroup {
  readonly key?: string | number;
  readonly groupLabel?: string;
  readonly options: readonly SelectEntry[];
}

/** An option or a group of options. The select's props name the fields for the label and the value. */
export type SelectEntry = object;

interface SelectFields {
  labelFieldName: string;
  valueFieldName: string;
}

interface ShownEntry {
  label: string;
  value: unknown;
  /** Whether none of the options has the value that the select shows. */
  isMissing: boolean;
}

export function isGroup(entry: SelectEntry): entry is SelectGroup {
  return 'options' in entry;
}

export function readField(entry: SelectEntry, name: string): unknown {
  return (entry as Readonly<Record<string, unknown>>)[name];
}

/** Converts a value to text for comparing, since a select element only has texts as values. */
export function toText(value: unknown) {
  return value === null || value === undefined ? '' : String(value);
}

/** The label and value that the select shows, even if none of the options has the value. */
export function findShownEntry(
  options: readonly SelectEntry[],
  value: unknown,
  {
    labelFieldName,
    valueFieldName,
    emptyEntry,
    unansweredLabel,
  }: SelectFields & { emptyEntry?: { label: string; value: unknown }; unansweredLabel?: string },
): ShownEntry {
  const text = toText(value);
  const matches = (candidate: unknown) =>
    candidate !== null && candidate !== undefined && String(candidate) === text;

  if (emptyEntry && matches(emptyEntry.value)) return { ...emptyEntry, isMissing: false };
  const found = findOption(options, (option) => matches(readField(option, valueFieldName)));
  if (found) {
    const label = toText(readField(found, labelFieldName));
    return { label, value: readField(found, valueFieldName), isMissing: false };
  }
  if (text) return { label: '', value, isMissing: true };
  const ofOwner = emptyEntry?.label ?? unansweredLabel;
  const first = ofOwner === undefined ? findFirstOption(options) : undefined;
  const label = ofOwner ?? (first ? toText(readField(first, labelFieldName)) : '');
  return { label, value, isMissing: true };
}

function findOption(
  entries: readonly SelectEntry[],
  test: (option: SelectEntry) => boolean,
): SelectEntry | undefined {
  for (const entry of entries) {
    const found = isGroup(entry) ? findOption(entry.options, test) : test(entry) && entry;
    if (found) return found;
  }
  return undefined;
}

/** The option that a select element without a value shows. */
function findFirstOption(entries: readonly SelectEntry[]): SelectEntry | undefined {
  for (const [index, entry] of entries.entries()) {
    if (isGroup(entry)) {
      const first = findFirstOption(entry.options);
      if (first) return first;
    } else if (index === 0) {
      return entry;
    }
  }
  return undefined;
}

/** Sorts by label, ignoring case. Options without a label come after the others, and groups last. */
export function sortSelectOptions<Entry extends SelectEntry>(
  entries: readonly Entry[],
  fieldName: string,
): Entry[] {
  return entries
    .map((entry) => {
      const label = isGroup(entry) ? entry.groupLabel : readField(entry, fieldName);
      return { entry, isGroup: isGroup(entry), text: toText(label) };
    })
    .sort(
      (a, b) =>
        Number(a.isGroup) - Number(b.isGroup) ||
        Number(!a.text) - Number(!b.text) ||
        compareIgnoringCase(a.text, b.text),
    )
    .map(({ entry }) => entry);
}
