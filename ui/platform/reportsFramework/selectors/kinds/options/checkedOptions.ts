import type { SelectorParameters } from '../../../model/selectors/selectorTypes';
import { readIds, readRecords, readText, writeFlag } from '../../parameterValues';

/** A box or a switch that the service describes. */
export interface CheckedItem {
  id: string | number;
  label?: string;
  /** A box by default. */
  type?: string;
  /** Ids of other items: one of these that is on locks this one, … */
  blockedBy?: string | null;
  /** … and so does one of these that is off. */
  unblockedBy?: string | null;
  tooltipRequired?: boolean;
  tooltipText?: string;
}

export const isToggleItemType = (type: string | undefined) => type === 'TOGGLE';

export const readCheckedItems = (options: Record<string, unknown>) =>
  readRecords<CheckedItem>(options.items);

const isOn = (value: unknown) => readText(value) === '1';

/** The names of all that is on, items or not. */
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
  /** Somebody's tick is gone, as its item is locked by now. */
  hasLostTick: boolean;
}

/** What the items amount to together: one that others lock is off, which can lock or free the next. */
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
  // Ticks only go, so this ends.
  for (;;) {
    const lost = items.find((item) => isOn(settled[item.id]) && isLocked(item));
    if (!lost) return { parameters: settled, isLocked, hasLostTick };
    settled[lost.id] = writeFlag(false);
    hasLostTick = true;
  }
}
