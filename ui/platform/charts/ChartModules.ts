/** All that draws charts, in one part, which comes with the first of them. */
export { createChart } from './createChart';
export { drawChart } from './drawChart';
