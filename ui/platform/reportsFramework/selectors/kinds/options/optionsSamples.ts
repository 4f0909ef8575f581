/*
 * Provides example labels, options and stored parameters for the option selectors, under the same
 * keys as `optionsRows`. `filled` holds an ordinary selection, while `odd` holds one that its
 * options don't allow. Some entries are sparse on purpose of coverage: "Retail" has a value but no
 * label and no branches.
 */
import type { SelectorSamples } from '../SelectorSample';

/**
 * In the `odd` parameters, ShowDetails blocks ShowOnlySubtotals although both are on, and Gone
 * belongs to no item. `settleItems` turns ShowOnlySubtotals off, writes the two absent items as
 * off and keeps Gone.
 */
export const samples: SelectorSamples = {
  CheckedOptions: {
    label: 'Additional options',
    options: {
      items: [
        { id: 'IncludeTermed', label: 'Include terminated employees' },
        {
          id: 'ShowOnlySubtotals',
          label: 'Show only subtotals',
          blockedBy: 'ShowDetails',
          tooltipRequired: true,
          tooltipText: 'Leaves out the rows of each employee.',
        },
        { id: 'ShowDetails', label: 'Show each day', type: 'TOGGLE' },
        { id: 'ShowNotes', label: 'With notes', unblockedBy: 'ShowDetails' },
      ],
    },
    filled: { IncludeTermed: '1', ShowOnlySubtotals: '0', ShowDetails: '1', ShowNotes: '0' },
    odd: { ShowOnlySubtotals: '1', ShowDetails: '1', Gone: '1' },
  },
  DropdownOptions: {
    label: 'Carrier',
    options: {
      items: [
        { id: 1, displayName: 'Harbor Mutual' },
        { id: 2, displayName: 'North & Sons' },
      ],
    },
    filled: { SelectedOption: '2' },
  },
  List: {
    label: 'Layout',
    options: {
      listOptions: [
        { label: 'By department', value: 'DEPARTMENT' },
        { label: 'By job', value: 'JOB', isDefault: true },
      ],
    },
    filled: { selectedValue: 'DEPARTMENT' },
  },
  ListVerticalSubVertical: {
    label: 'Industry',
    options: {
      Verticals: [
        { label: 'Logistics', value: 'LOGISTICS', subverticals: [{ label: 'Ports', value: 'P' }] },
        { value: 'Retail' },
      ],
    },
    filled: { vertical: 'LOGISTICS', subvertical: 'P' },
  },
  Color: { label: 'Color', filled: { Color: '#00FF00' } },
  ReportSettings: { label: 'Show', filled: { showTotals: true } },
  AttestationCategory: {
    label: 'Category',
    filled: { CustomPunch: false, PunchIn: true, PunchOut: true },
  },
};
