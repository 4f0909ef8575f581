/** All code that draws charts, in one chunk, which loads with the first chart. */
export { createChart } from './createChart';
export { drawChart } from './drawChart';
