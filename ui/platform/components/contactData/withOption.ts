import type { AddressOption } from '../../services/address/AddressService';

/** Adds a value to the options if it is missing there. `known` may contain its label. */
export function withOption(
  options: readonly AddressOption[],
  value: string | null | undefined,
  known: readonly AddressOption[] | null = null,
): readonly AddressOption[] {
  if (!value || options.some((option) => option.value === value)) return options;
  const own = known?.find((option) => option.value === value) ?? { value, label: value };
  return [own, ...options];
}
