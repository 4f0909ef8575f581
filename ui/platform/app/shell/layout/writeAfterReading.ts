/**
 * Runs a change of the page in the frame that is being prepared, once all who follow the same scroll
 * have measured. A change in the next frame would show what is stuck a frame late, and be called off
 * by the next scroll.
 */
export function writeAfterReading(write: () => void) {
  queueMicrotask(write);
}
