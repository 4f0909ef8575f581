/*
 * Holds example labels, options and parameter values for the selectors that deal with people,
 * keyed by selector.
 */
import type { SelectorSamples } from '../SelectorSample';

/**
 * Where several ids are selected, the value is one text with commas, such as '1,3', although the
 * options hold numeric ids. For `EmployeeStatus` that value includes 3, a status marked as
 * deleted.
 */
export const samples: SelectorSamples = {
  AccountList: {
    label: 'People',
    options: { name: 'AccountList' },
    filled: { EmployeeListId: 2, display_name: 'Employees (5)' },
    // A list that no longer exists on the service.
    odd: { EmployeeListId: 999, display_name: 'Employees (3)' },
  },
  ChartAccountList: {
    label: 'Successors',
    filled: { accounts: '1005,1007' },
  },
  EmployeeStatus: {
    label: 'Status',
    options: {
      account_statuses: [
        { id: 1, label: 'Active' },
        { id: 2, label: 'On leave' },
        { id: 3, label: 'Probation', deleted: true },
      ],
    },
    filled: { status: '1,3' },
  },
  EmployeeTypes: { label: 'Employee type', filled: { EmployeeTypes: '1,2' } },
  Gender: {
    label: 'Gender',
    options: {
      genders: [
        { id: 1, display_name: 'Female' },
        { id: 2, display_name: 'Male' },
        { id: 3, display_name: 'Non-binary' },
      ],
    },
    filled: { genders: '1,3' },
  },
};
