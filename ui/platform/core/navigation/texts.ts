export const texts = {
  core: { backToList: 'Back to list' },
};
