/** Exports the grid table for parts of the client that other teams build and deploy. */

export { GRID_TABLE_CELL_ENUMS } from './cellModel';
export { GridTable } from './GridTable';
