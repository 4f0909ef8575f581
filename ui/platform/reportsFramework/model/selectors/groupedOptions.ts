interface OptionSource {
  group?: string;
  label: string;
}

/** The entries of a select: those without a group, then each group in the order of its first entry. */
export function groupOptions<Source extends OptionSource>(
  sources: readonly Source[] | undefined,
  getValue: (source: Source) => unknown,
) {
  const options = (sources ?? []).map((source) => ({
    group: source.group,
    label: source.label,
    value: getValue(source),
  }));
  const groups = Map.groupBy(options, ({ group }) => group || '');
  const single = groups.get('') ?? [];
  groups.delete('');
  const grouped = [...groups].map(([groupLabel, members]) => ({ groupLabel, options: members }));
  return [...single, ...grouped];
}
