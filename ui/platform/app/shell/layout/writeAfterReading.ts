/**
 * Changes the page after all scroll listeners have measured it, but still in the current frame. In the next
 * frame, sticky elements would lag behind, and another scroll event would cancel the change.
 */
export function writeAfterReading(write: () => void) {
  queueMicrotask(write);
}
