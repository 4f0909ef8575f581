/*
 * Hands the English texts of the cost center popups to `addTexts`. Components import the module
 * for this effect alone and then look the texts up with `localize`.
 */
import { addTexts } from '../../../../core/i18n/addTexts';

/**
 * The nesting forms the key: `reports.viewAccountsOfCostCenter.title` stands for 'People'. A key
 * that is renamed here must also change in the calls of `localize`. `{0}` marks the place of a
 * value.
 */
export const texts = addTexts({
  actions: {
    cancel: 'Cancel',
    close: 'Close',
    tryAgain: 'Try again',
  },
  core: {
    actions: 'Actions',
    all: 'All',
    apply: 'Apply',
    browseSelectCostCenters: 'Choose cost centers',
    custom: 'Some',
    description: 'Description',
    ein: 'Employer',
    employeeId: 'Employee ID',
    firstName: 'First name',
    lastName: 'Last name',
    listView: 'List',
    noCostCenters: 'There are no cost centers here yet.',
    sameCCLevelRequired: 'All cost centers that you choose must be on the same level.',
    search: 'Search',
    searchByName: 'Search by name',
    searchNoResults: 'No cost center has this name. Check the spelling, or type less of it.',
    searchResults: 'Found',
    searchResultsLimits: 'These are the first {0}. Type more of the name to find others.',
    selectedCostCenters: 'Chosen',
    treeView: 'Tree',
  },
  employee: {
    addFloatCostCenter_s: 'Add as float',
    addHomeCostCenter: 'Add as home',
    only: 'Only this',
    status: 'Status',
    username: 'User name',
  },
  reports: {
    viewAccountsOfCostCenter: {
      title: 'People',
      actionTooltip: 'Show people',
    },
  },
});
