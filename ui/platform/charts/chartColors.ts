/**
 * The default value of a chart's `colors` option. Charts with this value are drawn in the theme's brand
 * colour, followed by `drawnColors`.
 */
export const chartColors = [
  '#8BC53F',
  '#188041',
  '#FFC50D',
  '#FF6C4C',
  '#754199',
  '#AB52B1',
  '#D6A7CB',
  '#9ED4FA',
  '#49B0E4',
  '#0F3C61',
  '#EE3D83',
  '#B51E00',
];

/** The colours of `chartColors`, in an order in which neighbours differ as much as possible. */
export const drawnColors = [3, 9, 2, 8, 5, 0, 10, 1, 6, 7, 4, 11].map((i) => chartColors[i] ?? '');
