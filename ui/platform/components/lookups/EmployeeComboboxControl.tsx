/*
 * Lets callers with a `getOptions` search use the employee lookup. The lookup asks through
 * `getEmployees`, which translates the search into the caller's terms and brings the answer back
 * into the form of `employees` and `totalCount`.
 */
import type { ComponentProps } from 'react';
import { useEffectOnce } from '../../core/react/hooks/commonHooks';
import type { EmployeeRow } from '../../services/lookups/EmployeeLookupService';
import type { ListSearch } from '../../services/lookups/searchList';
import { bindLookup, createLookup } from './entities/createLookup';
import { employeeLookupKind } from './entities/employeeLookupKind';

interface EmployeesSearch {
  query?: string | null;
  limit?: number;
  pagination?: { pageNumber: number; rowsOnPage?: number };
  /** The first column by which the table of employees is sorted. */
  sorting?: { name: string; isDescending?: boolean };
}

interface EmployeesFound {
  employees?: EmployeeRow[];
  applicants?: EmployeeRow[];
  _total_count?: number;
}

/**
 * Created once for the module, since a new component type at each render would make React mount
 * the field again and lose its state.
 */
const Control = bindLookup(createLookup('EmployeeCombobox', employeeLookupKind));

interface EmployeeComboboxProps
  extends Omit<ComponentProps<typeof Control>, 'getEmployees' | 'isRequired' | 'isDisabled'> {
  getOptions: (search: EmployeesSearch) => Promise<EmployeesFound>;
}

/**
 * The limit for searches that don't name a size.
 */
const SUGGESTIONS = 5;

/** A combobox for an employee. `getOptions` does the search. New screens use `EmployeeSingleSelectLookup`. */
export function EmployeeComboboxControl({
  getOptions,
  placeholder = '',
  ...props
}: EmployeeComboboxProps) {
  useEffectOnce(() => {
    console.warn(
      'EmployeeComboboxControl is deprecated. Please use EmployeeSingleSelectLookup instead!',
    );
  });
  const getEmployees = async ({ q, sort, page, size }: ListSearch) => {
    // Without a page this is falsy, and spreading it below adds neither paging nor sorting.
    const table = page && {
      pagination: { pageNumber: page, rowsOnPage: size },
      sorting: sort?.[0],
    };
    const found = await getOptions({ query: q, limit: size ?? SUGGESTIONS, ...table });
    // `applicants` counts only if `employees` is missing; an empty list of employees stays empty.
    return {
      employees: found.employees ?? found.applicants ?? [],
      totalCount: found._total_count,
    };
  };
  return <Control {...props} getEmployees={getEmployees} placeholder={placeholder} />;
}
