import type { SyntheticEvent } from 'react';

/**
 * Keeps an event from the components above, such as a table row that opens when it is clicked. The
 * document still receives it, since its listeners follow the links in outside markup.
 */
export function endForComponents(event: SyntheticEvent) {
  event.isPropagationStopped = () => true;
}
