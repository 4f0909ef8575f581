/** The layout of a set of charts. Each value is also the class of the element around them. */
export const ChartsViewMode = { LIST: 'm-list-view', GRID: 'm-grid-view' } as const;
export type ChartsViewMode = (typeof ChartsViewMode)[keyof typeof ChartsViewMode];
