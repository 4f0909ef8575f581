/** The tabs of the filters panel. */
export const FilterTab = {
  GLOBAL: 'global',
  COLUMN: 'column',
  CUSTOM_FILTER: 'custom_filter',
} as const;
export type FilterTab = (typeof FilterTab)[keyof typeof FilterTab];
