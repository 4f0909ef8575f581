/*
 * Draws a target with an arrow in its centre. The rings are full discs, so they must go from the
 * largest to the smallest or the inner ones would vanish.
 */
import { cast, dark, illustration, light, line, main, soft, white } from './illustration';

export const Target = illustration(
  'target',
  <>
    <circle {...cast} cx="58" cy="66" r="38" />
    <circle {...main} cx="58" cy="66" r="38" />
    <circle {...white} cx="58" cy="66" r="28" />
    <circle {...light} cx="58" cy="66" r="18" />
    <circle {...white} cx="58" cy="66" r="8" />
    <path {...line(dark)} d="m58 66 28-28" />
    <path {...soft(dark, 2)} d="m82 42 1-11 9-9 2 9 9 2-9 9Z" />
  </>,
);
