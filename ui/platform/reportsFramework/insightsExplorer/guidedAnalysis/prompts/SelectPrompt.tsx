/*
 * Asks for one value, either from plain options or from metrics grouped by category. Grouped
 * prompts have their entries in settings.values and identify them by name, others use
 * settings.options and value. The first choice and the list both follow this split, so a
 * preselected value is one that the list contains.
 */
import { SelectUnified } from '../../../../components/selection/SelectUnified';
import type { SelectPrompt as Prompt } from '../../../../orvantis/contract/promptRecords';
import type { PromptInput } from './PromptInput';

export const SelectPrompt: PromptInput<Prompt, string> = {
  getFirstChoice({ settings, isAllowEmpty }) {
    if (isAllowEmpty) return '';
    if (settings.isGrouped) return findFirst(settings.values)?.name ?? '';
    return String(findFirst(settings.options)?.value ?? '');
  },
  // An empty selection is answered as undefined, not as ''.
  getAnswer: (value) => value || undefined,
  render: ({ prompt, choice, isError, isRequired, onChange }) => (
    <SelectUnified
      name={prompt.name}
      label={prompt.label}
      options={listEntries(prompt)}
      allowEmpty={prompt.isAllowEmpty}
      value={choice}
      required={isRequired}
      error={isError}
      onChange={(value) => onChange(() => value)}
    />
  ),
};

/**
 * Without a marked default the first option wins. An empty list gives undefined, which the callers
 * turn into ''.
 */
const findFirst = <Option extends { default?: boolean }>(options: readonly Option[]) =>
  options.find((option) => option.default) ?? options[0];

/** The options of the select. Metrics are grouped by category. */
function listEntries({ settings }: Prompt) {
  if (!settings.isGrouped) return settings.options;
  // A Map keeps the order of insertion, so metrics of categories A, B, A become the groups A and
  // B, in that order.
  const categories = Map.groupBy(settings.values, ({ category }) => category);
  return [...categories].map(([groupLabel, metrics]) => ({
    groupLabel,
    options: metrics.map(({ name, metric }) => ({ value: name, label: metric })),
  }));
}
