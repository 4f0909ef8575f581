/*
 * Draws a pie whose upper right quarter is pulled out: its corner is at 68,56, the pie's centre at
 * 58,66.
 */
import { cast, illustration, light, main, soft, white } from './illustration';

export const PieChart = illustration(
  'pie-chart',
  <>
    <circle {...cast} cx="58" cy="66" r="36" />
    <circle {...light} cx="58" cy="66" r="36" />
    <path {...white} d="M58 66 32.5 91.5A36 36 0 0 1 58 30Z" />
    <path {...soft(main, 2)} d="M68 56V24a32 32 0 0 1 32 32Z" />
  </>,
);
