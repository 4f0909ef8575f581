import { localize } from '@tovu/i18n';
import { buildMessage } from '../../../core/text/messages';
import '../texts';

/** An option from the service. A filter's condition stores the selected option unchanged. */
export interface ConditionOption {
  value?: number | string;
  display_name?: string;
}

type Options = readonly ConditionOption[] | null | undefined;

export const findOptionLabel = (options: Options, value: unknown) =>
  options?.find((option) => option.value === value)?.display_name;

/** Whether the service no longer offers the selected option. */
export const isDeletedValue = (options: Options, selected?: ConditionOption | null) =>
  Boolean(selected?.value && options && !options.some(({ value }) => value === selected.value));

export const deletedLabel = (selected?: ConditionOption | null) =>
  buildMessage(localize('core.deleted'), selected?.display_name);

/** The options, including a selected one that the service no longer offers. */
export function withDeletedOption(
  options: readonly ConditionOption[],
  selected?: ConditionOption | null,
) {
  if (!isDeletedValue(options, selected)) return options;
  return [...options, { value: selected?.value, display_name: deletedLabel(selected) }];
}

/** The selected option as text. */
export function describeSelectedValue(selected?: ConditionOption | null, options?: Options) {
  if (isDeletedValue(options, selected)) return deletedLabel(selected);
  return selected?.display_name || localize('core.null');
}

/** Converts a text to an option, since some lists of the service contain texts instead of options. */
export const toTextOption = (text: string): ConditionOption => ({
  value: text,
  display_name: text,
});
