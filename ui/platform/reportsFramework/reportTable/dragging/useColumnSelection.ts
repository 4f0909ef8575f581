import { type MouseEvent, useEffect, useState } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import type { ReportColumn } from '../../model/reportRecords';
import type { ColumnRules } from './columnRules';

/** Buttons in a header that have nothing to do with moving its column. */
const HEAD_BUTTONS = '.c-header-cell__sort-btn, .c-icon-button:has(.icon-field-dpd)';

/** The columns that the user has selected to move together, until a click elsewhere. */
export function useColumnSelection(tableRef: { current: HTMLElement | null }) {
  const [selectedNames, select] = useState<readonly string[]>([]);
  const hasSelection = selectedNames.length > 0;
  const clearAfterPress = useEvent(({ target }: globalThis.MouseEvent) => {
    const table = tableRef.current;
    // Ignores clicks on a scrollbar, whose target is the table itself.
    if (!(target instanceof Element) || target === table) return;
    const isInHead = table?.contains(target) && target.closest('thead th');
    if (!isInHead || target.closest(HEAD_BUTTONS)) select([]);
  });
  useEffect(() => {
    if (!hasSelection) return undefined;
    const end = new AbortController();
    const { signal } = end;
    document.addEventListener('mousedown', clearAfterPress, { signal });
    document.addEventListener('keydown', ({ key }) => key === 'Tab' && select([]), { signal });
    return () => end.abort();
  }, [hasSelection, clearAfterPress]);
  return [selectedNames, select] as const;
}

interface ColumnPress {
  name: string;
  event: Pick<MouseEvent, 'ctrlKey' | 'metaKey' | 'shiftKey'>;
  selectedNames: readonly string[];
  visibleColumns: readonly ReportColumn[];
  rules: ColumnRules;
}

/** The selected columns after a click on a header. Only clicks with Ctrl, Cmd or Shift change them. */
export function selectByClick({ name, event, selectedNames, visibleColumns, rules }: ColumnPress) {
  if (!rules.isColumnSelectable(name)) return selectedNames;
  if (event.ctrlKey || event.metaKey) {
    const group = rules.getColumnGroup(name);
    return group.some((part) => selectedNames.includes(part))
      ? selectedNames.filter((one) => !group.includes(one))
      : [...selectedNames, ...group];
  }
  if (!event.shiftKey || selectedNames.length === 0) return selectedNames;
  const names = visibleColumns.map((column) => column.name);
  const ends = [names.indexOf(selectedNames.at(-1) ?? ''), names.indexOf(name)] as const;
  if (ends.includes(-1)) return selectedNames;
  const between = names
    .slice(Math.min(...ends), Math.max(...ends) + 1)
    .filter(rules.isColumnSelectable)
    .flatMap(rules.getColumnGroup);
  return [...new Set([...selectedNames, ...between])];
}
