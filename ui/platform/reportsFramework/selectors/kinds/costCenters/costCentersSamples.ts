/*
 * Provides example options and parameters for the cost center selectors. In the list sample,
 * `CC1_1` uses a tree's index from the options directly. In the filter sample, the stored number
 * is one higher, so index 9 goes with `CostCenter10`.
 */
import type { SelectorSamples } from '../SelectorSample';

const trees = [
  { index: 1, display_name: 'Department' },
  { index: 2, display_name: 'Project' },
];

export const samples: SelectorSamples = {
  CostCenters: {
    label: 'Cost centers',
    options: { cost_center_trees: trees, can_view: true, can_add: true, can_edit: true },
    filled: { costCenters: 'CC1_1' },
  },
  CostCenterFilter: {
    label: 'Cost centers',
    options: { cost_centers: [...trees, { index: 9, display_name: 'Job' }] },
    filled: {
      displaySettings: 'CostCenter2=String=0&CostCenter3=String=0&CostCenter10=String=3',
      Name_CostCenter_10: 'Crane mechanic',
    },
    // Cost centers with an id but no name, and trees for which nothing is stored.
    odd: { displaySettings: 'CostCenter2=String=12,14&?' },
  },
  AdditionalCostTree: {
    label: 'Additional cost center',
    options: {
      items: [
        { id: '0', label: 'Location' },
        { id: '2', label: 'Project' },
      ],
    },
    filled: { AdditionalCostTreeIndex: '2' },
  },
};
