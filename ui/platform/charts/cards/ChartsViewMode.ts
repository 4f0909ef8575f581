/** How charts stand. Also the class of their list. */
export const ChartsViewMode = { LIST: 'm-list-view', GRID: 'm-grid-view' } as const;
export type ChartsViewMode = (typeof ChartsViewMode)[keyof typeof ChartsViewMode];
