/*
 * Draws a page of text. The folded corner runs from (72, 24) to (92, 44), the same slanted edge
 * that `page` cuts off.
 */
import { cast, illustration, light, line, main, pale, white } from './illustration';

const page = 'M40 24h32l20 20v48a8 8 0 0 1-8 8H40a8 8 0 0 1-8-8V32a8 8 0 0 1 8-8Z';

export const Document = illustration(
  'document',
  <>
    <path {...cast} d={page} />
    <path {...white} d={page} />
    <path {...main} d="m72 24 20 20H80a8 8 0 0 1-8-8Z" />
    <path {...line(main)} d="M44 44h14" />
    <path {...line(light)} d="M44 58h36M44 70h36" />
    <path {...line(pale)} d="M44 82h20" />
  </>,
);
