/*
 * Lets the user pick from employees that the caller passes in, so searching and paging happen in
 * memory. The ids are read from `parameters` once, on mounting, and after that the local `chosen`
 * state leads. Each pick goes through `choose`, which stores the ids first and then updates the
 * field. Two effects adapt the choice when the chart switches to a single employee or when its
 * stored ids become empty.
 */
import { useEffect, useRef, useState } from 'react';
import {
  EmployeeMultiSelectLookup,
  EmployeeSingleSelectLookup,
} from '../../../../components/lookups/entities/EntityLookups';
import type { EmployeeValue } from '../../../../components/lookups/entities/employeeLookupKind';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import { compareTexts } from '../../../../core/text/compareTexts';
import type { ListSearch } from '../../../../services/lookups/searchList';
import type { SelectorParameters } from '../../../model/selectors/selectorTypes';
import { findRows } from '../../entities/findRows';
import { readFlag, readIds, readRecords, readText } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';

interface ChartAccountsListSelectorProps extends Pick<SelectorProps, 'label'> {
  /** The employees that can be selected. */
  options: unknown;
  /** Without `onChange`, the ids of the selected employees are written into this record for the chart. */
  parameters: SelectorParameters;
  selectorParams?: { isSingleEmployee?: unknown };
  /** Called when the selected employees change, so that the chart's form notices if there are none. */
  onEmptySelectorsCheck?: () => void;
  onChange?: SelectorProps['onChange'];
}

/** Selects one or several of the employees that a chart can show. */
export function ChartAccountsListSelector({
  label,
  options,
  parameters,
  selectorParams,
  onEmptySelectorsCheck,
  onChange,
}: ChartAccountsListSelectorProps) {
  const isSingle = readFlag(selectorParams?.isSingleEmployee);
  // The options have text or number ids, while the lookups use a numeric `account_id`.
  const people = readRecords<{ id?: unknown; full_name?: string }>(options).map(
    ({ id, full_name = '' }) => ({ account_id: Number(id), display_name: full_name }),
  );
  const accounts = readText(parameters.accounts);
  // Filtering keeps the order of the options, not that of the stored ids: '9,5' with options 5, 9,
  // 7 gives 5, 9. Ids without an option are dropped.
  const [chosen, setChosen] = useState<readonly EmployeeValue[]>(() => {
    const ids = readIds(accounts);
    const found = people.filter(({ account_id }) => ids.includes(String(account_id)));
    return isSingle ? found.slice(0, 1) : found;
  });

  const choose = useEvent((next: readonly EmployeeValue[]) => {
    const ids = next.map(({ account_id }) => account_id).join(',');
    if (onChange) onChange({ accounts: ids });
    else parameters.accounts = ids;
    setChosen(sortByName(next));
    onEmptySelectorsCheck?.();
  });

  // Remembers the previous mode, so the choice is cut to its first employee only on the change
  // from several to one. The `setChosen` in `choose` runs the effect again, but by then the ref is
  // true.
  const wasSingle = useRef(isSingle);
  useEffect(() => {
    if (isSingle && !wasSingle.current && chosen.length) choose(chosen.slice(0, 1));
    wasSingle.current = isSingle;
  }, [isSingle, chosen, choose]);

  // If the user has cleared the field, `chosen` is already empty and the form isn't notified a
  // second time.
  const checkEmpty = useEvent(() => {
    if (!chosen.length) return;
    setChosen([]);
    onEmptySelectorsCheck?.();
  });
  useEffect(() => {
    if (!accounts) checkEmpty();
  }, [accounts, checkEmpty]);

  // Any requested sort order applies to the name, the only column here. Without a page size, all
  // employees fit on one page.
  const getEmployees = async ({ q, sort, page = 1, size }: ListSearch) => {
    const sorting = sort?.map((order) => ({ ...order, name: 'display_name' }));
    const pagination = { pageNumber: page, rowsOnPage: size || people.length };
    const found = findRows(people, [{ name: 'display_name' }], { q: q ?? '', sorting, pagination });
    return { employees: found.data, totalCount: found.pagination.totalRows };
  };
  const shared = { name: 'employee', ariaLabel: label, getEmployees };
  return isSingle ? (
    <EmployeeSingleSelectLookup
      {...shared}
      value={chosen[0] ?? null}
      onChange={(person) => choose(person ? [person] : [])}
    />
  ) : (
    <EmployeeMultiSelectLookup
      {...shared}
      value={chosen}
      onChange={(several) => choose(several ?? [])}
    />
  );
}

/**
 * Sorts a copy, as the lookup's array is read-only. A missing name sorts as empty text.
 */
const sortByName = (people: readonly EmployeeValue[]) =>
  people.toSorted((a, b) => compareTexts(a.display_name ?? '', b.display_name ?? ''));
