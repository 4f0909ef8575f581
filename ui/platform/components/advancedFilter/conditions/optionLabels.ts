import { localize } from '@tovu/i18n';
import { buildMessage } from '../../../core/text/messages';
import '../texts';

/** A choice as the service offers it, and as a leaf keeps it. */
export interface ConditionOption {
  value?: number | string;
  display_name?: string;
}

type Options = readonly ConditionOption[] | null | undefined;

export const findOptionLabel = (options: Options, value: unknown) =>
  options?.find((option) => option.value === value)?.display_name;

/** Whether the service no longer offers what was chosen. */
export const isDeletedValue = (options: Options, selected?: ConditionOption | null) =>
  Boolean(selected?.value && options && !options.some(({ value }) => value === selected.value));

export const deletedLabel = (selected?: ConditionOption | null) =>
  buildMessage(localize('core.deleted'), selected?.display_name);

/** The list, in which what was chosen stays to be seen. */
export function withDeletedOption(
  options: readonly ConditionOption[],
  selected?: ConditionOption | null,
) {
  if (!isDeletedValue(options, selected)) return options;
  return [...options, { value: selected?.value, display_name: deletedLabel(selected) }];
}

/** A choice in words. */
export function describeSelectedValue(selected?: ConditionOption | null, options?: Options) {
  if (isDeletedValue(options, selected)) return deletedLabel(selected);
  return selected?.display_name || localize('core.null');
}

/** Some lists are mere texts. */
export const toTextOption = (text: string): ConditionOption => ({
  value: text,
  display_name: text,
});
