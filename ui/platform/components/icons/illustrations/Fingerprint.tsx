/*
 * Draws a fingerprint on an upright pad. The corner radius of 32 is half the pad's width, which
 * makes its ends round.
 */
import { cast, illustration, light, line, main, white } from './illustration';

export const Fingerprint = illustration(
  'fingerprint',
  <>
    <rect {...cast} x="30" y="20" width="64" height="84" rx="32" />
    <rect {...white} x="30" y="20" width="64" height="84" rx="32" />
    <path {...line(light)} d="M41 70V51a21 21 0 0 1 42 0v16" />
    <path
      {...line(main)}
      d="M46 84c4-8 5-16 5-24v-8a11 11 0 0 1 22 0v8c0 10-1 20-5 30M62 52v10c0 12-2 22-7 30M81 78l-2 9"
    />
  </>,
);
