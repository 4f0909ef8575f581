/*
 * Draws a tick on a scalloped badge: dashes of length 0 become 12 round dots, since 2π × 29 /
 * 15.184 ≈ 12.
 */
import { illustration, line, main, shadow, soft, white } from './illustration';

export const StatusSuccess = illustration(
  'status-success',
  <>
    <circle {...soft(shadow, 12)} cx="68" cy="68" r="29" strokeDasharray="0 15.184" />
    <circle {...soft(main, 12)} cx="62" cy="62" r="29" strokeDasharray="0 15.184" />
    <path {...line(white, 8)} d="m47 63 10 10 20-20" />
  </>,
);
