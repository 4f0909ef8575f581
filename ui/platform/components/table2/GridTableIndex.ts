/** Exports the grid table for modules that load it on demand. */

export { GRID_TABLE_CELL_ENUMS } from './cellModel';
export { GridTable } from './GridTable';
