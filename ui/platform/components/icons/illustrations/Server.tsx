/*
 * Draws three stacked units. Their rounding of 6 makes each 72 by 22, so together they span
 * exactly the 72 by 76 of the shadow.
 */
import { cast, illustration, light, line, main, pale, soft, white } from './illustration';

export const Server = illustration(
  'server',
  <>
    <rect {...cast} x="26" y="24" width="72" height="76" rx="8" />
    <path {...soft(main, 6)} d="M32 30h60v10H32ZM32 57h60v10H32ZM32 84h60v10H32Z" />
    <path {...line(white, 6)} d="M38 35h0M38 62h0M38 89h0" />
    <path {...line(light)} d="M70 35h16M70 62h16M70 89h16" />
    <path {...line(pale, 6)} d="M49 35h0M49 62h0" />
  </>,
);
