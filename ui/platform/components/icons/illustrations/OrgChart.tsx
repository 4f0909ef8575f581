/*
 * Draws a chart of one box above three. The connectors end at x = 31, 62 and 93, the centres of
 * the lower boxes.
 */
import { half, illustration, light, line, main, shadow, soft, white } from './illustration';

/**
 * The first outline lies 6 units inside the rectangle of the top box.
 */
const boxes = 'M48 30h28v16H48ZM25 82h12v10H25ZM56 82h12v10H56ZM87 82h12v10H87Z';

export const OrgChart = illustration(
  'org-chart',
  <>
    <path {...line(half)} d="M62 46v32M31 78v-6a8 8 0 0 1 8-8h46a8 8 0 0 1 8 8v6" />
    <path {...soft(shadow, 6)} transform="translate(6 6)" d={boxes} />
    <rect {...main} x="42" y="24" width="40" height="28" rx="6" />
    <path {...line(white)} d="M54 38h16" />
    <path {...soft(white, 6)} d="M25 82h12v10H25ZM56 82h12v10H56ZM87 82h12v10H87Z" />
    <path {...line(light)} d="M28 87h6M59 87h6M90 87h6" />
  </>,
);
