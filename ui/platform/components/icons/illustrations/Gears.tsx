/*
 * Draws two gears over one joint shadow. The hubs are separate circles, which have to stay on the
 * centres of the outlines.
 */
import { half, illustration, main, shadow, soft, white } from './illustration';

/**
 * Eight teeth around (48, 50), reaching 26 units out.
 */
const large =
  'M66.7 44.6L73.6 45.3L73.6 54.7L66.7 55.4L65.1 59.4L69.4 64.8L62.8 71.4L57.4 67.1L53.4 68.7L52.7 75.6L43.3 75.6L42.6 68.7L38.6 67.1L33.2 71.4L26.6 64.8L30.9 59.4L29.3 55.4L22.4 54.7L22.4 45.3L29.3 44.6L30.9 40.6L26.6 35.2L33.2 28.6L38.6 32.9L42.6 31.3L43.3 24.4L52.7 24.4L53.4 31.3L57.4 32.9L62.8 28.6L69.4 35.2L65.1 40.6Z';
/**
 * Seven teeth around (85, 84), reaching 19 units out. The centres are about 50 units apart, so the
 * gears don't touch.
 */
const small =
  'M97.8 79.8L103.6 80.2L103.6 87.8L97.8 88.2L96.3 91.4L99.6 96.2L93.7 100.9L89.7 96.7L86.3 97.4L84.5 103L77.2 101.3L78 95.5L75.3 93.4L69.9 95.5L66.6 88.7L71.6 85.7L71.6 82.3L66.6 79.3L69.9 72.5L75.3 74.6L78 72.5L77.2 66.7L84.5 65L86.3 70.6L89.7 71.3L93.7 67.1L99.6 71.8L96.3 76.6Z';

export const Gears = illustration(
  'gears',
  <>
    <path {...soft(shadow, 2)} transform="translate(6 6)" d={large + small} />
    <path {...soft(main, 2)} d={large} />
    <circle {...white} cx="48" cy="50" r="9" />
    <path {...soft(half, 2)} d={small} />
    <circle {...white} cx="85" cy="84" r="6" />
  </>,
);
