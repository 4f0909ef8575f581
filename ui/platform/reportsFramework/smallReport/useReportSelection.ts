import { useMemo, useState } from 'react';
import type { ReportLookupOption } from '../../components/lookupsReportBased/common/reportContract';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { useSameWhileEqual } from '../../core/react/hooks/useSameWhileEqual';
import { deepEqual } from '../../runtime/objects/objectUtils';
import type { ReportRow } from './readReport';

export type SelectAllState = 'none' | 'allOnPage' | 'allOnReport';

interface SelectionOptions {
  /** The owner's, which hold whenever something in them is new. */
  selectedRows?: readonly ReportLookupOption[];
  pageRows: readonly ReportRow[];
  onChange?: (rows: ReportLookupOption[]) => void;
}

const NONE: readonly never[] = [];
const toText = ({ value }: ReportLookupOption) => String(value);

/** Which rows are chosen, on this page and others. All of them together are no list. */
export function useReportSelection({ selectedRows = NONE, pageRows, onChange }: SelectionOptions) {
  const given = useSameWhileEqual(selectedRows);
  const [state, setState] = useState({ given, rows: given, isAll: false });
  if (state.given !== given) {
    // What was reported comes back, and is nothing new.
    setState({ given, rows: given, isAll: state.isAll && deepEqual(given, state.rows) });
  }
  const { rows, isAll } = state;

  const pageOptions = useMemo(() => pageRows.flatMap(({ option }) => option ?? []), [pageRows]);
  const chosen = isAll ? pageOptions : rows;
  const selectedKeys = useMemo(() => chosen.map(toText), [chosen]);
  const isPageFull = useMemo(() => {
    const missing = new Set(pageOptions.map(toText));
    for (const key of selectedKeys) missing.delete(key);
    return pageOptions.length > 0 && missing.size === 0;
  }, [selectedKeys, pageOptions]);

  const choose = (next: ReportLookupOption[], isAllNow = false) => {
    setState({ given, rows: next, isAll: isAllNow });
    onChange?.(next);
  };

  /** Takes the table's new list of keys. */
  const chooseKeys = useEvent((keys: readonly unknown[]) => {
    const wanted = new Set(keys.map(String));
    // Rows that were chosen before keep their record, and their place.
    const kept = chosen.filter((option) => wanted.has(toText(option)));
    for (const option of kept) wanted.delete(toText(option));
    choose([...kept, ...pageOptions.filter((option) => wanted.has(toText(option)))]);
  });
  const chooseAll = useEvent((wanted: SelectAllState) => {
    if (wanted === 'none') choose([]);
    else if (wanted === 'allOnReport') choose([...pageOptions], true);
    else chooseKeys([...new Set([...chosen, ...pageOptions].map(toText))]);
  });

  const allOnPage: SelectAllState = isPageFull ? 'allOnPage' : 'none';
  return {
    ...{ selectedKeys, chosen, isAll, pageOptions, chooseKeys, chooseAll },
    selectAllState: isAll ? ('allOnReport' as const) : allOnPage,
  };
}
