/*
 * Draws one person in front of two others. The lower edges of the bodies are arcs of radius 56
 * that follow the disc behind them, so a change to that disc's size or centre must be repeated
 * here.
 */
import { dark, half, illustration, light, main } from './illustration';

export const Team = illustration(
  'team',
  <>
    <circle {...half} cx="33" cy="50" r="11" />
    <circle {...half} cx="95" cy="50" r="11" />
    <path
      {...light}
      d="M12 85c1-11 9-19 21-19s21 8 21 22v31A56 56 0 0 1 12 85ZM116 85c-1-11-9-19-21-19s-21 8-21 22v31A56 56 0 0 0 116 85Z"
    />
    <path {...main} d="M35 112V102c0-16 11-25 29-25s29 9 29 25v10a56 56 0 0 1-58 0Z" />
    <path {...half} d="M57 66h14v12a7 7 0 0 1-14 0Z" />
    <rect {...light} x="51" y="38" width="26" height="32" rx="13" />
    <path
      {...dark}
      d="M49 54c-3-14 4-23 16-23 10 0 16 9 13 23-1-4-3-7-5-8-7 1-13 1-18-2-3 3-5 6-6 10Z"
    />
  </>,
);
