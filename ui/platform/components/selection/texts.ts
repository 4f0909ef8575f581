export const texts = {
  core: {
    selectAll: 'Select all',
    all: 'All',
    browse: 'Browse...',
    IN_PROGRESS: 'In progress',
    costCenters: 'cost centers',
    costCenterEmptyOptionLabel: 'None',
  },
};
