import { useState } from 'react';
import type { SelectionMode } from './TableSetup';
import type { TableEntry } from './tableEntries';
import { isRowDisabled } from './tableSelection';

interface TabStopOptions {
  selectedKeys: ReadonlySet<string>;
  rowDisabledKey?: string;
  selection: SelectionMode;
}

/**
 * If the user can select one row, the Tab key reaches only one row of the table: the one that had the focus
 * last, otherwise the selected one, otherwise the first. Arrow keys lead to the other rows.
 */
export function useTabStop(
  entries: readonly TableEntry[],
  { selectedKeys, rowDisabledKey, selection }: TabStopOptions,
) {
  const [focused, focusRow] = useState<string>();
  if (selection !== 'press' && selection !== 'radio') return { focusRow };
  const keys = entries.flatMap((entry) =>
    entry.kind === 'row' && !isRowDisabled(entry.row, rowDisabledKey) ? [entry.textKey] : [],
  );
  const tabStop =
    keys.find((key) => key === focused) ?? keys.find((key) => selectedKeys.has(key)) ?? keys[0];
  return { tabStop, focusRow };
}

const STEPS: Readonly<Record<string, number>> = { ArrowDown: 1, ArrowUp: -1 };

interface KeyPress {
  key: string;
  currentTarget: Element;
  target: EventTarget;
  preventDefault(): void;
}

/** Moves the focus from row to row. Keys in a field of the row keep their own effect. */
export function moveBetweenRows(event: KeyPress) {
  const { key, currentTarget, target } = event;
  const rows = [...currentTarget.querySelectorAll<HTMLElement>('[data-row-stop]:not(:disabled)')];
  const index = target instanceof HTMLElement ? rows.indexOf(target) : -1;
  const step = STEPS[key];
  if (index < 0 || (!step && key !== 'Home' && key !== 'End')) return;
  event.preventDefault();
  const next = step ? rows[index + step] : rows.at(key === 'Home' ? 0 : -1);
  next?.focus();
}
