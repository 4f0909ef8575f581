/** Of series and slices in turn, after the brand's own. */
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
