/**
 * Holds the question about losing unsaved changes, grouped under `core`.
 */
export const texts = {
  core: { youLoseNotSavedChanges: 'Your changes are not saved. Leave and lose them?' },
};
