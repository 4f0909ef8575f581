import type { SelectorParameters } from '../../../model/selectors/selectorTypes';
import { readIds, readRecords, readText, writeFlag } from '../../parameterValues';

/** A checkbox or a switch that the service describes. */
export interface CheckedItem {
  id: string | number;
  label?: string;
  /** The type of the control, such as "TOGGLE" for a switch. By default, the item is a checkbox. */
  type?: string;
  /** Ids of other checkboxes and switches. This one is locked while any of them is on. */
  blockedBy?: string | null;
  /** Ids of other checkboxes and switches. This one is locked while any of them is off. */
  unblockedBy?: string | null;
  tooltipRequired?: boolean;
  tooltipText?: string;
}

export const isToggleItemType = (type: string | undefined) => type === 'TOGGLE';

export const readCheckedItems = (options: Record<string, unknown>) =>
  readRecords<CheckedItem>(options.items);

const isOn = (value: unknown) => readText(value) === '1';

/** The names of all parameters that are on, even if the service offers no checkbox for them. */
export const listTicked = (parameters: SelectorParameters) =>
  Object.keys(parameters).filter((name) => isOn(parameters[name]));

export const setAllItems = (
  items: readonly CheckedItem[],
  parameters: SelectorParameters,
  isTicked: boolean,
): SelectorParameters => ({
  ...parameters,
  ...Object.fromEntries(items.map(({ id }) => [id, writeFlag(isTicked)])),
});

interface SettledItems {
  parameters: SelectorParameters;
  isLocked: (item: CheckedItem) => boolean;
  /** Whether a checkbox or switch was on, but had to be turned off, as it is locked. */
  hasLostTick: boolean;
}

/** Turns off all locked checkboxes and switches, which can in turn lock or unlock others. */
export function settleItems(
  items: readonly CheckedItem[],
  parameters: SelectorParameters,
): SettledItems {
  const settled = { ...parameters };
  for (const { id } of items) settled[id] = writeFlag(isOn(parameters[id]));

  const isLocked = ({ blockedBy, unblockedBy }: CheckedItem) =>
    readIds(blockedBy).some((id) => isOn(settled[id])) ||
    readIds(unblockedBy).some((id) => readText(settled[id]) === '0');
  let hasLostTick = false;
  // Each round turns off a checkbox or switch, and none is ever turned on, so the loop ends.
  for (;;) {
    const lost = items.find((item) => isOn(settled[item.id]) && isLocked(item));
    if (!lost) return { parameters: settled, isLocked, hasLostTick };
    settled[lost.id] = writeFlag(false);
    hasLostTick = true;
  }
}
