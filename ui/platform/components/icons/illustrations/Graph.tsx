/*
 * Draws a bar chart with a trend line. The bars are thick lines that all start at y = 83 and run
 * upwards.
 */
import { cast, dark, illustration, light, line, main, pale, white } from './illustration';

export const Graph = illustration(
  'graph',
  <>
    <rect {...cast} x="24" y="28" width="76" height="68" rx="8" />
    <rect {...white} x="24" y="28" width="76" height="68" rx="8" />
    <path {...line(pale, 10)} d="M40 83v-8" />
    <path {...line(light, 10)} d="M55 83V69" />
    <path {...line(main, 10)} d="M70 83V62M85 83V50" />
    <path {...line(dark)} d="m38 60 14-12 9 5 16-14" />
  </>,
);
