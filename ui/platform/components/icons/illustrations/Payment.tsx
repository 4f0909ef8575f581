/*
 * Draws a card in front of a lighter one. The front card's shadow comes before it, so only the
 * lower right edge shows.
 */
import { cast, dark, illustration, light, line, main, white } from './illustration';

export const Payment = illustration(
  'payment',
  <>
    <rect {...light} x="28" y="28" width="78" height="52" rx="8" />
    <rect {...cast} x="18" y="40" width="80" height="54" rx="8" />
    <rect {...main} x="18" y="40" width="80" height="54" rx="8" />
    <path {...dark} d="M18 52h80v11H18Z" />
    <path {...line(white)} d="M30 80h20" />
    <circle {...light} cx="84" cy="80" r="6" />
  </>,
);
