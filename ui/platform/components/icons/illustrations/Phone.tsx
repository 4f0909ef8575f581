/*
 * Draws the handset twice from one path, first as a shadow moved by 6, then on top, each widened
 * by 5 all round.
 */
import { illustration, light, line, main, shadow, soft } from './illustration';

const handset =
  'M34 36 44 32 54 50 46 58C50 68 58 76 68 80L76 72 94 82 90 92C84 98 76 96 70 94 50 86 38 74 32 56 30 50 28 42 34 36Z';

export const Phone = illustration(
  'phone',
  <>
    <path {...line(light)} d="M72 40a16 16 0 0 1 16 16M72 26a30 30 0 0 1 30 30" />
    <path {...soft(shadow, 5)} transform="translate(6 6)" d={handset} />
    <path {...soft(main, 5)} d={handset} />
  </>,
);
