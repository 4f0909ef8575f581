/*
 * Draws two speech bubbles. The `cast` shape lies between them, above the rear bubble and below
 * the front one, whose outline it repeats.
 */
import { cast, illustration, light, line, main, white } from './illustration';

const bubble =
  'M32 44h42a12 12 0 0 1 12 12v16a12 12 0 0 1-12 12H49L36 96c-1 1-3 0-3-2V84h-1a12 12 0 0 1-12-12V56a12 12 0 0 1 12-12Z';

export const ChatBubble = illustration(
  'chat-bubble',
  <>
    <rect {...light} x="44" y="26" width="60" height="48" rx="12" />
    <path {...cast} d={bubble} />
    <path {...main} d={bubble} />
    <path {...line(white, 7)} d="M39 64h0M53 64h0M67 64h0" />
  </>,
);
